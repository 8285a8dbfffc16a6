#pragma once

#include <string>
#include <vector>

#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Trekmont::InventorySystem {
class Item;
}

namespace Trekmont::UISystem {

class ItemSlotUI;

/// Moves an item where it most likely belongs: from the pack into the open crate, a tool to the belt, and back.
class ItemAutoMover : public PlayerUIBehaviour {
public:
    std::vector<std::string> m_WieldableTags;
    std::vector<std::string> m_ClothingTags;

    void TryAutoMove(ItemSlotUI& slot) const;

private:
    bool IsWieldable(const InventorySystem::Item& item) const;
    bool IsClothing(const InventorySystem::Item& item) const;
};

}  // namespace Trekmont::UISystem
