#pragma once

#include "framework/UISystem/Gameplay/Items/ItemActionUI.h"

namespace Trekmont::UISystem {

/// Takes an item apart. The more it is worn, the less comes back, apart from the rounds that were in it. Nothing would
/// come back from one that is worn out.
class DismantleActionUI : public ItemActionUI {
public:
    float m_DurationPerBlueprintItem = 2;
    int m_DurabilityProperty = 0;

    bool IsViableForItem(const ItemSlotUI& slot) const override;

protected:
    void PerformAction(ItemSlotUI& slot) override;
    float GetDuration(const ItemSlotUI& slot) const override;

private:
    /// Of the materials that it was made of.
    float ShareLeft(const InventorySystem::Item& item) const;
};

}  // namespace Trekmont::UISystem
