/*
 * Links an object to its entry in the furniture catalogue by the name of its template, and clears
 * its state when it goes back to the pool.
 */
#include "store/Game/Furniture/FurnitureInfo.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/Carryable/Carryable.h"
#include "store/Game/Opener/Openable.h"
#include "store/Managers/ContainerManager.h"
#include "store/ScriptableObjects/Furnitures/BaseFurnitureScriptableObject.h"

namespace Velmora::Game {

// Goes through the whole list on each call. The result points into the catalogue, so the caller
// doesn't own it, and it is also null while there is no catalogue.
const Data::Furnitures::FurnitureData* FurnitureInfo::Data() const {
    const auto* catalogue = ContainerManager::Instance.Get();
    if (!catalogue || !catalogue->baseFurnituresScriptableObjects) return nullptr;
    const auto& all = catalogue->baseFurnituresScriptableObjects->allFurnitureDataList;
    const auto entry = std::ranges::find_if(all, [this](const auto& furnitureScriptableObject) {
        const auto& made = furnitureScriptableObject->furnitureData.prefab;
        // The names must match exactly. Entries without a prefab are passed over, and the first of
        // several matches wins.
        return made && made->Name() == templateName;
    });
    return entry == all.end() ? nullptr : &(*entry)->furnitureData;
}

void FurnitureInfo::ResetWhenSendingPool() {
    auto& object = Owner();
    // Each part is optional, so the same reset serves furniture that can't be carried, placed or
    // opened.
    if (auto* carryable = object.Get<Carryable>()) carryable->ResetCarry();
    if (auto* placeable = object.Get<Placeable>()) placeable->ResetPlaceable();
    if (auto* openable = object.Get<Openable>()) openable->ResetOpenable();
}

}  // namespace Velmora::Game
