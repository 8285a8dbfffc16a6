#include "framework/UISystem/Gameplay/Items/ContainerWeightUI.h"

#include "engine/text/NumberFormat.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "framework/Inventory/Containers/ItemContainer.h"
#include "framework/UISystem/Gameplay/Items/ItemContainerUI.h"

namespace Trekmont::UISystem {

void ContainerWeightUI::OnInterfaceUpdate() {
    const auto& container = m_Container->Container();
    const float weight = container ? container->Weight() : 0;
    if (!container || weight == shown) return;
    shown = weight;
    m_WeightText->SetText(Engine::FormatNumber(weight, "0.#") + " / " + std::to_string(container->MaxWeight()) + " KG");
    m_WeightBar->fillAmount = Engine::Clamp01(weight / static_cast<float>(container->MaxWeight()));
}

}  // namespace Trekmont::UISystem
