/*
 * Shows and hides the on-screen action buttons as game events report carrying, placing, sitting at
 * a register, painting and hovering over a bin, and passes their presses on as events. OnStart
 * connects the clicks, and OnEnable subscribes to the game events. OnFrame handles what has no
 * event here: repeated turning, the reason why furniture can't stand where it is, and the key of a
 * pack button that isn't shown. The buttons' visibility is also used as state: an active
 * placeablePlace means that furniture is being moved.
 */
#include "store/UI/KeyboardUI/KeyboardUI.h"

#include <utility>

#include "engine/app/Application.h"
#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/ui/Widgets.h"
#include "framework/Abilities/ICashierPlayer.h"
#include "framework/Abilities/IPlaceableController.h"
#include "framework/Abilities/IProductsHandler.h"
#include "framework/_Core/Player.h"
#include "store/Game/Buildable/BuildEvents.h"
#include "store/Game/Buildable/IMovedFurniture.h"
#include "store/Game/Carryable/CarryEvents.h"
#include "store/Game/Carryable/ICarryable.h"
#include "store/Game/Input/InputManager.h"
#include "store/Game/Office/Cashier/CashierEvents.h"
#include "store/Game/PaintingSystem/PaintRollerEvents.h"
#include "store/Game/PlaceableController/ProductsInHandEvents.h"
#include "store/Game/TrashBoxController/TrashEvents.h"
#include "store/UI/KeyboardUI/KeyboardUI_Template.h"
#include "store/UI/Refusal.h"

