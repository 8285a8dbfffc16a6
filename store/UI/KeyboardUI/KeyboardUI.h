#pragma once

#include <array>
#include <string>

#include "engine/scene/Component.h"
#include "store/UI/KeyboardUI/KeyboardEvents.h"

class KeyboardUI_Template;

namespace Engine {
class Button;
class Label;
}  // namespace Engine
namespace Velmora::Game {
class ICarryable;
class ICashierPlayer;
class IMovedFurniture;
class IProductsHandler;
}  // namespace Velmora::Game

namespace Trekmont::UISystem {

/// The on-screen action buttons. It shows what the player can do now, and tells whoever does it.
class KeyboardUI : public Engine::Component, public KeyboardEvents {
public:
    using Key = Engine::Ref<KeyboardUI_Template>;

    Engine::Ref<Engine::Button> pauseButton;
    Key carryObjectUiThrowButton;
    Key carryObjectUI_OpenBox;
    Key carryObjectUI_CloseBox;
    Key carryObjectUI_ActivePlaceableMode;
    Key carryObjectUI_SellButton;
    Key placeablePlace;
    Key placeableRotate;
    Key placeableCarryButton;
    Key placeableBackOldPositionButton;
    Key cashierBackButton;
    Key cashierSpaceButton;
    Key paintStoreButton;
    Key paintButton;
    std::array<Key, 3> interactButtons;
    Engine::Ref<Engine::Label> needLevelForInteractText;  // on a panel of its own

    void OnEnable() override;
    void OnStart() override;
    void OnFrame() override;

private:
    void ActiveCarryUI(Velmora::Game::ICarryable& carried);
    void DisableCarryUI();
    void ShowBoxButtons(bool canOpen, bool opened);
    void ActivePlaceableKeyUI(Velmora::Game::IMovedFurniture& furniture);
    void DisablePlaeableKeyUI();
    void ActiveCashierKeyboard(Velmora::Game::ICashierPlayer& cashier);
    void ShowPaintButtons(bool value);
    void OnHoverTrash(bool starts);

    void GenericInteraction(int index, IInteractable& interactable);
    void GenericInteractEnd();
    void ShowLevelLock(const IInteractable& interactable);
    void Press(int index);
    Engine::Sequence Repeat(int index);

    void Place();
    void BindKeys();

    std::array<Engine::Ref<IInteractable>, 3> interactables;
};

}  // namespace Trekmont::UISystem
