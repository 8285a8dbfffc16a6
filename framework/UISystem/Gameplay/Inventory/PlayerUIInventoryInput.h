#pragma once

#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class Button;
}

namespace Trekmont::UISystem {

/// The buttons that open the player's things, and close them again.
class PlayerUIInventoryInput : public PlayerUIBehaviour {
public:
    Engine::Ref<Engine::Button> open;
    Engine::Ref<Engine::Button> close;

    void ActiveInventorySystem();
    void CloseInventorySystem();

    void OnAttachment() override;
};

}  // namespace Trekmont::UISystem
