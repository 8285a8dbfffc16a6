#pragma once

#include "framework/Events/TMQEvent.h"
#include "framework/Wieldables/Firearms/FirearmTriggerBehaviour.h"

namespace Trekmont::WieldableSystem {

/// One shot at the press, and one more if it is held.
class FirearmHoldTrigger : public FirearmTriggerBehaviour {
public:
    float m_PressCooldown = 0.22f;
    float m_PressTime = 0;  // seconds until the second shot
    TMQEventReference m_PressHoldStartEvent = "On Trigger Press Hold Start";

    void HoldTrigger() override;

protected:
    void TapTrigger() override;

private:
    /// False when the last shot was too recent.
    bool TryShoot();

    float m_NextTimeCanPress = 0;
    float m_TriggerHoldTime = 0;
    bool m_CanHoldTrigger = false;
};

}  // namespace Trekmont::WieldableSystem
