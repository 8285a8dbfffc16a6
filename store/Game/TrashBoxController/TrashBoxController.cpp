/*
 * Works out on hover what the player could throw away, and does it on interaction. OnHoverStart
 * stores two flags, for products in the hands and for a storage box in the arms; OnInteract relies
 * on them instead of looking again, so a hover has to come first. Products are left to their own
 * handler, while a box falls into the bin here. The lid swings on each interaction.
 */
#include "store/Game/TrashBoxController/TrashBoxController.h"

#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "framework/Abilities/ICarryController.h"
#include "framework/Abilities/IProductsHandler.h"
#include "framework/SaveSystem/SaveableObject.h"
#include "framework/_Core/ICharacter.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/Carryable/Carryable.h"
#include "store/Game/PlaceableController/ProductsInHandEvents.h"
#include "store/Game/Products/LidTweens.h"

namespace Velmora::Game {

using Engine::Ease;
using Engine::Tween;
using Engine::Vec3;

void TrashBoxController::OnEnable() {
    FurnitureInteract::OnEnable();
    WhileEnabled(ProductsInHandEvents::InteractProductHandlerStart, this, &TrashBoxController::OnHandsFilled);
    WhileEnabled(ProductsInHandEvents::InteractProductHandlerEnd, this, &TrashBoxController::OnHandsEmptied);
}

void TrashBoxController::OnStart() {
    FurnitureInteract::OnStart();
    SetInteractionText({"General2", "Throw it in the trash"});
}

void TrashBoxController::OnHandsFilled() {
    StopSequence(lid);
    hasSecondButton = false;
}

void TrashBoxController::OnHoverStart(Trekmont::ICharacter& character) {
    FurnitureInteract::OnHoverStart(character);
    OnHoverTrashStart();
    const auto* hands = character.GetModule<IProductsHandler>();
    const auto* arms = character.CarryContoller();
    isProductsHandler = hands && hands->IsActive();
    isStorageBox = arms && arms->CurrentCarryObjectType() == Inputs::PlayerActionType::PlaceableAndCarryable;
    hasFirstButton = isProductsHandler || isStorageBox;
    hasSecondButton = !hasFirstButton;
}

void TrashBoxController::OnHoverEnd(Trekmont::ICharacter& character) {
    FurnitureInteract::OnHoverEnd(character);
    OnHoverTrashEnd();
    DisableActiveInteractable();
}

void TrashBoxController::OnInteract(Trekmont::ICharacter& character) {
    FurnitureInteract::OnInteract(character);
    // Products come first if both flags are set, so one interaction throws away one kind of thing.
    if (isProductsHandler) character.Module<IProductsHandler>().SendProductsToTrash(*this);
    else if (isStorageBox) ThrowAwayBox(*character.CarryContoller());
    // Ends a swing that may still be running, or two sequences would turn the same hinge.
    StopSequence(lid);
    lidSound.PlayAtPosition(Owner().Position());
    constexpr LidTweens::Swing Lid{.open = {0, 0, 215}, .shut = {0, 0, 175}, .duration = 0.5f, .untilShutting = 0.6f};
    lid = StartSequence(LidTweens::OpenAndShut(capPivot, Lid));
}

void TrashBoxController::ThrowAwayBox(ICarryController& arms) {
    // The box shrinks with a delay of 0.1 over 0.3 seconds, so it is smallest at 0.4, just as the
    // fall ends. It stays in the bin until 0.9 and is then destroyed.
    constexpr float Fall = 0.4f, Gone = 0.9f;
    const auto* carried = arms.CurrentCarryable();
    if (!carried) return;
    auto& box = carried->Owner();
    arms.StopCarry();
    // Done at once rather than on destruction, so that a save during the fall doesn't keep the
    // box.
    if (auto* saved = box.Get<Trekmont::SaveableObject>()) saved->UnRegisterSaveable();
    if (auto* body = box.Get<Engine::Rigidbody>()) body->SetKinematic(true);
    if (auto* placeable = box.Get<Placeable>()) placeable->SetTouchable(false);
    // TrashPoint is a child of the bin, so its local position only fits the box once the bin is
    // its parent too.
    box.SetParent(&Owner());
    Tween::JumpLocal(box, TrashPoint->LocalPosition(), 0.2f, 1, Fall).SetEase(Ease::Linear);
    Tween::Scale(box, Vec3(0.4f), 0.3f).SetEase(Ease::Linear).SetDelay(0.1f);
    Tween::After(box, Gone, [&box] { box.Destroy(); });
}

}  // namespace Velmora::Game
