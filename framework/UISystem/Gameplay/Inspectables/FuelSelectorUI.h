#pragma once

#include <vector>

#include "engine/core/Event.h"
#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine
namespace Trekmont {
class IInventory;
}

namespace Trekmont::UISystem {

/// Chooses among the fuels that the player carries.
class FuelSelectorUI : public PlayerUIBehaviour {
public:
    struct FuelItem {
        int Id = 0;
        int Count = 0;     // that the player carries
        int Duration = 0;  // seconds that one burns
    };

    int m_FuelProperty = 0;
    Engine::Ref<Engine::Button> m_NextBtn;
    Engine::Ref<Engine::Button> m_PreviousBtn;
    Engine::Ref<Engine::Image> m_IconImg;
    Engine::Ref<Engine::Label> m_CountText;
    Engine::Event<> onSelected;  // also raised when there is nothing to choose

    /// None when he has nothing that burns.
    const FuelItem* SelectedFuel() const;
    bool TryGetFuelItem(int itemId, FuelItem& fuelItem) const;
    /// Follows what he carries, until it is detached.
    void AttachToInventory(IInventory& inventory);
    void DetachFromInventory();

    void OnAttachment() override;

private:
    void OnInventoryChanged();
    void RefreshFuelList();
    void SelectNextFuel(int step);
    void SelectFuelAtIndex(int index);

    Engine::Ref<IInventory> m_Inventory;
    std::vector<FuelItem> m_FuelItems;
    int m_SelectedFuelIdx = 0;
};

}  // namespace Trekmont::UISystem
