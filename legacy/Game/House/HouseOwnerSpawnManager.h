#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "legacy/Game/People/HouseSellerData.h"

namespace Hollwick {

class AIHouseSellData;
class HouseOwnerSpawnPoint;

/// Knows the town's house plots. Each morning some owners put up a sign, and tenants come to their doors.
class HouseOwnerSpawnManager : public Engine::Component, public Trekmont::ISaveableComponent {
public:
    static constexpr int WakePriority = -5;
    inline static Engine::Ref<HouseOwnerSpawnManager> Instance;
    /// A tenant stands at his door for the day.
    inline static Engine::StaticEvent<> OnTenantSpawned;

    std::vector<Engine::Ref<HouseOwnerSpawnPoint>> houseOwnerSpawnPoints;
    std::vector<int> activeHouseSellerHouseIndex;  // numbers of the houses on offer today

    void RegisterHouseSeller(HouseOwnerSpawnPoint& plot);
    void RemoveHouseSeller(const HouseOwnerSpawnPoint& plot);
    /// None for an unknown number.
    HouseOwnerSpawnPoint* GetHouseOwnerSpawnPoint(int houseNo) const;
    /// Chooses the owners who offer their houses today. In the first days some of the houses are always small.
    void ActiveRandomHouseSellers();

    void OnWake() override { Instance = this; }
    void OnEnable() override;
    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;

private:
    void SpawnOwners();
    void GameLoaded();
    void ShopClosed();
    void ActiveTenantPeoples() const;
    void Activate(AIHouseSellData& house);
    bool IsActive(int houseNo) const;

    std::vector<HouseSellerData> loaded;
};

}  // namespace Hollwick
