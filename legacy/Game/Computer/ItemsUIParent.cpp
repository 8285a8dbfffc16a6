/*
 * Lists the items from GameSettings. Each opening collects and sorts them afresh, then sets the
 * count of the list, whose rows are filled through the callback set in OnWake.
 */
#include "legacy/Game/Computer/ItemsUIParent.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/ui/LongList.h"
#include "legacy/Game/Computer/ItemPercentSlot.h"
#include "legacy/Game/Managers/GameSettings.h"

namespace Hollwick {

void ItemsUIParent::OnWake() {
    list->fill = [this](Engine::SceneObject& row, int entry) {
        row.Get<ItemPercentSlot>()->Show(*items.at(static_cast<std::size_t>(entry)));
    };
}

void ItemsUIParent::OpenUI() {
    ComputerWindowTab::OpenUI();
    SpawnSlotItems();
}

void ItemsUIParent::SpawnSlotItems() {
    items.clear();
    // Only pointers are kept, so itemSlotDatas must not be rebuilt while the list is in use.
    for (const auto& item : GameSettings::Instance->itemSlotDatas) items.push_back(&item);
    // Stable, so items with the same percentage stay in the order of the settings.
    std::ranges::stable_sort(items, {}, &ItemInfoClass::itemPercent);
    list->SetCount(items.size());
}

}  // namespace Hollwick
