#pragma once

#include "framework/UISystem/Gameplay/Items/PointerRaycastEventParams.h"
#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class Button;
}

namespace Trekmont {
class IInventoryInspectManager;
}

namespace Trekmont::UISystem {

/// The buttons that open and close the player's inventory. While it is open, this tells which slot the mouse is over.
class PlayerUIInventoryInput : public PlayerUIBehaviour {
public:
    Engine::Ref<Engine::Button> open;
    Engine::Ref<Engine::Button> close;
    PointerRaycastEvent m_PointerMovedCallback;

    void ActiveInventorySystem();
    /// As soon as they have been open long enough.
    void CloseInventorySystem();

    /// False when the pointer hasn't moved.
    bool UpdatePointerPosition(Engine::Vec2 pointerPosition);

    void OnAttachment() override;
    void OnInterfaceUpdate() override;

private:
    Engine::Ref<IInventoryInspectManager> m_InventoryInspector;
    Engine::Vec2 m_PointerPositionLastFrame{0};
    bool isClosing = false;
};

}  // namespace Trekmont::UISystem
