/*
 * Decides which setter of an ItemProperty may change its number.
 */
#pragma once

namespace Trekmont::InventorySystem {

enum class ItemPropertyType : int { Boolean, Integer, Float, Item, Attachment };

}  // namespace Trekmont::InventorySystem
