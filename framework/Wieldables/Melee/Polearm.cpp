/*
 * Joins aiming to the strikes of a melee weapon. The aimer holds the state, and each real change
 * of it is timed here to hold back strikes.
 */
#include "framework/Wieldables/Melee/Polearm.h"

#include "engine/scene/Time.h"
#include "framework/Wieldables/Melee/MeleeAimerBehaviour.h"

namespace Trekmont::WieldableSystem {

using Engine::Time;

bool Polearm::CanUse(UsePhase usePhase) const {
    constexpr float RaisedOrLowered = 0.3f;
    // Raised at 10.0, it can't strike or be thrown until after 10.3.
    return Time::Now() > m_LastAimToggleTime + RaisedOrLowered && MeleeWeapon::CanUse(usePhase);
}

bool Polearm::IsAiming() const { return m_Aimer && m_Aimer->IsAiming(); }

bool Polearm::CanAim() const { return m_Aimer && !m_AimBlockers.Any() && IsReady(); }

void Polearm::StartAiming() {
    if (CanAim() && m_Aimer->TryStartAim()) m_LastAimToggleTime = Time::Now();
}

void Polearm::EndAiming() {
    if (m_Aimer && m_Aimer->TryEndAim()) m_LastAimToggleTime = Time::Now();
}

void Polearm::RegisterAimBlocker(const Engine::Object& blocker) {
    // Registered before the aim ends, so that StartAiming is already refused.
    m_AimBlockers.Register(blocker);
    EndAiming();
}

void Polearm::OnHolster(float holsterSpeed) {
    // Otherwise it would be put away still marked as aiming.
    EndAiming();
    MeleeWeapon::OnHolster(holsterSpeed);
}

}  // namespace Trekmont::WieldableSystem
