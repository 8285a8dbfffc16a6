/*
 * Holds the conditions for using an item, which must all be met at once. With the defaults, a
 * crouching character may use it, a running or airborne one may not, and stamina isn't looked at.
 */
#pragma once

#include "framework/Wieldables/CharacterActionBlocker.h"

namespace Trekmont {
class IStaminaController;
}

namespace Trekmont::WieldableSystem {

class IUseHandler;

class CharacterUseBlocker : public CharacterActionBlocker {
public:
    bool m_UseWhileAirborne = false;
    bool m_UseWhileCrouched = true;
    bool m_UseWhileRunning = false;
    bool m_UseWithoutStamina = true;

protected:
    void OnInitialized() override;
    bool IsActionValid() const override;
    void BlockAction() override;
    void UnblockAction() override;

private:
    bool MovesCalmly() const;

    Engine::Ref<IStaminaController> m_StaminaController;  // only for what needs stamina
    Engine::Ref<IUseHandler> m_UseHandler;
};

}  // namespace Trekmont::WieldableSystem
