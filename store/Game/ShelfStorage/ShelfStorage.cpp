#include "store/Game/ShelfStorage/ShelfStorage.h"

#include "engine/scene/SceneObject.h"
#include "legacy/Utility/OutlinableZumo.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/ShelfStorage/ShelfTakeItemPoints.h"

namespace Velmora::Game {

void ShelfStorage::OnWake() {
    ShelfStorageBase::OnWake();
    outlinableZumo = Owner().Get<OutlinableZumo>();
    if (!placeable) placeable = Owner().GetInParents<Placeable>();
    takeItemPoints = Owner().GetInParents<ShelfTakeItemPoints>();
}

void ShelfStorage::OnEnable() {
    ShelfStorageBase::OnEnable();
    if (!placeable) return;
    WhileEnabled(placeable->OnPlaceMoveStarting,
                 [this] { placeable->SetDisableCarryButtonOnPlaceableStart(*this, HasItem()); });
}

void ShelfStorage::OnHoverStart() {
    if (std::exchange(hoverActive, true)) return;
    if (outlinableZumo) outlinableZumo->ActiveOutline(false);
    PlaceableFillStart();
}

void ShelfStorage::OnHoverEnd() {
    if (!std::exchange(hoverActive, false)) return;
    if (outlinableZumo) outlinableZumo->DisableOutline();
    PlaceableFillEnd();
}

}  // namespace Velmora::Game
