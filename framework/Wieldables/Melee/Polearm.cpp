#include "framework/Wieldables/Melee/Polearm.h"

#include "engine/scene/Time.h"

namespace Trekmont::WieldableSystem {

using Engine::Time;

bool Polearm::CanUse(UsePhase usePhase) const {
    constexpr float RaisedOrLowered = 0.3f;
    return Time::Now() > m_LastAimToggleTime + RaisedOrLowered && MeleeWeapon::CanUse(usePhase);
}

bool Polearm::CanAim() const {
    return !m_IsAiming && !m_AimBlockers.Any() && Time::Now() >= m_NextPossibleAimTime && IsReady();
}

void Polearm::StartAiming() {
    if (!CanAim()) return;
    m_IsAiming = true;
    m_LastAimToggleTime = Time::Now();
    m_NextPossibleAimTime = Time::Now() + m_AimThreshold;
    SetCrosshairIndex(m_AimCrosshairIndex);
    Announce("On Aim Start", m_AimSound);
}

void Polearm::EndAiming() {
    if (!m_IsAiming) return;
    m_IsAiming = false;
    m_LastAimToggleTime = Time::Now();
    ResetCrosshair();
    Announce("On Aim End");
}

void Polearm::RegisterAimBlocker(const Engine::Object& blocker) {
    m_AimBlockers.Register(blocker);
    EndAiming();
}

void Polearm::OnHolster(float holsterSpeed) {
    EndAiming();
    MeleeWeapon::OnHolster(holsterSpeed);
}

}  // namespace Trekmont::WieldableSystem
