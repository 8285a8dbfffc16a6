#include "store/Game/Buildable/StandPlaceable.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "legacy/Utility/OutlinableZumo.h"
#include "store/Game/Buildable/CanBePutStandPlaceable.h"
#include "store/Game/Furniture/FurnitureInteract.h"

namespace Velmora::Game {

void StandPlaceable::Setup() {
    Placeable::Setup();
    interact = Owner().Get<FurnitureInteract>();
}

void StandPlaceable::ConnectPrinter(CanBePutStandPlaceable& object) {
    if (std::ranges::find(connectedPlaceables, &object) == connectedPlaceables.end()) {
        connectedPlaceables.push_back(object);
    }
    LockWhileUsed();
}

void StandPlaceable::Unconnect(CanBePutStandPlaceable& object) {
    std::erase(connectedPlaceables, &object);
    LockWhileUsed();
}

/// Prevents packing while it is in use: the things on it would go into the box.
void StandPlaceable::LockWhileUsed() {
    std::erase(connectedPlaceables, nullptr);
    SetDisableCarryButtonOnPlaceableStart(*this, !connectedPlaceables.empty());
    if (interact && interact->outlinableZumo) interact->outlinableZumo->DisableOutline();
}

void StandPlaceable::StartMove(bool resetLastPosition) {
    Placeable::StartMove(resetLastPosition);
    for (const auto& object : connectedPlaceables) {
        if (!object) continue;
        object->Owner().SetParent(&Owner());
        object->SetKinematic(true);
        object->SetTouchable(false);
        object->OnPlaceMoveStart();
    }
}

void StandPlaceable::PlaceOperation() {
    Placeable::PlaceOperation();
    for (const auto& object : connectedPlaceables) {
        if (!object) continue;
        object->Owner().SetParent(nullptr);
        object->SetKinematic(false);
        object->SetTouchable(true);
        object->OnPlaced();  // a box may have entered or left the storage room
    }
}

void StandPlaceable::OnGameLoad() {
    Placeable::OnGameLoad();
    SetTouchable(true);  // the things on it search for it
}

}  // namespace Velmora::Game
