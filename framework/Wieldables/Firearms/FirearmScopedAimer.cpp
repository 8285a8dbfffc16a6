#include "framework/Wieldables/Firearms/FirearmScopedAimer.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Wieldables/Firearms/ScopeUI.h"

namespace Trekmont::WieldableSystem {

void FirearmScopedAimer::OnWake() {
    FirearmBasicAimer::OnWake();
    if (m_ObjectToDisable) m_DefaultGunModelScale = m_ObjectToDisable->LocalScale();
}

bool FirearmScopedAimer::TryStartAim() {
    constexpr float FadeSpeed = 10;
    if (!FirearmBasicAimer::TryStartAim()) return false;
    ScopeUI::EnableScope(m_ScopeIndex, m_ScopeEnableDelay, FadeSpeed);
    m_HideGun = true;
    m_HideTime = Engine::Time::Now() + m_ScopeEnableDelay;
    return true;
}

bool FirearmScopedAimer::TryEndAim() {
    constexpr float FadeSpeed = 5;
    if (!FirearmBasicAimer::TryEndAim()) return false;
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

/// It is only made small: switched off, its parts would leave their places.
void FirearmScopedAimer::ShowGun(bool show) {
    isShown = show;
    if (m_ObjectToDisable) m_ObjectToDisable->SetLocalScale(show ? m_DefaultGunModelScale : Engine::Vec3{0});
}

}  // namespace Trekmont::WieldableSystem
