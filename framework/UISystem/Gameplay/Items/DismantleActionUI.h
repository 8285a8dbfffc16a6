#pragma once

#include <map>

#include "framework/UISystem/Gameplay/Items/ItemActionUI.h"

namespace Trekmont::UISystem {

/// Takes it apart. The more it is worn, the less comes back, but for the rounds that were in it.
class DismantleActionUI : public ItemActionUI {
public:
    float m_DurationPerBlueprintItem = 2;
    int m_DurabilityProperty = 0;
    int m_AmmoProperty = 0;
    std::map<int, int> m_RoundsOf;  // what each weapon is loaded with; both are items

    bool IsViableForItem(const ItemSlotUI& slot) const override;

protected:
    void PerformAction(ItemSlotUI& slot) override;
    float GetDuration(const ItemSlotUI& slot) const override;
};

}  // namespace Trekmont::UISystem
