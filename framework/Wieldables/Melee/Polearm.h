#pragma once

#include "framework/Wieldables/IAimHandler.h"
#include "framework/Wieldables/Melee/MeleeWeapon.h"

namespace Trekmont::WieldableSystem {

/// A spear: can also be raised, to be thrown.
class Polearm : public MeleeWeapon, public IAimHandler {
public:
    float m_AimThreshold = 0;  // seconds from one aim to the next
    int m_AimCrosshairIndex = 0;
    std::shared_ptr<ISound> m_AimSound;

    bool IsAiming() const override { return m_IsAiming; }
    void StartAiming() override;
    void EndAiming() override;
    void RegisterAimBlocker(const Engine::Object& blocker) override;
    void UnregisterAimBlocker(const Engine::Object& blocker) override { m_AimBlockers.Unregister(blocker); }

    void OnHolster(float holsterSpeed) override;

protected:
    bool CanUse(UsePhase usePhase) const override;

private:
    bool CanAim() const;

    bool m_IsAiming = false;
    float m_LastAimToggleTime = 0;
    float m_NextPossibleAimTime = 0;
    Blockers m_AimBlockers;
};

}  // namespace Trekmont::WieldableSystem
