#pragma once

#include "engine/scene/Component.h"
#include "framework/Input/KeyboardEvents.h"

namespace Engine {
class Button;
}
namespace Velmora::Game {
class ICarryable;
class ICashierPlayer;
class IMovedFurniture;
}  // namespace Velmora::Game

namespace Trekmont::UISystem {

class KeyboardUI_Template;

/// The on-screen action buttons. They show what the player can do now, and raise an event when pressed. What he looks
/// at has its own buttons (InteractionKeys).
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

    // The buttons' actions: each raises an event.
    static void PauseButtonClick() { PauseButtonClickEvent(); }
    static void Carry_ThrowButtonClick() { CarryThrowButtonClickEvent(); }
    static void Carry_OpenCloseButtonClick() { Carry_OpenClose_ButtonClickEvent(); }
    static void Carry_ActivePlaceableButtonClick() { CarryActivePlaceableModeButtonClickEvent(); }
    static void Carry_SellButtonClick() { CarrySellButtonClickEvent(); }
    static void Placeable_PlaceButtonClick();
    static void Placeable_RotateButtonClick() { PlaceableRotateButtonClickEvent(); }
    static void Placeable_StartCarrryButtonClick() { PlaceableStartCarryButtonClickEvent(); }
    static void Placeable_CancelButtonClick() { PlaceableCancelButtonClickEvent(); }
    static void Cashier_CompleteOrderButtonClick() { CashierCompleteOrderButtonClickEvent(); }
    static void Cashier_BackButtonClick() { CashierBackButtonClickEvent(); }
    static void Paint_OpenPaintStoreClick() { OpenPaintStoreOpenButtonClickEvent(); }
    static void Paint_PaintButtonClick() { PaintButtonClickEvent(); }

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
    void DisableCashierKeyboards();
    void ActiveCashierSpaceButton();
    void DisableCashierSpaceButton();
    void ActivePaintRollKeyboards();
    void DisablePaintRollKeyboards();
    void ActiveProductHandlerThrowButton();
    void DisableProductHandlerThrowButton();
    void BoxOnOpen() { ShowBoxButtons(true, true); }
    void BoxOnClose() { ShowBoxButtons(true, false); }
    void OnHoverTrashStart();
    void OnHoverTrashEnd();

    /// Repeats while its button is held.
    void TurnOn();
    /// Furniture that can't be packed now has no button for it, but its key still works: it tells the player why.
    void ExplainFullFurniture() const;

    float untilNextTurn = 0;
};

}  // namespace Trekmont::UISystem
