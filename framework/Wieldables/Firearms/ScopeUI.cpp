#include "framework/Wieldables/Firearms/ScopeUI.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/ui/CanvasGroup.h"
#include "framework/Wieldables/Firearms/Firearm.h"
#include "framework/Wieldables/Firearms/FirearmScopedAimer.h"

namespace Trekmont::WieldableSystem {

void ScopeUI::OnInterfaceUpdate() {
    constexpr float FadeIn = 10, FadeOut = 5;
    const auto* firearm = HeldFirearm();
    const auto* aimer = firearm ? dynamic_cast<FirearmScopedAimer*>(firearm->Aimer.Get()) : nullptr;
    const bool looks = aimer && aimer->LooksThrough();
    m_CanvasGroup->alpha = Engine::MoveTowards(m_CanvasGroup->alpha, looks ? 1.0f : 0.0f,
                                               (looks ? FadeIn : FadeOut) * Engine::Time::Delta());
    if (looks) ShowScope(static_cast<std::size_t>(aimer->m_ScopeIndex));
}

void ScopeUI::ShowScope(std::size_t index) const {
    index = std::min(index, m_Scopes.size() - 1);
    for (std::size_t i = 0; i < m_Scopes.size(); ++i) m_Scopes[i]->SetActive(i == index);
}

}  // namespace Trekmont::WieldableSystem
