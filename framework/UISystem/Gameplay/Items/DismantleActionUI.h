#pragma once

#include "framework/UISystem/Gameplay/Items/ItemActionUI.h"

namespace Trekmont::UISystem {

/// Takes it apart. The more it is worn, the less comes back.
class DismantleActionUI : public ItemActionUI {
public:
    float m_DurationPerBlueprintItem = 2;
    int m_DurabilityProperty = 0;

    bool IsViableForItem(const ItemSlotUI& slot) const override;

protected:
    void PerformAction(ItemSlotUI& slot) override;
    float GetDuration(const ItemSlotUI& slot) const override;
};

}  // namespace Trekmont::UISystem
