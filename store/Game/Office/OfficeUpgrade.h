#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "store/Game/Office/Areas.h"

namespace Velmora::Game {

/// How far the shop floor and the storage room have grown: the first so many areas of each row are open.
class OfficeUpgrade : public Engine::Component, public Trekmont::ISaveableComponent {
public:
    int shopAreaLevel = 0;
    int warehouseAreaLevel = 0;
    std::vector<Areas> shopAreas, warehouseAreas;  // in the order in which they open
    FloorArea firstShop, firstWarehouse;           // open from the first day

    /// There is a storage room, from the first day or since one was bought.
    bool HasWarehouse() const { return warehouseAreaLevel > 0 || firstWarehouse.from != firstWarehouse.to; }

    void ShopAreaLevelUpgraded();
    void WarehouseAreaLevelUpgraded();
    /// Opens what the levels say; it never closes anything.
    void RefreshUpgradeAreas();
    /// Closes the shop's areas, then opens what is left.
    void AdminDownArea();

    void OnFrame() override;
    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;
};

}  // namespace Velmora::Game
