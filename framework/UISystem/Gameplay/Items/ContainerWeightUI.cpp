#include "framework/UISystem/Gameplay/Items/ContainerWeightUI.h"

#include "engine/text/NumberFormat.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "framework/Inventory/Containers/ItemContainer.h"
#include "framework/Inventory/IInventory.h"
#include "framework/Inventory/IInventoryInspectManager.h"

namespace Trekmont::UISystem {

void ContainerWeightUI::OnAttachment() {
    PlayerInventory()->onInventoryChanged.Add(this, &ContainerWeightUI::OnContainerChanged);
    GetModule<IInventoryInspectManager>()->onInspectStarted.Add(this, &ContainerWeightUI::OnContainerChanged);
}

void ContainerWeightUI::OnContainerChanged() {
    const auto container = PlayerInventory()->GetContainerWithName(m_ContainerName);
    if (!container) return;
    const float weight = container->Weight();
    m_WeightText->SetText(Engine::FormatNumber(weight, "0." + std::string(static_cast<std::size_t>(m_Decimals), '#')) +
                          " / " + std::to_string(container->MaxWeight()) + " " + Engine::Wording("General1", "KG"));
    m_WeightBar->fillAmount = Engine::Clamp01(weight / static_cast<float>(container->MaxWeight()));
}

}  // namespace Trekmont::UISystem
