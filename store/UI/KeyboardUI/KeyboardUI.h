#pragma once

#include <array>

#include "engine/input/KeyCode.h"
#include "engine/scene/Component.h"
#include "framework/Input/KeyboardEvents.h"

namespace Engine {
class Button;
class Label;
}  // namespace Engine
namespace Trekmont {
class IInteractable;
}
namespace Velmora {
class ActionKeys;
}
namespace Velmora::Game {
class ICarryable;
class ICashierPlayer;
class IMovedFurniture;
}  // namespace Velmora::Game

namespace Trekmont::UISystem {

class KeyboardUI_Template;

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
    Key interactButtonFirst, interactButtonSecond, interactButtonThird;  // for what the player looks at
    Engine::Ref<Engine::Label> needLevelForInteractText;                 // on a panel of its own
    Engine::Ref<Velmora::ActionKeys> places;                             // of all of them but the pause button

    // What the buttons do: each tells whoever does it.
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
    // An action that repeats does so as long as its button is down.
    void InteractFirstButtonDownClick() { Press(0); }
    void InteractSecondButtonDownClick() { Press(1); }
    void InteractThirdButtonDownClick() { Press(2); }
    void InteractFirstButtonUp() { LetGo(0); }
    void InteractSecondButtonUp() { LetGo(1); }
    void InteractThirdButtonUp() { LetGo(2); }
    // Once, whatever kind of action it is.
    static void InteractSecondButtonClick() { OnInteractSecondButtonClick(); }
    static void InteractThirdButtonClick() { OnInteractThirdButtonClick(); }

    void OnEnable() override;
    void OnStart() override;
    void OnFrame() override;
    void OnLateFrame() override;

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

    /// As long as its button is held.
    void TurnOn();

    /// Answers who wants to use something, or to close the day, with his hands full.
    void ExplainFullHands() const;

    void Press(std::size_t i);
    void LetGo(std::size_t i);

    void GenericInteractStart(IInteractable& interactable) { GenericInteractionFirstButton(interactable); }
    void GenericInteractionFirstButton(IInteractable& interactable);
    void GenericInteractionSecondButton(IInteractable& interactable) { ShowInteraction(1, interactable); }
    void GenericInteractionThirdButton(IInteractable& interactable) { ShowInteraction(2, interactable); }
    void ShowInteraction(int button, IInteractable& interactable);
    void GenericInteractEnd();
    void HideUnlessHeld();
    void FollowOffers();
    /// Of the three: what the thumb lies on, else the first that can be done.
    int NextInteraction() const;
    /// A held button keeps its key, or nobody would hear that it is let go.
    void FollowKeys();
    /// Whether that button is held, and its action goes on as long as it is. The kind of the thing's first button holds
    /// for all three.
    bool Repeats(std::size_t i) const;
    void ShowLevelLock(const IInteractable* interactable);

    /// What one of the three buttons is for now.
    struct Interaction {
        Key& button;
        Engine::Ref<IInteractable> interactable{};
        float heldFor = 0;
        bool used = true;  // by this press
        Engine::KeyCode key = Engine::KeyCode::None;
    };
    std::array<Interaction, 3> interactions{{{interactButtonFirst}, {interactButtonSecond}, {interactButtonThird}}};
    Engine::Ref<IInteractable> hovered;
    int named = -1;  // of the three, at the crosshair
    float untilNextTurn = 0;
};

}  // namespace Trekmont::UISystem
