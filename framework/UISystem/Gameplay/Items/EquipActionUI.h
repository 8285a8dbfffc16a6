#pragma once

#include <string>
#include <vector>

#include "framework/UISystem/Gameplay/Items/ItemActionUI.h"

namespace Trekmont::UISystem {

/// Hangs it on the belt.
class EquipActionUI : public ItemActionUI {
public:
    std::vector<std::string> m_ValidTags;

    bool IsViableForItem(const ItemSlotUI& slot) const override;

protected:
    void PerformAction(ItemSlotUI& slot) override;
};

}  // namespace Trekmont::UISystem
