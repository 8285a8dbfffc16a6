#pragma once

#include "framework/UISystem/Gameplay/Inspectables/IObjectInspector.h"
#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class Button;
class Label;
}  // namespace Engine
namespace Trekmont {
class SellStation;
}

namespace Trekmont::UISystem {

class InventoryPanelsManagerUI;
class ItemContainerUI;
class PanelUI;

/// Sells what the player lays out. What he leaves there goes back to him.
class SellStationUI : public PlayerUIBehaviour, public IObjectInspector {
public:
    Engine::Ref<PanelUI> m_Panel;
    Engine::Ref<ItemContainerUI> m_ItemContainerUI;
    Engine::Ref<Engine::Label> m_TotalSellPriceext;  // its text
    Engine::Ref<Engine::Button> m_SellButton;

    const std::type_info& InspectableType() const override;
    void Inspect(IInteractable& station) override;
    void EndInspection() override;
    void OnAttachment() override;

private:
    void OpenSellStationUI();
    int GetAllItemPrices() const;
    void UpdateTotalPriceText();
    void SellButtonClicked();
    void AddItemsToInventoryBack() const;

    Engine::Ref<InventoryPanelsManagerUI> inventoryPanelsManagerUI;  // above it
    Engine::Ref<SellStation> m_Table;
};

}  // namespace Trekmont::UISystem
