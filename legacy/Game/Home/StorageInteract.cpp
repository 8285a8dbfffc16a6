/*
 * Links a storage to the player's hands. Interacting with furniture in hand stores it, and with
 * free hands opens the storage's page; the text shown on hovering is chosen by the same test.
 */
#include "legacy/Game/Home/StorageInteract.h"

#include "framework/Abilities/IPlaceableController.h"
#include "framework/_Core/Player.h"
#include "legacy/Game/Home/HWK_StorageUI.h"
#include "legacy/Game/Home/StorageController.h"
#include "legacy/Game/House/HouseFurniturePortable.h"
#include "store/UI/Refusal.h"

namespace Hollwick {

/// Doors are the only kind that can be used with furniture in the hands.
StorageInteract::StorageInteract() { interactType = Trekmont::InteractionType::Door; }

void StorageInteract::OnHoverStart(Trekmont::ICharacter& character) {
    if (HouseFurniturePortable::Moved()) SendItemStorageText();
    else OpenStorageText();
    Interactable::OnHoverStart(character);
}

void StorageInteract::OnInteract(Trekmont::ICharacter& character) {
    Interactable::OnInteract(character);
    auto* brought = HouseFurniturePortable::Moved();
    // Hands that hold a buildable object are neither free nor carrying furniture, so the storage
    // stays shut.
    if (!brought && Trekmont::Player::LocalPlayer()->buildableControllerNew->BuildableObject())
        return Velmora::UI::Refusal::Say("DoesNotGoHere");
    if (!brought) {
        openBackpackClip.Play2D();
        return HWK_StorageUI::Instance->OpenFor(*storageController);
    }
    // What is carried can consist of several pieces, and they go in together or not at all: 3
    // pieces are refused if there is room for only 2.
    const auto pieces = brought->MovedIDs();
    if (!storageController->HasRoomFor(pieces.size())) return Velmora::UI::Refusal::Say("StorageFull");
    for (const int furnitureID : pieces) storageController->AddItemToCarStorage(furnitureID);
    brought->TakeAway();
    dropItemClip.Play2D();
}

}  // namespace Hollwick
