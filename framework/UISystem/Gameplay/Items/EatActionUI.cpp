/*
 * Restores hunger, thirst or both from the shown item and uses up one piece. Having either
 * property makes the item viable; to be needed, it must also serve a vital that isn't sated. A
 * missing manager or property is passed over, so an item may serve just one of the two.
 */
#include "framework/UISystem/Gameplay/Items/EatActionUI.h"

#include "framework/Inventory/Containers/ItemSlot.h"
#include "framework/Inventory/ItemInfo.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/Inventory/Items/ItemProperty.h"
#include "framework/UISystem/Gameplay/Items/ItemSlotUI.h"
#include "framework/Vitals/IVitalManagers.h"

namespace Trekmont::UISystem {

namespace {

bool Helps(const IVitalManager* need, const InventorySystem::ItemProperty* by) {
    return need && by && !need->IsSated();
}

void Fill(IVitalManager* need, const InventorySystem::ItemProperty* by) {
    // A value of 40 and a property of 25 ask for 65.
    if (need && by) need->SetValue(need->Value() + by->Float());
}

}  // namespace

bool EatActionUI::IsViableForItem(const ItemSlotUI& slot) const {
    const auto item = slot.ShownItem();
    return item->HasProperty(m_HungerRestoreProperty) || item->HasProperty(m_ThirstRestoreProperty);
}

bool EatActionUI::IsNeeded(const ItemSlotUI& slot) const {
    const auto item = slot.ShownItem();
    // What feeds and quenches is still needed by someone who is full but thirsty.
    return Helps(GetModule<IHungerManager>(), item->GetProperty(m_HungerRestoreProperty)) ||
           Helps(GetModule<IThirstManager>(), item->GetProperty(m_ThirstRestoreProperty));
}

void EatActionUI::PerformAction(ItemSlotUI& slot) {
    const auto item = slot.ShownItem();
    // An item with both properties plays the eating sound.
    const auto* food = item->GetProperty(m_HungerRestoreProperty);
    (food ? m_EatSound : m_DrinkSound).Play2D();
    Fill(GetModule<IHungerManager>(), food);
    Fill(GetModule<IThirstManager>(), item->GetProperty(m_ThirstRestoreProperty));
    slot.Slot()->RemoveFromStack(1);
}

}  // namespace Trekmont::UISystem
