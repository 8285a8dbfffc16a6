/*
 * Keeps a model's house number and its printed text in step, reports the second-button
 * interaction, and removes the model even while it is being moved.
 */
#include "legacy/Game/House/HouseBoxControllerr.h"

#include <string>

#include "engine/render/SolidText.h"
#include "engine/scene/SceneObject.h"
#include "framework/Abilities/IPlaceableController.h"
#include "framework/_Core/Player.h"
#include "legacy/SDK/GAZumo.h"
#include "store/Game/Buildable/Placeable.h"

namespace Hollwick {

void HouseBoxControllerr::SetHouseNo(int value) {
    houseNo = value;
    houseNumberText->SetText(std::to_string(value));
}

void HouseBoxControllerr::OnInteractSecondButton(Trekmont::ICharacter& character) {
    FurnitureInteract::OnInteractSecondButton(character);
    Velmora::GAZumo::SendEvent("RentMinyaturHouseMoved");
}

void HouseBoxControllerr::Remove() {
    // A model that is being moved is handed over first, so that the player's build controller is
    // done with it before it is destroyed.
    if (placeable->BuildingMoveActive()) Trekmont::Player::LocalPlayer()->buildableControllerNew->HandOver();
    Owner().Destroy();
}

}  // namespace Hollwick
