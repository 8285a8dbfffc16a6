#pragma once

#include <memory>
#include <vector>

#include "legacy/Game/House/AIHouseSellData.h"
#include "legacy/Utility/ScriptableSingleton/SingletonScriptableObject.h"

namespace Hollwick {

/// The town's houses, each once, by their numbers.
class PurchasableHouseData : public Velmora::SingletonScriptableObject<PurchasableHouseData> {
public:
    std::vector<std::shared_ptr<AIHouseSellData>> houses;

    /// None for an unknown number.
    AIHouseSellData* GetHouse(int houseNo) const;
    /// In place of the record that has its number, if there is one.
    void SetHouse(std::shared_ptr<AIHouseSellData> house);
    void CreateHouseDataIfNull(int houseNo, bool cannotBeSold);
    /// Brings the houses into the list that the town is built with.
    void CheckData();
};

}  // namespace Hollwick
