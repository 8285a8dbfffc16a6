#pragma once

#include "framework/Wieldables/Firearms/FirearmAttachmentBehaviour.h"

namespace Trekmont::WieldableSystem {

/// A firearm's sight, and with that how far shots may stray. This one is for looking along the barrel; for another kind
/// say in `OnAim` what it shows.
class FirearmAimerBehaviour : public FirearmAttachmentBehaviour {
public:
    float m_AimThreshold = 0.3f;  // seconds between two aims
    float m_HipShootSpread = 1;   // times the spread of the hands
    float m_AimShootSpread = 1;
    int m_AimCrosshairIndex = 0;
    float m_AimFOVMod = 1;  // how much of the usual view is left
    std::shared_ptr<ISound> m_AimAudio, m_AimEndAudio;

    bool IsAiming() const { return m_IsAiming; }
    float ShootSpread() const { return m_IsAiming ? m_AimShootSpread : m_HipShootSpread; }
    bool TryStartAim();
    void TryEndAim();

    void OnEnable() override;
    void OnDisable() override { TryEndAim(); }

protected:
    /// However the aim ends, this is called.
    virtual void OnAim(bool /*aims*/) {}

private:
    bool m_IsAiming = false;
    float m_NextPossibleAimTime = 0;
};

}  // namespace Trekmont::WieldableSystem
