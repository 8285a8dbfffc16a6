/*
 * Spends one piece of the shown item to restore the health that its property names. PerformAction
 * relies on that property being there, which IsViableForItem checks.
 */
#include "framework/UISystem/Gameplay/Items/HealActionUI.h"

#include "framework/Inventory/Containers/ItemSlot.h"
#include "framework/Inventory/ItemInfo.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/Inventory/Items/ItemProperty.h"
#include "framework/UISystem/Gameplay/Items/ItemSlotUI.h"
#include "framework/Vitals/IHealthManager.h"

namespace Trekmont::UISystem {

bool HealActionUI::IsViableForItem(const ItemSlotUI& slot) const {
    return slot.ShownItem()->HasProperty(m_HealthRestoreProperty);
}
bool HealActionUI::IsNeeded(const ItemSlotUI& /*slot*/) const {
    const auto& health = *Player()->HealthManager();
    // With a maximum of 100, 98 needs healing and 99 doesn't yet.
    return health.MaxHealth() - health.Health() > 1;
}
void HealActionUI::PerformAction(ItemSlotUI& slot) {
    Player()->HealthManager()->RestoreHealth(slot.ShownItem()->GetProperty(m_HealthRestoreProperty)->Float());
    slot.Slot()->RemoveFromStack(1);
}

}  // namespace Trekmont::UISystem
