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

/// Brands are unlocked in order, each from a certain level. A brand unlocks all its products.
class BrandsShopUI : public Computer::UI::ComputerWindowTab {
public:
    Engine::Ref<Engine::LongList> list;
    Engine::Ref<Engine::Label> unlockedBrandsCountText;
    // The chosen brand:
    Engine::Ref<Engine::Image> brandIcon;
    Engine::Ref<Engine::Label> brandName;
    Engine::Ref<Engine::LongList> products;
    Engine::Ref<Engine::Label> formerBrandText;  // names the brand to unlock first, unless the level is too low
    Engine::Ref<Engine::Button> brandUnlockButton, gemDealButtton, adFreeDealButtton;

    void ListBrands(bool start);
    void SelectedBrandItem(int brand);
    void PurchaseBrandButtonClick();
    void GemBrandButtonClick();
    void RewardedShow();

    void OpenUI() override;
    void OnWake() override;
    void OnEnable() override;

private:
    using Brand = Data::Brands::BrandsData;
    using State = BrandsShopContentTemplate::State;
    static const Brand& BrandAt(int brand);
    /// The brand that has to be unlocked before this one. None for the first.
    static const Brand* FormerBrand(int brand) { return brand == 0 ? nullptr : &BrandAt(brand - 1); }
    static bool IsUnlocked(const Brand& brand);
    static bool IsOldEnough(int brand);
    static State StateOf(int brand);
    void UpdateTemplateUI(Engine::SceneObject& row, int entry);
    void ShowDeals() const;
    /// Sells it for a video.
    void DealPurchase(int brand);
    void EndDeal(int brand, bool isSold);
    /// Sold or not, the day's free offer moves on to the next brand.
    void RemoveBrandProduct(int brand);
    void Unlock(int brand);

    static constexpr int None = -1;
    int currentContentItem = None;      // the chosen brand
    std::vector<int> order;             // order of the rows
    std::vector<int> currentTemplates;  // brands that the player hasn't tried to buy; the second one can be free
};

}  // namespace Velmora::Game::PC
