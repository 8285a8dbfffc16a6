#include "legacy/Game/Computer/ItemsUIParent.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "engine/ui/LongList.h"
#include "legacy/Game/Managers/GameSettings.h"

namespace Hollwick {

void ItemPercentSlot::Show(const ItemInfoClass& item) const {
    item.itemSprite.ShowIn(*icon);
    itemName->SetText(item.itemName);
    itemDescription->SetText(item.itemDescription);
    itemPercent->SetText("%" + Engine::FormatNumber(item.itemPercent, "0.0"));
    itemPricesText->SetText("$" + std::to_string(item.itemPrices));
}

void ItemsUIParent::OnWake() {
    list->fill = [this](Engine::SceneObject& row, int entry) {
        row.Get<ItemPercentSlot>()->Show(*items.at(static_cast<std::size_t>(entry)));
    };
}

void ItemsUIParent::OpenUI() {
    ComputerWindowTab::OpenUI();
    items.clear();
    for (const auto& item : GameSettings::Instance->itemSlotDatas) items.push_back(&item);
    std::ranges::stable_sort(items, {}, &ItemInfoClass::itemPercent);
    list->SetCount(items.size());
}

}  // namespace Hollwick
