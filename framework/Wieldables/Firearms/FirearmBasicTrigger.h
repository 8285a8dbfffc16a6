#pragma once

#include "framework/Wieldables/Firearms/FirearmTriggerBehaviour.h"

namespace Trekmont::WieldableSystem {

/// One shot for each press.
class FirearmBasicTrigger : public FirearmTriggerBehaviour {
public:
    float m_PressCooldown = 0;

protected:
    void TapTrigger() override;

private:
    float m_NextTimeCanPress = 0;
};

}  // namespace Trekmont::WieldableSystem
