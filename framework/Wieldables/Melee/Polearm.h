/*
 * Extends a melee weapon with an aim that is handed to a separate aimer component. Strikes and
 * aiming share the readiness test of the base, but each has its own blockers.
 */
#pragma once

#include "framework/Wieldables/IAimHandler.h"
#include "framework/Wieldables/Melee/MeleeWeapon.h"

namespace Trekmont::WieldableSystem {

class MeleeAimerBehaviour;

/// A spear: can also be raised, to be thrown.
class Polearm : public MeleeWeapon, public IAimHandler {
public:
    Engine::Ref<MeleeAimerBehaviour> m_Aimer;  // without it, it can't

    bool IsAiming() const override;
    void StartAiming() override;
    void EndAiming() override;
    void RegisterAimBlocker(const Engine::Object& blocker) override;
    void UnregisterAimBlocker(const Engine::Object& blocker) override { m_AimBlockers.Unregister(blocker); }

    void OnHolster(float holsterSpeed) override;

protected:
    bool CanUse(UsePhase usePhase) const override;

private:
    bool CanAim() const;

    // Changed only when the aimer really was raised or lowered; CanUse counts from here.
    float m_LastAimToggleTime = 0;
    // Apart from the use blockers, so aiming can be barred while striking stays possible.
    Blockers m_AimBlockers;
};

}  // namespace Trekmont::WieldableSystem
