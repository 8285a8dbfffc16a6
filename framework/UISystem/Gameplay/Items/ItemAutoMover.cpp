/*
 * Picks a destination for the item in a slot from where it lies now and what its tag is. An open
 * station comes first: for an item from elsewhere it is the sole candidate. Otherwise an ordered
 * list of container flags is handed to the player's inventory one by one until a move succeeds.
 */
#include "framework/UISystem/Gameplay/Items/ItemAutoMover.h"

#include <algorithm>

#include "framework/Inventory/Containers/ItemContainer.h"
#include "framework/Inventory/GiveOrDrop.h"
#include "framework/Inventory/IExternalContainer.h"
#include "framework/Inventory/IInventory.h"
#include "framework/Inventory/IInventoryInspectManager.h"
#include "framework/Inventory/ItemInfo.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/UISystem/Gameplay/Items/ItemSlotUI.h"
#include "framework/UISystem/MessageDisplayerUI.h"

namespace Trekmont::UISystem {

using InventorySystem::ItemContainerFlags;

bool ItemAutoMover::IsWieldable(const InventorySystem::Item& item) const {
    return std::ranges::count(m_WieldableTags, item.Info().m_Tag) > 0;
}

bool ItemAutoMover::IsClothing(const InventorySystem::Item& item) const {
    return std::ranges::count(m_ClothingTags, item.Info().m_Tag) > 0;
}

void ItemAutoMover::TryAutoMove(ItemSlotUI& slot) const {
    using enum ItemContainerFlags;
    const auto item = slot.ShownItem();
    if (!item || !slot.CanBeTakenFrom()) return;
    const auto& from = *slot.Container();
    const auto* bags = GetModule<IInventoryInspectManager>();
    const auto* station = bags ? bags->ExternalContainer() : nullptr;
    // The attachment places are External as well, so a part in one of them skips the station and
    // goes for Storage first.
    if (station && from.Flag() != External) {
        auto& place = *station->ItemContainer();
        const bool belongsHere = place.AllowsItem(*item, true);
        if (belongsHere && place.AddOrSwap(from, *slot.Slot())) return;
        return MessageDisplayerUI::PushMessageByStringMessage(
            {"VelmoraGeneralTable", belongsHere ? "StorageFull" : "DoesNotGoHere"}, false);
    }
    const auto hands = IsWieldable(*item) ? Holster : Nothing;
    std::vector<ItemContainerFlags> tries{Nothing};
    if (from.Flag() == External) tries = {Storage, hands, Nothing};
    else if (from.Flag() == Storage && IsClothing(*item)) tries = {Equipment, Holster, Nothing};
    else if (from.Flag() == Storage) tries = {hands, Nothing};
    else if (from.Flag() == Equipment || from.Flag() == Holster) tries = {Storage, External, Nothing};
    const auto move = [&](auto flags) { return PlayerInventory()->AddOrSwap(from, *slot.Slot(), flags); };
    // A front of Nothing means there was no particular place to go, as for a plain item from
    // Storage with {Nothing, Nothing}; its failure is passed over in silence.
    const bool belongsElsewhere = tries.front() != Nothing;
    // none_of stops at the first move that succeeds, so the item is moved once at most.
    if (std::ranges::none_of(tries, move) && belongsElsewhere) TellPackIsFull();
}

}  // namespace Trekmont::UISystem
