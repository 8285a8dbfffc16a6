#pragma once

#include <algorithm>

#include "engine/storage/Record.h"

namespace Velmora::Game {

class StorageData : public Engine::Record {
public:
    int ID = 0;
    std::vector<int> itemIdList;  // of furniture

    void Visit(Engine::Fields& fields) override { fields("ID", ID)("itemIdList", itemIdList); }
};

/// What lies in each storage of the player's.
class StorageDataHolder : public Engine::Record {
public:
    /// Empty for a new one. Valid until another one is asked for.
    std::vector<int>& ItemsOf(int ID) {
        auto* storage = GetStorage(ID);
        return (storage ? *storage : CreateNewStorageData(ID)).itemIdList;
    }
    const std::vector<StorageData>& Storages() const { return storages; }
    /// None that isn't there yet.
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
