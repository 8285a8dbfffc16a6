#pragma once

#include "engine/scene/Sequence.h"
#include "framework/Wieldables/Firearms/FirearmTriggerBehaviour.h"

namespace Trekmont::WieldableSystem {

/// Single shots, bursts, or continuous fire, whose first shot comes one interval after the press.
class FirearmAdvancedTrigger : public FirearmTriggerBehaviour {
public:
    enum class FireMode : int { Safety = 0, SemiAuto = 1, Burst = 2, FullAuto = 3 };
    FireMode m_Firemode = FireMode::Safety;
    float m_PressCooldown = 0.22f;
    int m_BurstLength = 3;
    float m_BurstDuration = 0.3f;
    float m_BurstPause = 0.35f;
    int m_RoundsPerMinute = 450;

    void HoldTrigger() override;

protected:
    void TapTrigger() override;

private:
    Engine::Sequence ShootBurst();
    float ShootThreshold() const;

    float m_NextTimeCanShoot = 0;
};

}  // namespace Trekmont::WieldableSystem
