/*
 * Shows the icon and count of what the player carries. Events from the carry controller set the
 * target alpha and the content, and each interface update moves the visible alpha towards that
 * target.
 */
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
    m_ObjectCarry->onObjectCarryStart.Add(this, &ObjectCarryInfoUI::OnObjectCarryStart);
    m_ObjectCarry->onObjectCarryEnd.Add(this, &ObjectCarryInfoUI::OnObjectCarryEnd);
    m_ObjectCarry->onCarriedCountChanged.Add(this, &ObjectCarryInfoUI::OnCarriedCountChanged);
}

void ObjectCarryInfoUI::OnCarriedCountChanged(int count) {
    // Needs a carried object, so the count may change only while there is one. Without a material
    // the former icon stays.
    const auto* material = m_ObjectCarry->CarriedObject()->m_BuildMaterial.GetMaterial();
    if (material) m_Icon->icon = material->m_Icon;
    m_Count->SetText("x" + std::to_string(count));
}

void ObjectCarryInfoUI::OnInterfaceUpdate() {
    // Moves by at most the given step, so it stops exactly at the target.
    m_CanvasGroup->alpha =
        Engine::MoveTowards(m_CanvasGroup->alpha, m_TargetAlpha, Engine::Time::Delta() * m_AlphaLerpSpeed);
}

}  // namespace Trekmont::UISystem
