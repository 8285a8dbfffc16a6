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
    std::vector<Engine::Ref<Engine::Button>> listItemButtons;  // by kind, in order; the first one shows all
    Engine::Wording whereItStands;                             // names the goods and where to find them
    // The notice about the last purchase.
    Engine::Ref<Engine::SceneObject> purchasedInfoUI;  // also shown if the player couldn't pay
    Engine::Ref<Engine::SceneObject> roomForNotice;    // below the goods, so that the notice hides none of them
    Engine::Ref<Engine::Image> purchasedInfoImage;
    Engine::Ref<Engine::Label> noticeTitle, noticeText;

    void ClosePurhasedInfoUI();
    /// Closes first the notice, then the store.
    void GoBack() override;

    void OnWake() override;

protected:
    void OnOpened() override;
    void SpawnSlotPrefabs();
    /// The kind of furniture, or 0 if it isn't sold here.
    virtual std::size_t KindOf(const HouseFurniture& furniture) const;
    virtual const char* BuyEvent() const { return "FurnitureStoreBuy"; }

private:
    void ListFurnitureItemButtonClick(std::size_t kind);
    void LoadFurnitureItems(std::size_t kind);
    void Fill(Engine::SceneObject& row, const HouseFurniture& furniture);
    void ShowNotice(bool value);
    void BuyFurniture(const HouseFurniture& furniture);

    using Goods = std::vector<const HouseFurniture*>;
    Goods allFurnitureItemList;    // everything sold here, in the catalogue's order
    Goods furnituresOrderByPrice;  // the same, cheapest first
    Goods shown;
};

}  // namespace Hollwick
