#include "framework/Wieldables/Firearms/FirearmScopedAimer.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Interaction/IInteractionHandler.h"
#include "framework/Wieldables/Firearms/Firearm.h"
#include "framework/Wieldables/Firearms/ScopeUI.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont::WieldableSystem {

namespace {

/// What he sees through the glass is out of his reach, however near it looks.
void Reach(const Firearm& firearm, bool can) {
    const auto* character = firearm.Character();
    auto* hand = character ? character->GetModule<IInteractionHandler>() : nullptr;
    if (!hand) return;
    if (can) hand->ResetRayDistance();
    else hand->SetRayDistance(0);
}

}  // namespace

void FirearmScopedAimer::OnWake() {
    FirearmBasicAimer::OnWake();
    if (m_ObjectToDisable) m_DefaultGunModelScale = m_ObjectToDisable->LocalScale();
}

bool FirearmScopedAimer::TryStartAim() {
    constexpr float FadeSpeed = 10;
    if (!FirearmBasicAimer::TryStartAim()) return false;
    Reach(*m_Firearm, false);
    ScopeUI::EnableScope(m_ScopeIndex, m_ScopeEnableDelay, FadeSpeed);
    m_HideGun = true;
    m_HideTime = Engine::Time::Now() + m_ScopeEnableDelay;
    return true;
}

bool FirearmScopedAimer::TryEndAim() {
    constexpr float FadeSpeed = 5;
    if (!FirearmBasicAimer::TryEndAim()) return false;
    Reach(*m_Firearm, true);
    ScopeUI::DisableScope(FadeSpeed);
    m_HideGun = false;
    m_HideTime = Engine::Time::Now() + 1 / FadeSpeed;  // until then it would be seen through the glass
    return true;
}

void FirearmScopedAimer::OnFrame() {
    if (m_HideGun == isShown && Engine::Time::Now() > m_HideTime) ShowGun(!m_HideGun);
}

void FirearmScopedAimer::OnDisable() {
    FirearmBasicAimer::OnDisable();
    ShowGun(true);
}

/// Only scales it to nothing: if it were switched off, its parts would leave their places.
void FirearmScopedAimer::ShowGun(bool show) {
    isShown = show;
    if (m_ObjectToDisable) m_ObjectToDisable->SetLocalScale(show ? m_DefaultGunModelScale : Engine::Vec3{0});
}

}  // namespace Trekmont::WieldableSystem
