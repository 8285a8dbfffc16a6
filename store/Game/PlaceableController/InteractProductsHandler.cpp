/*
 * Keeps the pile in the player's hands in step with the tray that carries it. Products come in
 * through PutOnTop and leave from the top, followed by TopHasLeft; both call Announce, which
 * refits the arms and tells listeners the new top and count. The first product taken from a
 * display makes the tray, and TopHasLeft destroys it after the last. isActive is true while the
 * pile is carried and false while it is being set down; throwing and the height of the pile depend
 * on it.
 */
#include "store/Game/PlaceableController/InteractProductsHandler.h"

#include <algorithm>

#include "engine/physics/Collider.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/scene/Time.h"
#include "engine/scene/Tween.h"
#include "framework/Abilities/ICarryController.h"
#include "framework/Input/Focus.h"
#include "framework/Input/KeyboardEvents.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/Carryable/Carryable.h"
#include "store/Game/PlaceableController/PlaceableAreaController.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/Game/PlaceableController/ProductsHandlerInfo.h"
#include "store/Game/Products/ProductsInfo.h"
#include "store/Game/TrashBoxController/TrashBoxController.h"
#include "store/ScriptableObjects/Products/ProductData.h"
#include "store/Tutorial/TutorialEvents.h"
#include "store/UI/Refusal.h"

