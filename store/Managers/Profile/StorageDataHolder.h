#pragma once

#include <deque>
#include <vector>

namespace Velmora::Game {

struct StorageData {
    int ID = 0;
    std::vector<int> itemIdList;
};

/// What lay in the storages of an earlier game.
class StorageDataHolder {
public:
    std::deque<StorageData>& Storages() { return storages; }
    /// None for an unknown id.
    StorageData* GetStorage(int ID) {
        for (auto& storage : storages) {
            if (storage.ID == ID) return &storage;
        }
        return nullptr;
    }
    StorageData& CreateNewStorageData(int ID) { return storages.emplace_back(StorageData{ID, {}}); }
    void Reset() { storages.clear(); }

private:
    std::deque<StorageData> storages;  // a new one leaves the others where they are
};

}  // namespace Velmora::Game
