/*
 * Fills one row of the item list with the picture, texts, percentage and price of an item. It
 * keeps nothing of the item, so the same row can be filled again with another.
 */
#include "legacy/Game/Computer/ItemPercentSlot.h"

#include "engine/text/NumberFormat.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "legacy/Game/Managers/GameSettings.h"

namespace Hollwick {

void ItemPercentSlot::Show(const ItemInfoClass& item) const {
    item.itemSprite.ShowIn(*icon);
    itemName->SetText(item.itemName);
    itemDescription->SetText(item.itemDescription);
    itemPercent->SetText(Engine::FormatPercent(item.itemPercent, "0.0"));
    itemPricesText->SetText(Engine::FormatDollars(item.itemPrices));
}

}  // namespace Hollwick
