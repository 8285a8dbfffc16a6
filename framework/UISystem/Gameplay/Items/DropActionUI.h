#pragma once

#include "framework/UISystem/Gameplay/Items/ItemActionUI.h"

namespace Trekmont::UISystem {

/// Lays it on the ground.
class DropActionUI : public ItemActionUI {
public:
    bool IsViableForItem(const ItemSlotUI& slot) const override;

protected:
    void PerformAction(ItemSlotUI& slot) override;
};

}  // namespace Trekmont::UISystem
