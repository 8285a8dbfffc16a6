#include "store/Game/PlaceableController/InteractProductsHandler.h"

#include "engine/core/Random.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/scene/Tween.h"
#include "engine/text/Localisation.h"
#include "framework/Abilities/ICarryController.h"
#include "framework/Input/KeyboardEvents.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "legacy/Utility/ReverseHelperZumo.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/Carryable/Carryable.h"
#include "store/Game/Input/InputManager.h"
#include "store/Game/PlaceableController/PlaceableAreaController.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/Game/PlaceableController/ProductsHandlerInfo.h"
#include "store/Game/Products/ProductsInfo.h"
#include "store/Game/TrashBoxController/TrashBoxController.h"
#include "store/ScriptableObjects/Products/ProductData.h"
#include "store/Tutorial/TutorialEvents.h"

namespace Velmora::Game {

using Engine::Ease;
using Engine::Ref;
using Engine::Tween;
using Engine::Vec3;

void InteractProductsHandler::OnEnable() {
    WhileEnabled(Trekmont::KeyboardEvents::CarryThrowButtonClickEvent, this, &InteractProductsHandler::ThrowProduct);
}

ProductsInfo* InteractProductsHandler::CurrentProduct() const {
    return productsInfoList.empty() ? nullptr : productsInfoList.back().Get();
}

// --- room ---------------------------------------------------------------------------------------------------------

bool InteractProductsHandler::Fits(const ProductsInfo& product) const {
    const auto* tray = currentCarryObj ? productsHandlerInfo.Get() : handler->Prototype().Get<ProductsHandlerInfo>();
    return handlerTotalHeight + product.Product().height <= tray->productsCapacity;
}

bool InteractProductsHandler::IsCapacityFull(const ProductsInfo& product) {
    const auto* arms = Character()->CarryContoller();
    const bool carriesBox = arms && arms->Moving() && !currentCarryObj;
    if (carriesBox || Fits(product)) return false;
    SayFull(true);
    return true;
}

void InteractProductsHandler::SayFull(bool warn) const {
    const auto message = Engine::Localisation::Text("VelmoraGeneralTable", "HandProductsFullMessage");
    Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage(ReverseHelperZumo::RTL(message), warn);
}

// --- taking -------------------------------------------------------------------------------------------------------

void InteractProductsHandler::StartFillable() {
    if (!currentCarryObj) MakeTray();
    isActive = true;
    InteractProductHandlerStart();
}

void InteractProductsHandler::MakeTray() {
    auto& tray = handler->Make(Owner().Position());
    currentCarryObj = tray.Get<Carryable>();
    productsHandlerInfo = tray.Get<ProductsHandlerInfo>();
    currentCarryObj->Carry(*Character());
    tray.SetLocalPosition(Vec3(0));
    tray.SetLocalEuler(currentCarryObj->carryMoveLocalEuler);

    // Only now, so that the first time in the hands doesn't count as taking it up again.
    auto& placeable = *currentCarryObj->placeable;
    placeable.OnPlaceMoveStart.Add(this, &InteractProductsHandler::BeginSettingDown);
    placeable.OnPlaced.Add(this, &InteractProductsHandler::SetDown);
    currentCarryObj->OnCarryStarted.Add(this, &InteractProductsHandler::TakeUpAgain);
}

void InteractProductsHandler::GetProducts(ProductsInfo& product) {
    if (!Fits(product)) return SayFull(false);
    PutOnTop(product);
    product.SetAisleWorkerCanCollectThis(false);
    Announce();
}

void InteractProductsHandler::TakeProductsFromPlaceableArea(ProductsInfo& product, PlaceableInteractInfo& slot) {
    if (waitPlaceChecker) return;
    if (!Fits(product)) return SayFull(true);
    product.KillTweens();
    PutOnTop(product);
    slot.placeableAreaController->SetProductsPlaceableAreaToHandler(product, slot);
    Announce();
}

void InteractProductsHandler::PutOnTop(ProductsInfo& product) {
    takeProductsSound.Play2D();
    product.SetLoose(false);
    product.ShowOutline(false);
    auto& object = product.Owner();
    object.SetParent(productsHandlerInfo->productsStartPoint.Get());
    Tween::JumpLocal(object, {0, handlerTotalHeight, 0}, 0.5f, 1, 0.5f)
        .SetEase(Ease::BackOut)
        .SetId(product.InstanceId());
    Tween::RotateLocal(object, Engine::FromEuler({0, 180, 0}), 0.2f).SetEase(Ease::BackOut).SetId(product.InstanceId());
    handlerTotalHeight += product.Product().height;
    productsInfoList.emplace_back(product);
    product.JoinSave();  // nobody saves the hands: in a saved game it lies on the floor
}

void InteractProductsHandler::FillPlaceableandCarryable(ProductsInfo& product, PlaceableAreaController& box) {
    box.placeableInteractInfoList.at(0)->MoveProductsToPlaceableAndCarryable(product);
}

void InteractProductsHandler::TakeProductsToFillPlaceableAndCarryable(ProductsInfo& product,
                                                                      PlaceableAreaController& box) {
    if (waitPlaceChecker) return;
    auto& slot = *product.placeableInteractInfo;
    slot.placeableAreaController->SetProductsPlaceableAreaToHandler(product, slot);
    FillPlaceableandCarryable(product, box);
}

// --- giving away --------------------------------------------------------------------------------------------------

void InteractProductsHandler::FillPlaceableArea(PlaceableInteractInfo& slot, PlaceableAreaController& area) {
    if (!CurrentProduct()) return;
    slot.placeableAreaController->PlaceableChecker(slot, this, nullptr);
    waitPlaceChecker = true;
    After(0.5f, [this] { waitPlaceChecker = false; });
    if (!area.Is(PlaceableType::Shelf)) return;
    Tutorial::TutorialEvents::QuestTriggerEvent(Tutorial::PlayerTutorialActionType::PlaceProductsOnShelves);
}

void InteractProductsHandler::MoveProductsToPlaceableArea() {
    fillPlacebaleAreaSound.Play2D();
    LetGoOfTop();
}

void InteractProductsHandler::LetGoOfTop() {
    handlerTotalHeight -= productsInfoList.back()->Product().height;
    productsInfoList.pop_back();
    Announce();
    if (!productsInfoList.empty()) return;
    handlerTotalHeight = 0;  // not even what rounding left
    const auto tray = std::exchange(currentCarryObj, nullptr);
    StopFillable();
    if (!tray) return;
    tray->Owner().SetActive(false);  // let go of, it is solid and would push him back
    tray->Owner().Destroy();
}

void InteractProductsHandler::Announce() const {
    if (productsInfoList.empty()) lastCarryProductChanged(nullptr, 0);
    else if (auto* top = CurrentProduct()) lastCarryProductChanged(top, CollectedProductsCount());
}

void InteractProductsHandler::StopFillable() {
    isActive = false;
    if (auto* arms = Character()->CarryContoller()) arms->StopCarry();
    InteractProductHandlerEnd();
}

void InteractProductsHandler::ThrowProduct() {
    const auto* input = Inputs::InputManager::Instance.Get();
    if (!isActive || (input && input->GamePaused())) return;
    auto* product = CurrentProduct();
    if (!product) return;
    throwProductsSound.Play2D();
    product->KillTweens();
    auto& object = product->Owner();
    object.SetParent(nullptr);
    if (const auto* arms = Character()->CarryContoller()) arms->KeepThisSideOfWalls(object);
    product->SetLoose(true);
    product->ShowOutline(false);
    product->SetAisleWorkerCanCollectThis(true);

    const float spread = randomRotateValue;
    const float low = Engine::Random::Range(-spread, -spread / 2);
    const float high = Engine::Random::Range(spread / 2, spread);
    const Vec3 spin(Engine::Random::Range(low, high));
    product->productRigidbody->AddForce(Engine::Up * throwUpForceValue, Engine::ForceMode::Impulse);
    After(0.05f, [this, spin, body = product->productRigidbody] {
        if (!body) return;
        body->AddForce(Owner().Forward() * throwForwardForceValue, Engine::ForceMode::Impulse);
        body->AddTorque(spin, Engine::ForceMode::Impulse);
    });
    LetGoOfTop();
}

void InteractProductsHandler::SendProductsToTrash(TrashBoxController& bin) {
    auto* product = CurrentProduct();
    if (!product) return;
    StartSequence(Dispose(product, bin));
    LetGoOfTop();
}

Engine::Sequence InteractProductsHandler::Dispose(Ref<ProductsInfo> product, Ref<TrashBoxController> bin) {
    constexpr float Fall = 0.3f, Shrink = 0.5f;
    throwProductsSound.Play2D();
    product->KillTweens();
    product->LeaveSave();
    auto& object = product->Owner();
    object.SetParent(&bin->Owner());
    product->ShowOutline(false);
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

// --- setting the whole pile down ----------------------------------------------------------------------------------

void InteractProductsHandler::BeginSettingDown() {
    constexpr float Above = 0.3f;
    isActive = false;
    auto& column = *productsHandlerInfo->productsHologram;
    column.SetActive(true);
    const float width = column.LocalScale().x, height = handlerTotalHeight + Above;
    column.SetLocalScale({width, height, width});
    column.SetLocalPosition({0, height / 2, 0});
    InteractProductHandlerEnd();
}

void InteractProductsHandler::TakeUpAgain() {
    isActive = true;
    Announce();
    productsHandlerInfo->productsHologram->SetActive(false);
    InteractProductHandlerStart();
}

void InteractProductsHandler::SetDown() {
    productsHandlerInfo->productsHologram->SetActive(false);
    isActive = false;
    handlerTotalHeight = 0;
    AfterReal(0.5f, [pile = std::exchange(productsInfoList, {}), tray = std::exchange(currentCarryObj, nullptr)] {
        for (const auto& product : pile) {
            if (!product) continue;
            product->productBoxCollider->SetEnabled(true);  // but it stays where it is: a tidy pile
            product->ShowOutline(false);
            product->Owner().SetParent(nullptr);
        }
        if (tray) tray->Owner().Destroy();
    });
    InteractProductHandlerEnd();
}

}  // namespace Velmora::Game
