/*
 * Turns the player's look at a slot into button states, texts, outlines and a preview, and passes
 * the button presses on. OnHoverStart calls UpdateHoverStatus, which records what is in the hands
 * and on the slot; the refusal text, the outline and the hologram are then worked out from that
 * record. While the hover lasts, OnLateFrame compares the record with the present state and runs
 * the same refresh when they differ. The button handlers don't rely on the recorded products: they
 * ask the hands and the slot again at the moment of the press.
 */
#include "store/Game/PlaceableController/PlaceableInteract.h"

#include <utility>

#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "framework/Abilities/ICarryController.h"
#include "framework/Abilities/IProductsHandler.h"
#include "framework/_Core/ICharacter.h"
#include "legacy/Utility/OutlinableZumo.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/Carryable/Carryable.h"
#include "store/Game/PlaceableController/PlaceableAreaController.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/Game/Products/ProductPoses.h"
#include "store/Game/Products/ProductsInfo.h"
#include "store/Game/Products/ProductsInteractable.h"
#include "store/Game/Products/ProductsPacket.h"
#include "store/Game/Products/ShoesController.h"
#include "store/ScriptableObjects/Products/ProductData.h"
#include "store/Utility/ProductsLocalizationUtility.h"

namespace Velmora::Game {

using Engine::Wording;
using Trekmont::ICharacter;
using Trekmont::InteractInputTypeEnum;

PlaceableInteract::PlaceableInteract() {
    interactType = Trekmont::InteractionType::Collectable;
    interactInputType = interactInputTypeSecondButton = InteractInputTypeEnum::GetKey;
    secondKey = Inputs::InputKeyType::ShelfAddItemButton;
    thirdKey = Inputs::InputKeyType::StartPlaceModeAndCarryButton;
}

void PlaceableInteract::OnWake() {
    if (!placeable) placeable = Owner().GetInParents<Placeable>();
    if (!placeableAreaController) placeableAreaController = Owner().GetInParents<PlaceableAreaController>();
    if (!placeableInteractInfo) placeableInteractInfo = Owner().Get<PlaceableInteractInfo>();
}

void PlaceableInteract::OnStart() {
    Interactable::OnStart();
    const bool isBody = placeableAreaController->Rule().IsBody();
    SetInteractionText(isBody ? Wording("VelmoraGeneralTable", "DressUp") : Wording("KeyboardManagement", "Placeit"));
    m_InteractionTextSecondButton = {"VelmoraGeneralTable", "TakeTheDress"};
    m_InteractionTextThirdButton = {"General", "Carry"};
    hasFirstButton = hasSecondButton = hasThirdButton = true;
}

/// The same key takes with empty hands, and adds with products in them.
void PlaceableInteract::UpdateKeys() {
    KeyedInteractable::UpdateKeys();
    if (hasProductOnHand) interactKeySecond = Engine::KeyCode::Mouse1;
}

void PlaceableInteract::OnHoverStart(ICharacter& character) {
    Interactable::OnHoverStart(character);
    UpdateHoverStatus(character);
}

void PlaceableInteract::OnHoverEnd(ICharacter& character) {
    Interactable::OnHoverEnd(character);
    placeableAreaController->OnHoverEnd();
    OutlineWorn(false);
    if (const auto shown = std::exchange(hologram, nullptr)) shown->Destroy();
}

void PlaceableInteract::OnInteract(ICharacter& character) {
    Interactable::OnInteract(character);
    if (InHands()) interactProductsHandler->FillPlaceableArea(*placeableInteractInfo, *placeableAreaController);
}

void PlaceableInteract::OnInteractSecondButton(ICharacter& character) {
    Interactable::OnInteractSecondButton(character);
    TakeProductHand(character);
}

void PlaceableInteract::OnInteractThirdButton(ICharacter& character) {
    Interactable::OnInteractThirdButton(character);
    if (!InHands()) ActiveBuildMove(character);
}

ProductsInfo* PlaceableInteract::InHands() const {
    return interactProductsHandler ? interactProductsHandler->CurrentProduct() : nullptr;
}

/// Products can change while he looks here: he may throw his away, and customers and workers take them.
void PlaceableInteract::OnLateFrame() {
    if (!HoverActive() || !viewer) return;
    const auto *inHands = InHands(), *here = placeableInteractInfo->ProductToTake();
    const bool isOther = shownInHands != inHands || shownHere != here;
    // References to destroyed products are already null, so compare with what there was.
    const bool isGone = (hasProductOnHand && !inHands) || (hasProductOnPlaceableArea && !here);
    // The full refresh destroys and rebuilds the hologram, so it runs only on a change and not in
    // every frame.
    if (isOther || isGone) UpdateHoverStatus(*viewer);
}

// The record comes first: WhyNot, Outline and ShowHologram read shownInHands, shownHere or the
// flags, and would otherwise judge the previous state.
void PlaceableInteract::UpdateHoverStatus(ICharacter& character) {
    viewer = character;
    interactProductsHandler = character.GetModule<IProductsHandler>();
    shownInHands = InHands();
    shownHere = placeableInteractInfo->ProductToTake();
    const auto* arms = character.CarryContoller();
    const bool carriesBox = arms && arms->CurrentCarryObjectType() == Inputs::PlayerActionType::PlaceableAndCarryable;
    // The flags outlast the references: if a product shown here is destroyed, its reference turns
    // null but the flag stays true until the next refresh, which is how OnLateFrame notices the
    // loss.
    hasFirstButton = hasProductOnHand = static_cast<bool>(shownInHands);
    hasSecondButton = hasProductOnPlaceableArea = static_cast<bool>(shownHere);
    hasThirdButton = !hasProductOnHand && !carriesBox;
    const auto* meant = shownInHands ? shownInHands.Get() : shownHere.Get();
    const auto* refusal = WhyNot(character);
    SetDescriptionText(refusal ? Wording("VelmoraGeneralTable", refusal)
                       : meant ? Utility::ProductsLocalizationUtility::GetDressName(meant->Product())
                               : Wording());
    UpdateKeys();
    Outline();
    ShowHologram();
}

// With products in the hands, the question is whether this display takes them. With a box in the
// arms it turns round: the box is asked whether its first slot takes the product shown here, and
// an empty slot gives BoxInHands. With neither, nothing is refused.
const char* PlaceableInteract::WhyNot(const ICharacter& character) const {
    if (shownInHands) return placeableAreaController->WhyNot(shownInHands->Product(), *placeableInteractInfo);
    const auto* box = ProductsInteractable::CarriedBox(character);
    if (!box) return nullptr;
    const auto* top = shownHere.Get();
    return top ? box->WhyNot(top->Product(), *box->placeableInteractInfoList.at(0)) : "BoxInHands";
}

void PlaceableInteract::Outline() {
    // The third button is the only one left in this case: it needs empty hands, which switch the
    // first off, and an empty slot switches off the second. So the display itself is outlined.
    const bool isAboutDisplay = hasThirdButton && !hasProductOnPlaceableArea;
    if (isAboutDisplay) {
        placeableAreaController->OnHoverStart();
    } else {
        placeableAreaController->OnHoverEnd();
        if (outlinableZumo) outlinableZumo->ActiveOutline(false);
    }
    OutlineWorn(true);
}

void PlaceableInteract::OutlineWorn(bool value) {
    // On a body slot this can be a dress that lies in another slot, since ProductToTake prefers
    // the covering one.
    const auto* worn = placeableInteractInfo->ProductToTake();
    if (worn && placeableAreaController->Rule().IsBody()) worn->ShowOutline(value);
}

void PlaceableInteract::ShowHologram() {
    // The earlier preview goes first, so that the early returns below leave none behind.
    if (const auto shown = std::exchange(hologram, nullptr)) shown->Destroy();
    const auto* product = shownInHands.Get();
    if (!product || !placeable || placeableAreaController->WhyNot(product->Product(), *placeableInteractInfo)) return;
    // The check above has to pass first, as the result of SlotFor is used without a null test. The
    // preview goes to the slot it names, so the emptiness and the points are read from that one
    // and not from placeableInteractInfo.
    const auto& slot = *placeableAreaController->Rule().SlotFor(product->Product(), *placeableInteractInfo);
    if (slot.TopProduct() || slot.placePointList.empty()) return;
    const auto show = [this](Engine::SceneObject& object, std::shared_ptr<const Engine::Mesh> mesh) {
        auto& renderer = object.Add<Engine::MeshRenderer>();
        renderer.mesh = std::move(mesh);
        renderer.SetSharedMaterial(placeable->greenMaterial);
        renderer.castsShadow = false;
    };
    auto& place = *slot.placePointList.front();
    hologram = place.AddChild("hologram");
    // There are three sources for the shape: a garment's mesh in the pose it would have in that
    // slot, the packet's mesh on displays without a body, and for what remains the two shoe
    // meshes.
    if (const auto* garment = product->skinnedMeshRenderer.Get()) {
        return show(*hologram, garment->LookOf(slot.PoseOf(*product)));
    }
    if (!placeableAreaController->Rule().IsBody()) {
        return show(*hologram, product->packetTransform->Owner().Get<Engine::MeshRenderer>()->mesh);
    }
    const auto& shoes = *product->shoesController;
    // Child 0 of the point places the left shoe and child 1 the right one, so the order of this
    // list must match that of the children.
    for (std::size_t i = 0; const auto& shoe : {shoes.leftShoes, shoes.rightShoes}) {
        const auto& foot = place.Child(i++);
        auto& object = hologram->AddChild("shoe");
        object.SetLocalPosition(foot.LocalPosition());
        object.SetLocalRotation(foot.LocalRotation());
        show(object, shoe.model->Get<Engine::MeshRenderer>()->mesh);
    }
}

void PlaceableInteract::TakeProductHand(ICharacter& character) {
    auto* product = placeableInteractInfo->ProductToTake();
    auto* hands = interactProductsHandler.Get();
    // Both limits count when a box is carried: the hands must have capacity for the product too,
    // and then the box.
    if (!product || !hands || hands->IsCapacityFull(*product)) return;
    if (auto* box = ProductsInteractable::CarriedBox(character)) {
        if (ProductsInteractable::IsPlaceableAndCarryableCapacityFull(*box, *product)) return;
        hands->TakeProductsToFillPlaceableAndCarryable(*product, *box);
    } else {
        hands->TakeProductsFromPlaceableArea(*product, *placeableInteractInfo);
    }
}

void PlaceableInteract::ActiveBuildMove(ICharacter& character) {
    if (!carryOnInteract) placeable->StartMove(false);
    else if (placeable->CanCarry()) placeable->carryable->Carry(character);
    if (outlinableZumo) outlinableZumo->DisableOutline();
}

}  // namespace Velmora::Game
