#pragma once

#include "framework/Wieldables/Firearms/FirearmTriggerBehaviour.h"

namespace Trekmont::WieldableSystem {

/// Shoots when it is pressed, and once more when it stays pressed.
class FirearmHoldTrigger : public FirearmTriggerBehaviour {
public:
    float m_PressCooldown = 0.22f;
    float m_PressTime = 0;  // until the second shot

    void HoldTrigger() override;

protected:
    void TapTrigger() override;

private:
    /// False during the cooldown.
    bool TryShoot();

    float m_NextTimeCanPress = 0;
    float m_TriggerHoldTime = 0;
    bool m_CanHoldTrigger = false;
};

}  // namespace Trekmont::WieldableSystem
