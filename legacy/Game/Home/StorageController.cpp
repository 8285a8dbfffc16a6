/*
 * Keeps a list of furniture ids and shows a box for each stored piece. ItemIds supplies the list,
 * here from the profile by ID, and a subclass can supply another. Adding, removing and loading a
 * profile all end in LoadStoragesInStart, which brings the boxes into line.
 */
#include "legacy/Game/Home/StorageController.h"

#include "engine/scene/SceneObject.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

void StorageController::OnWake() {
    if (!carboardsParent) return;
    for (std::size_t i = 0; i < carboardsParent->ChildCount(); ++i)
        carStorageBoards.emplace_back(carboardsParent->Child(i));
    // The boxes set the capacity: 6 children and no authored boxes give room for 6.
    carStorageMaxCount = carStorageBoards.size();
}

void StorageController::OnEnable() {
    WhileEnabled(Velmora::EventManager::OnPlayerDatabaseLoad, this, &StorageController::LoadStoragesInStart);
    LoadStoragesInStart();
}

std::vector<int>& StorageController::ItemIds() const {
    return Velmora::Game::PlayerDatabase::Instance()->storageDataHolder.ItemsOf(ID);
}

void StorageController::AddItemToCarStorage(int furnitureID) {
    ItemIds().push_back(furnitureID);
    LoadStoragesInStart();
}

void StorageController::RemoveFromStorage(std::size_t index) {
    auto& items = ItemIds();
    // The index must be below the item count. Later pieces move down by one, so their old indices
    // no longer fit.
    items.erase(items.begin() + static_cast<std::ptrdiff_t>(index));
    LoadStoragesInStart();
}

void StorageController::LoadStoragesInStart() {
    for (std::size_t i = 0; i < carStorageBoards.size(); ++i) carStorageBoards[i]->SetActive(i < Items().size());
}

}  // namespace Hollwick
