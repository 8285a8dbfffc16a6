#pragma once

#include <vector>

#include "store/UI/Computer/ComputerWindowTab.h"
#include "store/UI/Shop/BrandsShopContentTemplate.h"

namespace Engine {
class Button;
class Image;
class Label;
class LongList;
}  // namespace Engine

namespace Velmora::Game::PC {

/// Brands unlock one after the other, each from a certain level on. With a brand come all its products.
class BrandsShopUI : public Computer::UI::ComputerWindowTab {
public:
    Engine::Ref<Engine::LongList> list;
    Engine::Ref<Engine::Label> unlockedBrandsCountText;
    // About the chosen one:
    Engine::Ref<Engine::Image> brandIcon;
    Engine::Ref<Engine::Label> brandName;
    Engine::Ref<Engine::LongList> products;
    Engine::Ref<Engine::Label> formerBrandText;  // what still stands before it, where that isn't the level
    Engine::Ref<Engine::Button> brandUnlockButton, gemDealButtton, adFreeDealButtton;

    void ListBrands(bool start);
    void SelectedBrandItem(int brand);
    void PurchaseBrandButtonClick();
    void GemBrandButtonClick();
    void RewardedShow();

    void OpenUI() override;
    void OnWake() override;

private:
    using Brand = Data::Brands::BrandsData;
    using State = BrandsShopContentTemplate::State;
    static const Brand& BrandAt(int brand);
    static bool IsUnlocked(int brand);
    static bool IsOldEnough(int brand);
    static State StateOf(int brand);
    void UpdateTemplateUI(Engine::SceneObject& row, int entry);
    void ShowDeals() const;
    /// For a video.
    void DealPurchase(int brand);
    void EndDeal(int brand, bool isSold);
    /// Whether it was sold or not, the day's free offer moves on to the next brand.
    void RemoveBrandProduct(int brand);
    void Unlock(int brand);

    static constexpr int None = -1;
    int currentContentItem = None;      // the chosen brand
    std::vector<int> order;             // of the rows
    std::vector<int> currentTemplates;  // brands nobody tried to buy yet; the second one can be had for free
};

}  // namespace Velmora::Game::PC
