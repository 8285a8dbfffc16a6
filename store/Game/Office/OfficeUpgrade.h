#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "store/Game/Office/Areas.h"

namespace Velmora::Game {

/// How far the shop floor and the storage room have grown: the levels say how many areas are open.
class OfficeUpgrade : public Engine::Component, public Trekmont::ISaveableComponent {
public:
    int shopAreaLevel = 0;
    int warehouseAreaLevel = 0;
    std::vector<Areas> shopAreas, warehouseAreas;  // in the order of opening
    FloorArea firstShop, firstWarehouse;           // open from the first day

    /// There is a storage room, from the start or bought later.
    bool HasWarehouse() const { return warehouseAreaLevel > 0 || firstWarehouse.from != firstWarehouse.to; }

    void ShopAreaLevelUpgraded();
    void WarehouseAreaLevelUpgraded();
    /// Opens all areas up to the current levels; it never closes any.
    void RefreshUpgradeAreas();
    /// Closes all shop areas, then opens those up to the current level again.
    void AdminDownArea();

    void OnFrame() override;
    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;
};

}  // namespace Velmora::Game