namespace Velmora::Game {

using Engine::Ease;
using Engine::Ref;
using Engine::Tween;
using Engine::Vec3;

constexpr const char* HandsFull = "HandProductsFullMessage";

void InteractProductsHandler::OnEnable() {
    WhileEnabled(Trekmont::KeyboardEvents::CarryThrowButtonClickEvent, this,
                 &InteractProductsHandler::ThrowButtonClick);
}

// --- room ---------------------------------------------------------------------------------------------------------

bool InteractProductsHandler::Fits(const ProductsInfo& product) const {
    // Before there is a tray, the capacity is read from the template, so the first product is
    // judged by the same limit. Capacity is a height, not a count: with 1 allowed and a pile of
    // 0.75, a product of 0.25 still fits and one of 0.5 doesn't.
    const auto* tray = currentCarryObj ? productsHandlerInfo.Get() : handler->Prototype().Get<ProductsHandlerInfo>();
    return stack.Height() + product.Product().height <= tray->productsCapacity;
}

bool InteractProductsHandler::IsCapacityFull(const ProductsInfo& product) {
    const auto* arms = Character()->CarryContoller();
    // The arms are busy but not with the tray, so he carries something else and the limit of the
    // pile doesn't apply.
    const bool carriesBox = arms && arms->Moving() && !currentCarryObj;
    if (carriesBox || Fits(product)) return false;
    UI::Refusal::Say(HandsFull);
    return true;
}

// --- taking -------------------------------------------------------------------------------------------------------

void InteractProductsHandler::StartFillable() {
    if (!currentCarryObj) MakeTray();
    isActive = true;
    InteractProductHandlerStart();
}

// Each tray is a new object, so the three handlers at the end have to be added every time. They
// lead to BeginSettingDown, then to SetDown or back to TakeUpAgain.
void InteractProductsHandler::MakeTray() {
    auto& tray = handler->Make(Owner().Position());
    currentCarryObj = tray.Get<Carryable>();
    productsHandlerInfo = tray.Get<ProductsHandlerInfo>();
    stack.productsPoint = productsHandlerInfo->productsStartPoint;
    currentCarryObj->playerActionType = Trekmont::Focus::Mode::ProductCarrying;
    currentCarryObj->Carry(*Character());
    tray.SetLocalPosition(Vec3(0));
    tray.SetLocalEuler(currentCarryObj->carryMoveLocalEuler);

    // Only now, so that taking it into the hands for the first time doesn't count as picking it up again.
    auto& placeable = *currentCarryObj->placeable;
    placeable.OnPlaceMoveStart.Add(this, &InteractProductsHandler::BeginSettingDown);
    placeable.OnPlaced.Add(this, &InteractProductsHandler::SetDown);
    currentCarryObj->OnCarryStarted.Add(this, &InteractProductsHandler::TakeUpAgain);
}

// It makes no tray itself, so with empty hands StartFillable has to come first.
void InteractProductsHandler::GetProducts(ProductsInfo& product) {
    if (Fits(product)) PutOnTop(product);
    else UI::Refusal::Say(HandsFull, false);
}

void InteractProductsHandler::TakeProductsFromPlaceableArea(ProductsInfo& product, PlaceableInteractInfo&) {
    // FillPlaceableArea sets this time. A fill at 10 s blocks taking until 10.5 s, without a
    // message.
    if (Engine::Time::Now() < takesAgainAt) return;
    if (!Fits(product)) return UI::Refusal::Say(HandsFull);
    // The room is checked before this, so a refused product doesn't leave an empty tray in his
    // hands.
    if (!CurrentProduct()) StartFillable();
    PutOnTop(product);
}

void InteractProductsHandler::PutOnTop(ProductsInfo& product) {
    takeProductsSound.Play2D();
    stack.Put(product);
    Announce();
}

void InteractProductsHandler::FillPlaceableandCarryable(ProductsInfo& product, PlaceableAreaController& box) {
    // Only the first slot of the box is used. The box must have one, as at(0) throws on an empty
    // list.
    box.placeableInteractInfoList.at(0)->MoveProductsToPlaceableAndCarryable(product);
}

void InteractProductsHandler::TakeProductsToFillPlaceableAndCarryable(ProductsInfo& product,
                                                                      PlaceableAreaController& box) {
    if (Engine::Time::Now() >= takesAgainAt) FillPlaceableandCarryable(product, box);
}

// --- giving away --------------------------------------------------------------------------------------------------

void InteractProductsHandler::FillPlaceableArea(PlaceableInteractInfo& slot, PlaceableAreaController& area) {
    auto* product = CurrentProduct();
    if (!product) return;
    constexpr float Pause = 0.5f;
    // Set before the display is asked, so a refused product starts the pause as well.
    takesAgainAt = Engine::Time::Now() + Pause;
    // On success the product has already been put into the slot when Take returns; what follows
    // only brings the hands up to date.
    if (const auto* refusal = area.Take(*product, slot)) return UI::Refusal::Say(refusal);
    MoveProductsToPlaceableArea();
    constexpr auto Shelves = PlaceableType::Shelf | PlaceableType::Shoes | PlaceableType::Hat;
    if (!area.Is(Shelves)) return;
    Tutorial::TutorialEvents::QuestTriggerEvent(Tutorial::PlayerTutorialActionType::PlaceProductsOnShelves);
}

void InteractProductsHandler::MoveProductsToPlaceableArea() {
    fillPlacebaleAreaSound.Play2D();
    TopHasLeft();
}

// Call it once the product is off the stack, as it reads the new top to see whether anything is
// left.
void InteractProductsHandler::TopHasLeft() {
    Announce();
    if (CurrentProduct()) return;
    // The reference is emptied before StopFillable, so whatever reacts to the end of carrying
    // finds no tray here, and StartFillable would make a new one.
    const auto tray = std::exchange(currentCarryObj, nullptr);
    StopFillable();
    if (!tray) return;
    tray->Owner().SetActive(false);  // once released it is solid, and would push him back
    tray->Owner().Destroy();
}

// Any change to the pile makes an earlier refusal outdated, so the message goes too. With an empty
// pile, listeners get a null product and a count of 0.
void InteractProductsHandler::Announce() const {
    UI::Refusal::Dismiss();
    FitArms();
    const int collectedProductsCount = stack.Count();
    lastCarryProductChanged(CurrentProduct(), collectedProductsCount);
}

void InteractProductsHandler::FitArms() const {
    if (!productsHandlerInfo) return;
    const auto& tray = *productsHandlerInfo;
    auto& pile = *tray.productsStartPoint;
    const float height = stack.Height();
    // With raised at 0.3 and mostInView at 0.5, a pile of 0.1 is lifted by the full 0.3, one of
    // 0.4 by 0.1, and one of 0.7 is lowered by 0.2.
    const float raised = isActive ? std::min(tray.raised, tray.mostInView - height) : 0;
    // Products can come faster than the 0.2 s movement ends, and an older movement would pull the
    // pile towards an outdated height.
    Tween::KillAll(pile);
    Tween::MoveLocal(pile, {0, raised, 0}, 0.2f);
}

// Ends the carrying but leaves the tray and the stack alone; TopHasLeft removes the tray.
void InteractProductsHandler::StopFillable() {
    isActive = false;
    if (auto* arms = Character()->CarryContoller()) arms->StopCarry();
    InteractProductHandlerEnd();
}

void InteractProductsHandler::ThrowButtonClick() {
    // isActive is false while the pile is being set down, so the button can't pull a product out
    // of it then.
    if (!isActive || Trekmont::Focus::IsPaused()) return;
    auto* product = CurrentProduct();
    if (!product) return;
    throwProductsSound.Play2D();
    // The product is brought to his side of the walls before it is released, or it could start its
    // flight behind one.
    if (const auto* arms = Character()->CarryContoller()) arms->KeepThisSideOfWalls(product->Owner());
    stack.Throw(Owner());
    TopHasLeft();
}

void InteractProductsHandler::SendProductsToTrash(TrashBoxController& bin) {
    auto* product = CurrentProduct();
    if (!product) return;
    StartSequence(Dispose(product, bin));
    TopHasLeft();
}

// The references are taken by value because the sequence outlives the call that started it. Either
// object may be gone after a wait, so they are tested again each time.
Engine::Sequence InteractProductsHandler::Dispose(Ref<ProductsInfo> product, Ref<TrashBoxController> bin) {
    constexpr float Fall = 0.3f, Shrink = 0.5f;
    throwProductsSound.Play2D();
    product->MoveTo(ProductPlace::Bin, &bin->Owner());
    auto& object = product->Owner();
    // Counted from the start, the jump runs from 0.1 to 0.4 s and then hands over to physics.
    // Shrinking runs from 0.3 to 0.8 s, and the product is destroyed at 0.9 s, after both have
    // ended.
    co_await Engine::Seconds(0.1f);
    if (!product || !bin) co_return;
    Tween::JumpLocal(object, bin->TrashPoint->LocalPosition(), 0.2f, 1, Fall)
        .SetEase(Ease::Linear)
        .OnComplete([product] { product->productRigidbody->SetKinematic(false); });
    co_await Engine::Seconds(0.2f);
    if (!product) co_return;
    Tween::Scale(object, Vec3(0.5f), Shrink).SetEase(Ease::Linear);
    co_await Engine::Seconds(0.6f);
    if (product) object.Destroy();
}

// --- putting the whole pile down ----------------------------------------------------------------------------------

void InteractProductsHandler::BeginSettingDown() {
    constexpr float Above = 0.3f;
    // Cleared before FitArms, which then brings the pile down to the tray instead of holding it in
    // view.
    isActive = false;
    FitArms();
    auto& column = *productsHandlerInfo->productsHologram;
    column.SetActive(true);
    // A pile of 0.5 gives a column 0.8 high with its centre at 0.4. The width is read from x and
    // used for z too.
    const float width = column.LocalScale().x, height = stack.Height() + Above;
    column.SetLocalScale({width, height, width});
    column.SetLocalPosition({0, height / 2, 0});
    if (auto* tray = currentCarryObj->Owner().Get<Engine::BoxCollider>()) {
        const auto space = stack.Space();  // the only space that has to be free
        tray->SetSize(space.Size());
        tray->SetCentre(space.Centre());
    }
    // Listeners get the end here and once more from SetDown, unless he takes the pile up again.
    InteractProductHandlerEnd();
}

void InteractProductsHandler::TakeUpAgain() {
    // Set before Announce, as FitArms would otherwise leave the pile down on the tray.
    isActive = true;
    Announce();
    productsHandlerInfo->productsHologram->SetActive(false);
    InteractProductHandlerStart();
}

void InteractProductsHandler::SetDown() {
    productsHandlerInfo->productsHologram->SetActive(false);
    isActive = false;
    std::vector<Ref<ProductsInfo>> pile;
    // The delayed step needs its own references, because the stack may hold other products by
    // then. Those destroyed in the meantime are null and are skipped.
    for (auto* product : stack.Products()) pile.emplace_back(product);
    stack.productsPoint = nullptr;
    // The tray is given up at once, so a new one can be made during the half second in which the
    // old one waits. The products are moved to the pile before their tray is destroyed.
    AfterReal(0.5f, [pile, tray = std::exchange(currentCarryObj, nullptr)] {
        for (const auto& product : pile)
            if (product) product->MoveTo(ProductPlace::Pile);
        if (tray) tray->Owner().Destroy();
    });
    InteractProductHandlerEnd();
}

}  // namespace Velmora::Game
