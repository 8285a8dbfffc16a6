#pragma once

#include "framework/Wieldables/CharacterActionBlocker.h"

namespace Trekmont {
class ICharacterMotor;
class IMotionController;
}  // namespace Trekmont

namespace Trekmont::WieldableSystem {

class IAimHandler;

class CharacterAimBlocker : public CharacterActionBlocker {
public:
    bool m_AimWhileAirborne = false;
    bool m_AimWhileRunning = false;

protected:
    void OnInitialized() override;
    bool IsActionValid() const override;
    void BlockAction() override;
    void UnblockAction() override;

private:
    Engine::Ref<IAimHandler> m_AimHandler;
    Engine::Ref<IMotionController> m_Motion;
    Engine::Ref<ICharacterMotor> m_Motor;
};

}  // namespace Trekmont::WieldableSystem
