/*
 * Turns two saved levels into opened areas of the shop and the warehouse. An upgrade raises a
 * level by one, up to the number of areas, and RefreshUpgradeAreas then opens that many from the
 * front of the list. Opening an open area sets the same state again, so the refresh can be
 * repeated.
 */
#include "store/Game/Office/OfficeUpgrade.h"

#include <algorithm>

#include "engine/input/KeyCode.h"
#include "engine/scene/SceneObject.h"
#include "store/Managers/GameSettings.h"

namespace Velmora::Game {
namespace {

constexpr float DoorSwing = 90;

void SetOpen(const Areas& area, bool open) {
    if (area.area) area.area->SetActive(!open);
    if (area.doorRight) area.doorRight->SetLocalEuler({0, open ? -DoorSwing : 0, 0});
    if (area.doorLeft) area.doorLeft->SetLocalEuler({0, open ? DoorSwing : 0, 0});
    if (area.logo) area.logo->SetActive(open);
}

// With three areas, 5 becomes 3 and -1 becomes 0, so a level from a save can't run past the list.
int ClampLevel(const std::vector<Areas>& areas, int level) {
    return std::clamp(level, 0, static_cast<int>(areas.size()));
}

void OpenFirst(const std::vector<Areas>& areas, int count) {
    for (int i = 0; i < ClampLevel(areas, count); ++i) SetOpen(areas[static_cast<std::size_t>(i)], true);
}

}  // namespace

void OfficeUpgrade::ShopAreaLevelUpgraded() {
    if (shopAreaLevel >= static_cast<int>(shopAreas.size())) return;
    ++shopAreaLevel;
    RefreshUpgradeAreas();
}

void OfficeUpgrade::WarehouseAreaLevelUpgraded() {
    if (warehouseAreaLevel >= static_cast<int>(warehouseAreas.size())) return;
    ++warehouseAreaLevel;
    RefreshUpgradeAreas();
}

void OfficeUpgrade::RefreshUpgradeAreas() {
    OpenFirst(shopAreas, shopAreaLevel);
    OpenFirst(warehouseAreas, warehouseAreaLevel);
}

void OfficeUpgrade::AdminDownArea() {
    // Going from 3 to 2 closes every shop area and reopens the first two, because the refresh
    // alone wouldn't close the third.
    for (const auto& area : shopAreas) SetOpen(area, false);
    RefreshUpgradeAreas();
}

void OfficeUpgrade::OnFrame() {
    using Engine::KeyCode, Settings::GameSettings;
    if (GameSettings::DeveloperPressed(KeyCode::K)) {
        ShopAreaLevelUpgraded();
    } else if (GameSettings::DeveloperPressed(KeyCode::L) && shopAreaLevel > 0) {
        --shopAreaLevel;
        AdminDownArea();
    }
}

Engine::ValueList OfficeUpgrade::SaveMembers() { return {warehouseAreaLevel, shopAreaLevel}; }

void OfficeUpgrade::LoadMembers(const Engine::ValueList& members) {
    // The warehouse level comes first, as in SaveMembers.
    warehouseAreaLevel = ClampLevel(warehouseAreas, members.at(0).As<int>());
    shopAreaLevel = ClampLevel(shopAreas, members.at(1).As<int>());
    RefreshUpgradeAreas();
}

}  // namespace Velmora::Game
