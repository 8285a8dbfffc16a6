/*
 * Turns an interaction with a product into a pick-up. The product goes into the storage box the
 * character carries, or else into his hands, after a check that there is room. The checks for a
 * box are static, so that other code can use them without a particular interactable.
 */
#include "store/Game/Products/ProductsInteractable.h"

#include "engine/scene/SceneObject.h"
#include "framework/Abilities/ICarryController.h"
#include "framework/Abilities/IProductsHandler.h"
#include "framework/_Core/ICharacter.h"
#include "store/Game/Carryable/Carryable.h"
#include "store/Game/PlaceableController/PlaceableAreaController.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/Game/Products/ProductsInfo.h"
#include "store/UI/Refusal.h"

namespace Velmora::Game {

void ProductsInteractable::OnWake() {
    if (!productsInfo) productsInfo = Owner().GetInParents<ProductsInfo>();
}

void ProductsInteractable::OnStart() {
    Interactable::OnStart();
    SetInteractionText({"VelmoraGeneralTable", "TakeTheDress"});
    interactInputType = Trekmont::InteractInputTypeEnum::GetKey;
}

void ProductsInteractable::OnInteract(Trekmont::ICharacter& character) {
    Interactable::OnInteract(character);
    CollectProduct(character);
}

bool ProductsInteractable::CollectProduct(Trekmont::ICharacter& character) {
    auto* hands = character.GetModule<IProductsHandler>();
    // The order matters: IsCapacityFull takes the handler by reference and relies on the character
    // having one.
    if (!hands || IsCapacityFull(character)) return false;
    if (auto* box = CarriedBox(character)) {
        // With a box in his arms, the product goes straight into it and StartFillable is skipped.
        hands->FillPlaceableandCarryable(*productsInfo, *box);
    } else {
        hands->StartFillable();
        hands->GetProducts(*productsInfo);
    }
    return true;
}

bool ProductsInteractable::IsCapacityFull(Trekmont::ICharacter& character) const {
    const auto* box = CarriedBox(character);
    // The box is asked first, and if it refuses, the hands aren't asked. With room in the box, the
    // hands can still refuse.
    return (box && IsPlaceableAndCarryableCapacityFull(*box, *productsInfo)) ||
           character.Module<IProductsHandler>().IsCapacityFull(*productsInfo);
}

bool ProductsInteractable::IsPlaceableAndCarryableCapacityFull(const PlaceableAreaController& box,
                                                               const ProductsInfo& product) {
    // Only the first slot is asked, and the box must have one, as `at` throws on an empty list.
    // Null means that the product fits.
    const auto* refusal = box.WhyNot(product.Product(), *box.placeableInteractInfoList.at(0));
    // Asking has a side effect: each refused call shows the reason, so this isn't a silent test.
    if (refusal) UI::Refusal::Say(refusal);
    return refusal != nullptr;
}

PlaceableAreaController* ProductsInteractable::CarriedBox(const Trekmont::ICharacter& character) {
    const auto* arms = character.CarryContoller();
    auto* carried = arms ? arms->CurrentCarryable() : nullptr;
    // Other things can be carried as well; for those, and for empty arms, the result is null.
    const bool isBox = carried && carried->playerActionType == Inputs::PlayerActionType::PlaceableAndCarryable;
    return isBox ? carried->Owner().Get<PlaceableAreaController>() : nullptr;
}

}  // namespace Velmora::Game
