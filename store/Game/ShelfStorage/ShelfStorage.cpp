/*
 * Ties a storage to the furniture it belongs to. It turns the player's hovering into a pair of
 * static events and an outline change, and at the start of a move it tells the furniture whether
 * anything is still on it.
 */
#include "store/Game/ShelfStorage/ShelfStorage.h"

#include <utility>

#include "engine/scene/SceneObject.h"
#include "legacy/Utility/OutlinableZumo.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/ShelfStorage/ShelfTakeItemPoints.h"

namespace Velmora::Game {

void ShelfStorage::OnWake() {
    ShelfStorageBase::OnWake();
    if (!placeable) placeable = Owner().GetInParents<Placeable>();
    if (!ShelfItemTakePoints) ShelfItemTakePoints = Owner().GetInParents<ShelfTakeItemPoints>();
    outlinableZumo = Owner().Get<OutlinableZumo>();
}

void ShelfStorage::OnHoverStart() {
    // Repeated starts are dropped here and repeated ends below, so the two events alternate.
    if (std::exchange(hoverActive, true)) return;
    if (outlinableZumo) outlinableZumo->ActiveOutline(false);
    PlaceableFillStart();
}

void ShelfStorage::OnHoverEnd() {
    if (!std::exchange(hoverActive, false)) return;
    if (outlinableZumo) outlinableZumo->DisableOutline();
    PlaceableFillEnd();
}

void ShelfStorage::OnEnable() {
    ShelfStorageBase::OnEnable();
    if (!placeable) return;
    // Must come before build mode asks what the player can do with it.
    WhileEnabled(placeable->OnPlaceMoveStarting,
                 [this] { placeable->SetDisableCarryButtonOnPlaceableStart(*this, HasItem()); });
}

}  // namespace Velmora::Game
