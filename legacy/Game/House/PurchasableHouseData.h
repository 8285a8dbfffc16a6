#pragma once

#include <memory>
#include <vector>

#include "engine/core/Event.h"
#include "legacy/Game/House/AIHouseSellData.h"
#include "legacy/Utility/ScriptableSingleton/SingletonScriptableObject.h"

namespace Hollwick {

/// The town's houses, each once, by number.
class PurchasableHouseData : public Velmora::SingletonScriptableObject<PurchasableHouseData> {
public:
    /// The house has a new record: it has changed hands, or was loaded.
    inline static Engine::StaticEvent<int> OnHouseSet;

    std::vector<std::shared_ptr<AIHouseSellData>> houses;

    /// None for an unknown number.
    AIHouseSellData* GetHouse(int houseNo) const;
    /// -1 for an unknown number.
    int GetHouseIndex(int houseNo) const;
    // Both throw for an unknown number.
    float GetHouseBuyPrice(int houseNo) const { return houses.at(GetHouseIndex(houseNo))->buyPrice; }
    float GetComissionBuyPrice(int houseNo) const { return houses.at(GetHouseIndex(houseNo))->comissionRentPrice; }
    /// Replaces the record with the same number, if there is one.
    void SetHouse(std::shared_ptr<AIHouseSellData> house);
    /// Somebody who neither owns nor rents a house yet, if possible.
    int NewOwner() const;
    void CreateHouseDataIfNull(int houseNo, bool cannotBeSold);
    /// Adds houses that are missing from the list.
    void CheckData();
    /// As if no house had ever been bought, and nothing built on the town's plots.
    void ResetData();
};

}  // namespace Hollwick
