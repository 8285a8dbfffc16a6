#pragma once

#include <vector>

#include "engine/core/Event.h"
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
    std::vector<Engine::Ref<Engine::Button>> listItemButtons;  // the kinds, in their order
    // What is said about the last purchase.
    Engine::Ref<Engine::SceneObject> notice;
    Engine::Ref<Engine::Image> purchasedInfoImage;
    Engine::Ref<Engine::Label> noticeTitle, noticeText;

    void ClosePurhasedInfoUI();
    /// First the notice, then the store.
    void GoBack() override;

    void OnWake() override;

protected:
    void OnOpened() override;

private:
    void LoadFurnitureItems(ListHouseFurnitureItemTypes type);
    void Fill(Engine::SceneObject& row, const HouseFurniture& furniture);
    void BuyFurniture(const HouseFurniture& furniture);

    std::vector<const HouseFurniture*> shown;
};

}  // namespace Hollwick
