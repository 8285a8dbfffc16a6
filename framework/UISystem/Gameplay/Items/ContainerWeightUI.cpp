/*
 * Adds up the weight of one of the player's containers and shows it as text and as a bar. It is
 * worked out anew on attachment, on inventory changes and, if there is an inspect manager, when an
 * inspection starts.
 */
#include "framework/UISystem/Gameplay/Items/ContainerWeightUI.h"

#include "engine/text/NumberFormat.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "framework/Inventory/Containers/ItemContainer.h"
#include "framework/Inventory/IInventory.h"
#include "framework/Inventory/IInventoryInspectManager.h"
#include "framework/Inventory/ItemInfo.h"
#include "framework/Inventory/Items/Item.h"

namespace Trekmont::UISystem {

void ContainerWeightUI::OnAttachment() {
    PlayerInventory()->onInventoryChanged.Add(this, &ContainerWeightUI::OnContainerChanged);
    if (auto* bags = GetModule<IInventoryInspectManager>()) {
        bags->onInspectStarted.Add(this, &ContainerWeightUI::OnContainerChanged);
    }
    OnContainerChanged();
}

void ContainerWeightUI::OnContainerChanged() {
    const auto container = PlayerInventory()->GetContainerWithName(m_ContainerName);
    if (!container) return;
    float weight = 0;
    for (const auto& slot : container->Slots()) {
        const auto& item = slot->Item();
        // Three pieces of 0.5 add 1.5.
        if (item) weight += item->Info().m_Weight * static_cast<float>(item->CurrentStackSize());
    }
    // With m_Decimals at 2 the pattern is "0.##". It mustn't be negative, as the cast would turn
    // that into a huge length.
    m_WeightText->SetText(Engine::FormatNumber(weight, "0." + std::string(static_cast<std::size_t>(m_Decimals), '#')) +
                          " / " + std::to_string(container->MaxWeight()) + " " + Engine::Wording("General1", "KG"));
    // An overloaded container shows a full bar, while the text still gives the real weight.
    m_WeightBar->fillAmount = Engine::Clamp01(weight / static_cast<float>(container->MaxWeight()));
}

}  // namespace Trekmont::UISystem
