/*
 * Declares an action that restores hunger and thirst by two item properties, with a sound for each
 * way.
 */
#pragma once

#include "framework/UISystem/Gameplay/Items/ItemActionUI.h"

namespace Trekmont::UISystem {

/// Eats or drinks it.
class EatActionUI : public ItemActionUI {
public:
    int m_HungerRestoreProperty = 0;
    int m_ThirstRestoreProperty = 0;
    // The second is for items without the hunger property.
    SoundPlayer m_EatSound, m_DrinkSound;

    bool IsViableForItem(const ItemSlotUI& slot) const override;
    bool IsNeeded(const ItemSlotUI& slot) const override;

protected:
    void PerformAction(ItemSlotUI& slot) override;
};

}  // namespace Trekmont::UISystem
