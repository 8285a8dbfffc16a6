/*
 * Writes one item's data into a panel of labels. UpdateItemInspector asks the slot for its item
 * and switches the panel accordingly; only with an item does it go on to UpdateItemInfo, which
 * overwrites the texts of the item before. UpdateItemInfo called on its own leaves the panel shown
 * or hidden as it was.
 */
#include "framework/UISystem/Gameplay/Items/ItemInspectorUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "framework/Building/Placeables/Campfire.h"
#include "framework/Inventory/ItemInfo.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/Inventory/Items/ItemProperty.h"
#include "framework/UISystem/Gameplay/Items/ItemIcon.h"
#include "framework/UISystem/Gameplay/Items/ItemSlotUI.h"

namespace Trekmont::UISystem {

void ItemInspectorUI::UpdateItemInspector(ItemSlotUI* slot) {
    const auto item = slot ? slot->ShownItem() : nullptr;
    m_InspectorPanel->SetActive(item != nullptr);
    if (item) UpdateItemInfo(*item);
}

void ItemInspectorUI::UpdateItemInfo(const InventorySystem::Item& item) {
    const auto& info = item.Info();
    m_NameText->SetText(info.DisplayName());
    m_DescriptionText->SetText(item.DisplayDescription());
    if (m_ItemIcon) ShowIcon(*m_ItemIcon, item);
    if (m_PriceText) m_PriceText->SetText(Engine::FormatDollars(item.SellPrice()));
    if (m_StackObject) {
        m_StackObject->SetActive(item.CurrentStackSize() > 1);
        m_StackText->SetText("x" + std::to_string(item.CurrentStackSize()));
    }
    // Weighs the whole stack, not one piece: 3 pieces of 0.5 give 1.5.
    const float weight = info.m_Weight * static_cast<float>(item.CurrentStackSize());
    m_WeightText->SetText(Engine::FormatNumber(weight, "0.##") + " " + Engine::Wording("General1", "KG"));
    for (const auto& effect : m_Effects) {
        const auto* property = item.GetProperty(effect.property);
        // The row is the label's parent. It is switched both ways, as the same rows serve the next
        // item, which may have the property that this one lacks.
        effect.text->Owner().Parent()->SetActive(property != nullptr);
        if (!property) continue;
        effect.text->SetText("+" + (effect.isFuel ? Campfire::BurnTime(property->Float())
                                                  : Engine::Wording(std::to_string(property->Integer()))));
    }
}

}  // namespace Trekmont::UISystem
