#pragma once

#include <algorithm>

#include "engine/storage/Record.h"

namespace Velmora::Game {

class StorageData : public Engine::Record {
public:
    int ID = 0;
    std::vector<int> itemIdList;  // ids of furniture

    void Visit(Engine::Fields& fields) override { fields("ID", ID)("itemIdList", itemIdList); }
};

/// The contents of each of the player's storages.
class StorageDataHolder : public Engine::Record {
public:
    /// Creates an empty storage for a new ID. Valid until another storage is created.
    std::vector<int>& ItemsOf(int ID) {
        auto* storage = GetStorage(ID);
        return (storage ? *storage : CreateNewStorageData(ID)).itemIdList;
    }
    const std::vector<StorageData>& Storages() const { return storages; }
    /// None if it doesn't exist yet.
    StorageData* GetStorage(int ID) {
        const auto found = std::ranges::find(storages, ID, &StorageData::ID);
        return found == storages.end() ? nullptr : &*found;
    }
    StorageData& CreateNewStorageData(int ID) {
        storages.emplace_back().ID = ID;
        return storages.back();
    }
    void Reset() { storages.clear(); }
    void Visit(Engine::Fields& fields) override { fields("storages", storages); }

private:
    std::vector<StorageData> storages;
};

}  // namespace Velmora::Game