namespace Trekmont::UISystem {

using namespace Velmora::Game;
using Engine::Wording;

namespace {

/// None unless the player holds products.
IProductsHandler* ProductsInHand() {
    // A missing player or products handler gives null too, so callers need only one check.
    auto* player = Player::LocalPlayer();
    auto* productsHandler = player ? player->ProductsHandler() : nullptr;
    return productsHandler && productsHandler->IsActive() ? productsHandler : nullptr;
}

bool WentDown(Velmora::Inputs::InputKeyType key) {
    const auto* modes = Velmora::Inputs::InputManager::Instance.Get();
    return modes && Engine::Input::WentDown(modes->GetInputKeycodeByType(key));
}

/// Why the furniture that he is moving can't stand there; none if it can.
const char* WhyNotThere() {
    // Both the muting in OnFrame and the refusal on a click take their reason from here, so they
    // agree.
    const auto* player = Player::LocalPlayer();
    const auto* build = player ? player->GetModule<IPlaceableController>() : nullptr;
    return build && build->notBuildable() ? build->WhyNot() : nullptr;
}

}  // namespace

void KeyboardUI::OnStart() {
    const std::pair<Key, void (*)()> clicks[] = {{carryObjectUiThrowButton, Carry_ThrowButtonClick},
                                                 {carryObjectUI_OpenBox, Carry_OpenCloseButtonClick},
                                                 {carryObjectUI_CloseBox, Carry_OpenCloseButtonClick},
                                                 {carryObjectUI_ActivePlaceableMode, Carry_ActivePlaceableButtonClick},
                                                 {carryObjectUI_SellButton, Carry_SellButtonClick},
                                                 {placeablePlace, Placeable_PlaceButtonClick},
                                                 {placeableCarryButton, Placeable_StartCarrryButtonClick},
                                                 {placeableBackOldPositionButton, Placeable_CancelButtonClick},
                                                 {cashierBackButton, Cashier_BackButtonClick},
                                                 {cashierSpaceButton, Cashier_CompleteOrderButtonClick},
                                                 {paintStoreButton, Paint_OpenPaintStoreClick},
                                                 {paintButton, Paint_PaintButtonClick}};
    // Turning isn't in the table because it starts on OnDown and then repeats, while these actions
    // run once per click.
    for (const auto& [key, click] : clicks) key->button->OnClick.Add(this, click);
    pauseButton->OnClick.Add(this, &KeyboardUI::PauseButtonClick);
    placeableRotate->OnDown.Add(this, [this] {
        constexpr float LongerThanATap = 0.35f;
        // The first wait is longer than the interval in TurnOn, so a short tap turns the furniture
        // only once.
        untilNextTurn = LongerThanATap;
        Placeable_RotateButtonClick();
    });
}

void KeyboardUI::OnEnable() {
    // Pauses with the player's own button, so that advertisements and other screens aren't disturbed.
    WhileEnabled(Engine::Application::OnEnterBackground, [this] { Engine::Pointing::Click(pauseButton->Owner()); });
    WhileEnabled(CarryEvents::OnCarry, this, &KeyboardUI::ActiveCarryUI);
    WhileEnabled(CarryEvents::OnCaryEnd, this, &KeyboardUI::DisableCarryUI);
    WhileEnabled(CarryEvents::OnOpenBox, this, &KeyboardUI::BoxOnOpen);
    WhileEnabled(CarryEvents::OnCloseBox, this, &KeyboardUI::BoxOnClose);
    WhileEnabled(BuildEvents::OnPlaceableObjectMoveStart, this, &KeyboardUI::ActivePlaceableKeyUI);
    // Cancelling and placing both end the move, so they share a handler.
    WhileEnabled(BuildEvents::OnPlaceableCancel, this, &KeyboardUI::DisablePlaeableKeyUI);
    WhileEnabled(BuildEvents::OnPlaced, this, &KeyboardUI::DisablePlaeableKeyUI);
    WhileEnabled(CashierEvents::OnPlayerSit, this, &KeyboardUI::ActiveCashierKeyboard);
    WhileEnabled(CashierEvents::OnPlayerExit, this, &KeyboardUI::DisableCashierKeyboards);
    WhileEnabled(TrashEvents::OnHoverTrashStart, this, &KeyboardUI::OnHoverTrashStart);
    WhileEnabled(TrashEvents::OnHoverTrashEnd, this, &KeyboardUI::OnHoverTrashEnd);
    // The button for completing an order comes and goes with each order, while cashierBackButton
    // stays until the player leaves the register.
    WhileEnabled(CashierEvents::ReadyToCompleteTheOrder, this, &KeyboardUI::ActiveCashierSpaceButton);
    WhileEnabled(CashierEvents::CompletedOrder, this, &KeyboardUI::DisableCashierSpaceButton);
    WhileEnabled(PaintRollerEvents::OnPaintRollerCarryStarted, this, &KeyboardUI::ActivePaintRollKeyboards);
    WhileEnabled(PaintRollerEvents::OnPaintRollerCarryStop, this, &KeyboardUI::DisablePaintRollKeyboards);
    using Products = ProductsInHandEvents;
    // Products in hand share the throw button with carried objects, so whichever event comes last
    // decides whether it is shown.
    WhileEnabled(Products::InteractProductHandlerStart, this, &KeyboardUI::ActiveProductHandlerThrowButton);
    WhileEnabled(Products::InteractProductHandlerEnd, this, &KeyboardUI::DisableProductHandlerThrowButton);
}

void KeyboardUI::ActiveCashierSpaceButton() { cashierSpaceButton->SetShown(true); }
void KeyboardUI::DisableCashierSpaceButton() { cashierSpaceButton->SetShown(false); }
void KeyboardUI::ActiveProductHandlerThrowButton() { carryObjectUiThrowButton->SetShown(true); }
void KeyboardUI::DisableProductHandlerThrowButton() { carryObjectUiThrowButton->SetShown(false); }
void KeyboardUI::ActivePaintRollKeyboards() {
    for (const auto& key : {paintStoreButton, paintButton}) key->SetShown(true);
}
void KeyboardUI::DisablePaintRollKeyboards() {
    for (const auto& key : {paintStoreButton, paintButton}) key->SetShown(false);
}

void KeyboardUI::TurnOn() {
    constexpr float Interval = 0.12f;
    // The countdown stands still while the button is up; the next OnDown sets it anew.
    if (!placeableRotate->button->IsPressed()) return;
    untilNextTurn -= Engine::Time::Delta();
    if (untilNextTurn > 0) return;
    // Adding instead of assigning keeps the rhythm: at -0.02 the next wait is 0.10. There is one
    // turn per frame at most, so after a long frame the remaining turns follow in the next ones.
    untilNextTurn += Interval;
    PlaceableRotateButtonClickEvent();
}

void KeyboardUI::ExplainFullFurniture() const {
    using enum Velmora::Inputs::InputKeyType;
    const bool isMoving = placeablePlace->Owner().ActiveSelf();
    // A visible placeableCarryButton raises the same event itself, so only a move without that
    // button goes on from here.
    if (!isMoving || placeableCarryButton->Owner().ActiveSelf()) return;
    // With a shared key, a press that turns the furniture must not count as an attempt to sell it
    // as well.
    const bool sells = WentDown(FurnitureSellButton) && !WentDown(Turn);  // they may share a key
    if (WentDown(StartPlaceModeAndCarryButton) || sells) Placeable_StartCarrryButtonClick();
}

void KeyboardUI::OnFrame() {
    ExplainFullFurniture();
    TurnOn();
    // Asked anew in each frame, because the answer can change while the furniture moves. Null
    // means that it can stand there.
    placeablePlace->SetMuted(WhyNotThere());
}

void KeyboardUI::ActiveCarryUI(ICarryable& carried) {
    // Each button of the carrying group is set to shown or hidden here, so nothing is left over
    // from an object carried before.
    ShowBoxButtons(carried.CanOpenable(), carried.IsOpened());
    if (carried.CanSell()) carryObjectUI_SellButton->SetText(carried.GetSellButtonText());
    carryObjectUI_SellButton->SetShown(carried.CanSell());
    carryObjectUI_ActivePlaceableMode->SetShown(carried.CanPlaceable());
    carryObjectUiThrowButton->SetShown(carried.CanBeThrow());
}

void KeyboardUI::DisableCarryUI() {
    ShowBoxButtons(false, false);
    for (const auto& key : {carryObjectUiThrowButton, carryObjectUI_ActivePlaceableMode, carryObjectUI_SellButton}) {
        key->SetShown(false);
    }
}

void KeyboardUI::ShowBoxButtons(bool canOpen, bool opened) {
    // At most one of the two is visible: both are hidden if the box can't be opened, or else
    // opened decides. Both raise the same event.
    carryObjectUI_OpenBox->SetShown(canOpen && !opened);
    carryObjectUI_CloseBox->SetShown(canOpen && opened);
}

void KeyboardUI::ActivePlaceableKeyUI(IMovedFurniture& furniture) {
    placeablePlace->SetShown(true);
    placeableRotate->SetShown(true);
    placeableCarryButton->SetText(furniture.IsPackable() ? Wording("KeyboardManagement", "Packit")
                                                         : Wording("General", "Carry"));
    // Hiding this button is what makes ExplainFullFurniture answer its key.
    placeableCarryButton->SetShown(furniture.CanCarry());
    placeableBackOldPositionButton->SetShown(furniture.HasLastPosition());
}

void KeyboardUI::DisablePlaeableKeyUI() {
    for (const auto& key : {placeablePlace, placeableRotate, placeableCarryButton, placeableBackOldPositionButton}) {
        key->SetShown(false);
    }
}

void KeyboardUI::Placeable_PlaceButtonClick() {
    // The place event goes out only if there is no objection; otherwise the player hears the
    // reason and goes on moving the furniture.
    if (const auto* refusal = WhyNotThere()) Velmora::UI::Refusal::Say(refusal);
    else PlaceablePlaceButtonClickEvent();
}

void KeyboardUI::ActiveCashierKeyboard(ICashierPlayer& cashier) {
    // An order may already be complete when the player sits down, so the cashier is asked instead
    // of waiting for ReadyToCompleteTheOrder.
    cashierSpaceButton->SetShown(cashier.CanCompleteOrder());
    cashierBackButton->SetShown(true);
}

void KeyboardUI::DisableCashierKeyboards() {
    cashierSpaceButton->SetShown(false);
    cashierBackButton->SetShown(false);
}

/// At a bin, products are thrown away with the bin's own button.
void KeyboardUI::OnHoverTrashStart() {
    const auto* products = ProductsInHand();
    if (!products) return;
    // With 3 products in hand both buttons disappear; with none they are shown, since there is
    // nothing for the bin to take.
    const bool empty = products->CollectedProductsCount() <= 0;
    carryObjectUiThrowButton->SetShown(empty);
    carryObjectUI_ActivePlaceableMode->SetShown(empty);
}

void KeyboardUI::OnHoverTrashEnd() {
    const auto* products = ProductsInHand();
    // Only a positive count hid the buttons. If the last product went into the bin meanwhile, the
    // count is 0 and they aren't brought back here.
    if (!products || products->CollectedProductsCount() <= 0) return;
    carryObjectUiThrowButton->SetShown(true);
    carryObjectUI_ActivePlaceableMode->SetShown(true);
}

}  // namespace Trekmont::UISystem
