/*
 * Dresses the player's arms to match the garment in his Torso container, again after each change
 * of the inventory and after a game is loaded.
 */
#include "content/camp/CoatSleeves.h"

#include "content/camp/Items.h"
#include "content/parts/HeldParts.h"
#include "engine/scene/SceneObject.h"
#include "framework/Inventory/Containers/ItemContainer.h"
#include "framework/Inventory/Managers/Inventory.h"
#include "framework/SaveSystem/LevelEvents.h"

namespace Velmora {

using Trekmont::InventorySystem::Inventory;

void CoatSleeves::OnEnable() {
    WhileEnabled(Owner().Get<Inventory>()->onInventoryChanged, [this](auto&&...) { Update(); });
    WhileEnabled(Trekmont::LevelEvents::onGameLoaded, this, &CoatSleeves::Update);
}

void CoatSleeves::OnDisable() { HeldParts::DressArms(); }

void CoatSleeves::Update() {
    const auto worn = Owner().Get<Inventory>()->GetContainerWithName("Torso");
    for (const auto& garment : Items::Garments()) {
        // The first garment on the list that he wears decides, and returning here skips the
        // default below.
        if (worn && worn->GetItemCount(garment.item) > 0) return HeldParts::DressArms(garment.main, garment.second);
    }
    // Reached when there is no such container or nothing in it matches.
    HeldParts::DressArms();
}

}  // namespace Velmora
