#include "store/Game/ShelfStorage/ShelfStorage.h"

#include "engine/scene/SceneObject.h"
#include "store/Game/Buildable/Placeable.h"

namespace Velmora::Game {

void ShelfStorage::OnWake() {
    ShelfStorageBase::OnWake();
    if (!placeable) placeable = Owner().GetInParents<Placeable>();
}

void ShelfStorage::OnEnable() {
    ShelfStorageBase::OnEnable();
    if (!placeable) return;
    WhileEnabled(placeable->OnPlaceMoveStart,
                 [this] { placeable->SetDisableCarryButtonOnPlaceableStart(*this, HasItem()); });
}

}  // namespace Velmora::Game
