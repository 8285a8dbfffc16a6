#include "framework/UISystem/Gameplay/Building/ObjectCarryInfoUI.h"

#include <string>

#include "engine/scene/Time.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Ui.h"
#include "framework/Building/CarriableDefinition.h"
#include "framework/Wieldables/IObjectCarryController.h"

namespace Trekmont::UISystem {

void ObjectCarryInfoUI::OnAttachment() {
    m_ObjectCarry = GetModule<IObjectCarryController>();
    m_ObjectCarry->onCarriedCountChanged.Add(this, [this](int count) {
        const auto* material = m_ObjectCarry->CarriedObject()->m_BuildMaterial.GetMaterial();
        if (material) m_Icon->icon = material->m_Icon;
        m_Count->SetText("x" + std::to_string(count));
    });
}

void ObjectCarryInfoUI::OnInterfaceUpdate() {
    const float target = m_ObjectCarry->CarriedObjectsCount() > 0 ? 1 : 0;
    m_CanvasGroup->alpha = Engine::MoveTowards(m_CanvasGroup->alpha, target, Engine::Time::Delta() * m_AlphaLerpSpeed);
}

}  // namespace Trekmont::UISystem
