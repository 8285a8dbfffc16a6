/*
 * Adds two permissions to the base class's timed check: with both off, the character must be
 * grounded and not running to aim.
 */
#pragma once

#include "framework/Wieldables/CharacterActionBlocker.h"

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
};

}  // namespace Trekmont::WieldableSystem
