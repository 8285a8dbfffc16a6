#pragma once

#include <vector>

#include "engine/core/Event.h"
#include "engine/text/Wording.h"
#include "legacy/Game/House/HouseFurnitureHolder.h"
#include "legacy/Game/UI/TownPage.h"

namespace Engine {
class Button;
class Image;
class Label;
class LongList;
}  // namespace Engine

namespace Hollwick {

/// Sells furniture for houses.
class FurnitureStoreUI : public TownPage {
public:
    inline static Engine::Ref<FurnitureStoreUI> Instance;
    /// With the id of what was bought.
    inline static Engine::StaticEvent<int> FurnutireItemPurchased;

    Engine::Ref<Engine::LongList> list;
    std::vector<Engine::Ref<Engine::Button>> listItemButtons;  // the kinds, in their order; the first one is all
    Engine::Wording whereItStands;                             // what was bought
    // What is said about the last purchase.
    Engine::Ref<Engine::SceneObject> purchasedInfoUI;  // also when he couldn't pay
    Engine::Ref<Engine::SceneObject> roomForNotice;    // below the goods, so that it hides none of them
    Engine::Ref<Engine::Image> purchasedInfoImage;
    Engine::Ref<Engine::Label> noticeTitle, noticeText;

    void ClosePurhasedInfoUI();
    /// First the notice, then the store.
    void GoBack() override;

    void OnWake() override;

protected:
    void OnOpened() override;
    void SpawnSlotPrefabs();
    /// Whether it is sold here, and of what kind it is; 0 for what isn't.
    virtual std::size_t KindOf(const HouseFurniture& furniture) const;
    virtual const char* BuyEvent() const { return "FurnitureStoreBuy"; }

private:
    void ListFurnitureItemButtonClick(std::size_t kind);
    void LoadFurnitureItems(std::size_t kind);
    void Fill(Engine::SceneObject& row, const HouseFurniture& furniture);
    void ShowNotice(bool value);
    void BuyFurniture(const HouseFurniture& furniture);

    using Goods = std::vector<const HouseFurniture*>;
    Goods allFurnitureItemList;    // what is sold here, as the catalogue has it
    Goods furnituresOrderByPrice;  // the same, from the cheapest on
    Goods shown;
};

}  // namespace Hollwick
