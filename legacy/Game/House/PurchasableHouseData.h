#pragma once

#include <memory>
#include <vector>

#include "engine/core/Event.h"
#include "legacy/Game/House/AIHouseSellData.h"
#include "legacy/Utility/ScriptableSingleton/SingletonScriptableObject.h"

namespace Hollwick {

/// The town's houses, each once, by their numbers.
class PurchasableHouseData : public Velmora::SingletonScriptableObject<PurchasableHouseData> {
public:
    /// It is another record now: the house has changed hands, or a saved game brought it.
    inline static Engine::StaticEvent<int> OnHouseSet;

    std::vector<std::shared_ptr<AIHouseSellData>> houses;

    /// None for an unknown number.
    AIHouseSellData* GetHouse(int houseNo) const;
    /// -1 for an unknown number.
    int GetHouseIndex(int houseNo) const;
    float GetHouseBuyPrice(int houseNo) const { return GetHouse(houseNo)->buyPrice; }
    float GetComissionBuyPrice(int houseNo) const { return GetHouse(houseNo)->comissionRentPrice; }
    /// In place of the record that has its number, if there is one.
    void SetHouse(std::shared_ptr<AIHouseSellData> house);
    /// Somebody who has none yet, as long as there is one.
    int NewOwner() const;
    void CreateHouseDataIfNull(int houseNo, bool cannotBeSold);
    /// Brings the houses into the list that the town is built with.
    void CheckData();
    /// As if nobody had ever bought one, or built on the town's plots.
    void ResetData();
};

}  // namespace Hollwick
