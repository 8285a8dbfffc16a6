#pragma once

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
        for (auto& storage : storages) {
            if (storage.ID == ID) return storage.itemIdList;
        }
        storages.emplace_back().ID = ID;
        return storages.back().itemIdList;
    }
    void Visit(Engine::Fields& fields) override { fields("storages", storages); }

private:
    std::vector<StorageData> storages;
};

}  // namespace Velmora::Game
