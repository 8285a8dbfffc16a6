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

/// The buttons that open the player's things, and close them again. Meanwhile it tells over which of them the mouse is.
class PlayerUIInventoryInput : public PlayerUIBehaviour {
public:
    Engine::Ref<Engine::Button> open;
    Engine::Ref<Engine::Button> close;
    PointerRaycastEvent m_PointerMovedCallback;

    void ActiveInventorySystem();
    /// As soon as they have been open long enough.
    void CloseInventorySystem();

    /// False while it rests.
    bool UpdatePointerPosition(Engine::Vec2 pointerPosition);

    void OnAttachment() override;
    void OnInterfaceUpdate() override;

private:
    Engine::Ref<IInventoryInspectManager> m_InventoryInspector;
    Engine::Vec2 m_PointerPositionLastFrame{0};
    bool isClosing = false;
};

}  // namespace Trekmont::UISystem
