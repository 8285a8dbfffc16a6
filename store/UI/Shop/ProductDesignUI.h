#pragma once

#include <functional>

#include "store/UI/Computer/ComputerWindowTab.h"

namespace Engine {
class Button;
class Label;
class LongList;
}  // namespace Engine
namespace Velmora::Data::Products {
struct ProductData;
}
namespace Velmora::Game::ProductPaint {
class ProductDesignSlotData;
}

namespace Velmora::Game::PC {

class ItemShopParentUI;

/// The player's own products: slots are unlocked one by one, a design is painted for each, and the products can be
/// ordered like all others.
class ProductDesignUI : public Computer::UI::ComputerWindowTab {
public:
    Engine::Ref<Engine::LongList> list;
    Engine::Ref<Engine::Label> nameText;  // the name of the chosen slot, or of its design
    Engine::Ref<Engine::Button> addToCartButton, unlockButton, customizeButton, adFreeButton;

    void Selected(int slotIndex);
    void UpdateUI();
    /// Unlocks the chosen slot for free.
    void UnlockSlotButtonClick() { Unlock(selected); }

    void OpenUI() override;
    void OnWake() override;
    void OnEnable() override;
    void OnFrame() override;

private:
    using Slot = ProductPaint::ProductDesignSlotData;
    static Slot& SlotAt(int slotIndex);
    /// None if nothing has been painted there.
    static const Data::Products::ProductData* ProductOf(const Slot& slot);

    void Fill(Engine::SceneObject& row, int entry);
    void ShowDeals();
    void Unlock(int slotIndex);
    void UnlockButtonClick();
    void RewardedShow();
    void CustomizeButtonClick();
    void ComeFromPaintScene();
    void SelectedItemAddToCart();

    Engine::Ref<ItemShopParentUI> itemShop;
    std::function<void()> comeBack;  // from the studio
    int selected = 0;
    int currentTemplate = 0;  // the slot that a video unlocks: the one with the lowest level
    bool isStale = false;
};

}  // namespace Velmora::Game::PC
