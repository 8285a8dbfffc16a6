/*
 * Declares an action that heals by a property of the item and is needed only while health is
 * missing.
 */
#pragma once

#include "framework/UISystem/Gameplay/Items/ItemActionUI.h"

namespace Trekmont::UISystem {

/// Tends to wounds with it.
class HealActionUI : public ItemActionUI {
public:
    // Its value is the health restored.
    int m_HealthRestoreProperty = 0;

    bool IsViableForItem(const ItemSlotUI& slot) const override;
    bool IsNeeded(const ItemSlotUI& slot) const override;

protected:
    void PerformAction(ItemSlotUI& slot) override;
};

}  // namespace Trekmont::UISystem
