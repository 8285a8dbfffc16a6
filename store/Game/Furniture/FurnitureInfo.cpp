#include "store/Game/Furniture/FurnitureInfo.h"

#include "engine/scene/SceneObject.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/Carryable/Carryable.h"
#include "store/Game/Opener/Openable.h"

namespace Velmora::Game {

void FurnitureInfo::ResetWhenSendingPool() {
    auto& object = Owner();
    if (auto* carryable = object.Get<Carryable>()) carryable->ResetCarry();
    if (auto* placeable = object.Get<Placeable>()) placeable->ResetPlaceable();
    if (auto* openable = object.Get<Openable>()) openable->ResetOpenable();
}

}  // namespace Velmora::Game
