#pragma once

#include "framework/UISystem/Gameplay/Items/ItemActionUI.h"

namespace Trekmont::UISystem {

/// Takes it apart. The more it is worn, the less comes back, but for the rounds that were in it. Of what is worn out
/// nothing would.
class DismantleActionUI : public ItemActionUI {
public:
    float m_DurationPerBlueprintItem = 2;
    int m_DurabilityProperty = 0;

    bool IsViableForItem(const ItemSlotUI& slot) const override;

protected:
    void PerformAction(ItemSlotUI& slot) override;
    float GetDuration(const ItemSlotUI& slot) const override;

private:
    /// Of what it was made of.
    float ShareLeft(const InventorySystem::Item& item) const;
};

}  // namespace Trekmont::UISystem
