/*
 * Lists the brands, shows the chosen one with its products, and unlocks it for dollars, gems or a
 * watched video. StateOf works out a brand's state from the player's profile each time it is
 * needed, so no copy can become outdated. The three ways to pay meet in EndDeal, which unlocks a
 * sold brand and updates the deals. Brands are passed around as indexes into Brands(): `order`
 * maps list rows to them, and `currentTemplates` is the queue for the free offer.
 */
#include "store/UI/Shop/BrandsShopUI.h"

#include <algorithm>
#include <numeric>

#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/text/Wording.h"
#include "engine/ui/Label.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Widgets.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "store/Managers/ContainerManager.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/ScriptableObjects/Brands/BaseBrandsScriptableObjects.h"
#include "store/ScriptableObjects/Products/BaseProductsScriptableObjects.h"
#include "store/UI/RewardedOffer.h"
#include "store/Utility/ProductsLocalizationUtility.h"

namespace Velmora::Game::PC {

using Data::Products::ProductData;
using Engine::Wording;
using Trekmont::UISystem::MessageDisplayerUI;

namespace {

const auto& Brands() { return ContainerManager::Instance->baseBrandsScriptableObjects->allBrandsDataList; }

// Matches by brand name and returns pointers into the catalogue, so they are valid only as long as
// its entries are. A brand without products gives an empty list.
std::vector<const ProductData*> ProductsOf(const std::string& brand) {
    std::vector<const ProductData*> found;
    for (const auto& entry : ContainerManager::Instance->baseProductsScriptableObjects->allProductsDataList) {
        if (entry->productData.productsBrandsData.name == brand) found.push_back(&entry->productData);
    }
    return found;
}

}  // namespace

const BrandsShopUI::Brand& BrandsShopUI::BrandAt(int brand) {
    return Brands()[static_cast<std::size_t>(brand)]->brandsData;
}

bool BrandsShopUI::IsUnlocked(const Brand& brand) {
    return PlayerDatabase::Instance()->brandsSaveHolder.IsBrandUnlocked(brand.name);
}

bool BrandsShopUI::IsOldEnough(int brand) { return PlayerDatabase::Instance()->level >= BrandAt(brand).unlockLevel; }

BrandsShopUI::State BrandsShopUI::StateOf(int brand) {
    if (IsUnlocked(BrandAt(brand))) return State::Unlocked;
    const auto* former = FormerBrand(brand);
    // Brands are sold in turn: the one before must be unlocked and the level reached. A brand
    // without a former one needs only the level.
    const bool isNext = !former || IsUnlocked(*former);
    return isNext && IsOldEnough(brand) ? State::ForSale : State::Locked;
}

void BrandsShopUI::OnWake() {
    // The free offer goes to the brand in slot 1 of this queue. Brand 0 is kept here even if it is
    // unlocked, so with 1 and 2 unlocked out of five, the queue is 0, 3, 4 and brand 3 is offered.
    currentTemplates.resize(Brands().size());
    std::iota(currentTemplates.begin(), currentTemplates.end(), 0);
    // In a continued game, brands that are already unlocked would block the free offer.
    std::erase_if(currentTemplates, [](int brand) { return brand > 0 && IsUnlocked(BrandAt(brand)); });
    list->fill = [this](Engine::SceneObject& row, int entry) { UpdateTemplateUI(row, entry); };
    brandUnlockButton->OnClick.Add(this, &BrandsShopUI::PurchaseBrandButtonClick);
    gemDealButtton->OnClick.Add(this, &BrandsShopUI::GemBrandButtonClick);
    adFreeDealButtton->OnClick.Add(this, &BrandsShopUI::RewardedShow);
}

void BrandsShopUI::OnEnable() {
    // A new level can turn a locked brand into one for sale, which affects both its row and the
    // deals.
    WhileEnabled(PlayerDatabase::Instance()->OnLevelUp, [this] {
        list->Refresh();
        ShowDeals();
    });
}

void BrandsShopUI::OpenUI() {
    ComputerWindowTab::OpenUI();
    ListBrands(true);
    // Picks the first brand for sale in list order, or the top row if there is none. The catalogue
    // must hold at least one brand.
    const auto forSale = std::ranges::find(order, State::ForSale, StateOf);
    SelectedBrandItem(forSale == order.end() ? order.front() : *forSale);
}

/// Unlocked brands come last, but a row doesn't jump away while the player looks at it.
void BrandsShopUI::ListBrands(bool start) {
    // Only opening the window sorts the rows. The partition is stable, so with 0 and 1 unlocked
    // out of four, the order becomes 2, 3, 0, 1.
    if (start) {
        order.resize(Brands().size());
        std::iota(order.begin(), order.end(), 0);
        std::ranges::stable_partition(order, [](int brand) { return !IsUnlocked(BrandAt(brand)); });
    }
    const auto unlockedBrandsCount = PlayerDatabase::Instance()->brandsSaveHolder.unlockedBrands.size();
    unlockedBrandsCountText->SetText(std::to_string(unlockedBrandsCount) + " <#c5c8d0>/ " +
                                     std::to_string(order.size()));
    list->SetCount(order.size());
}

void BrandsShopUI::UpdateTemplateUI(Engine::SceneObject& row, int entry) {
    const int brand = order[static_cast<std::size_t>(entry)];
    auto& card = *row.Get<BrandsShopContentTemplate>();
    card.Show(BrandAt(brand), StateOf(brand));
    // Show leaves this to the list, because the level matters only until the player has reached
    // it.
    card.levelText->Owner().SetActive(!IsOldEnough(brand));
    card.button->SetSelected(brand == currentContentItem);
    card.button->OnClick.Set(this, [this, brand] { SelectedBrandItem(brand); });
}

void BrandsShopUI::SelectedBrandItem(int brand) {
    // Stored before the refresh, because UpdateTemplateUI compares each row with it to mark the
    // selected one.
    currentContentItem = brand;
    list->Refresh();
    BrandAt(brand).brandIcon.ShowIn(*brandIcon);
    brandName->SetText(BrandAt(brand).name);
    // The function owns its copy of the product list, since rows may be filled long after this
    // method has returned.
    products->fill = [all = ProductsOf(BrandAt(brand).name)](Engine::SceneObject& row, int entry) {
        const auto& product = *all[static_cast<std::size_t>(entry)];
        product.marketIcon.ShowIn(*row.GetInChildren<Engine::Image>());
        row.GetInChildren<Engine::Label>()->SetText(Utility::ProductsLocalizationUtility::GetDressName(product));
    };
    products->SetCount(ProductsOf(BrandAt(brand).name).size());
    products->Reveal(0);
    ShowDeals();
}

void BrandsShopUI::ShowDeals() const {
    const int brand = currentContentItem;
    // None is ruled out first, because BrandAt needs a real index.
    const bool isLocked = brand != None && !IsUnlocked(BrandAt(brand));
    const bool isForSale = isLocked && StateOf(brand) == State::ForSale;
    // Neither level nor turn is asked for here, so the video can unlock a brand whose purchase
    // button is still disabled. The offer ends for good once brandRewerdedWatched is set.
    const bool isFree = isLocked && !PlayerDatabase::Instance()->brandRewerdedWatched && currentTemplates.size() > 1 &&
                        currentTemplates[1] == brand;
    brandUnlockButton->Owner().SetActive(isLocked);
    brandUnlockButton->SetInteractable(isForSale);
    gemDealButtton->Owner().SetActive(isForSale);
    // A locked brand that isn't for sale although the level is reached must be waiting for its
    // former brand. That is why FormerBrand can't be null when its name is read below.
    const bool isOutOfTurn = isLocked && !isForSale && IsOldEnough(brand);
    formerBrandText->Owner().SetActive(isOutOfTurn);
    if (isOutOfTurn) formerBrandText->SetText(Wording("Computer", "Unlock first", {FormerBrand(brand)->name}));
    adFreeDealButtton->Owner().SetActive(isFree);
    gemDealButtton->Owner().Parent()->SetActive(isForSale || isOutOfTurn || isFree);  // or the products use its space
    if (!isLocked) return;
    const auto price = " " + Engine::FormatDollars(BrandAt(brand).unlockPrice);
    brandUnlockButton->SetText(Wording("Computer", "Unlock") + price);
    gemDealButtton->SetText(std::to_string(BrandAt(brand).gemPrices));
}

// --- buying -------------------------------------------------------------------------------------------------------

void BrandsShopUI::PurchaseBrandButtonClick() {
    if (currentContentItem == None) return;
    EndDeal(currentContentItem, PlayerDatabase::Instance()->TryBuy(BrandAt(currentContentItem).unlockPrice, true));
}

void BrandsShopUI::GemBrandButtonClick() {
    if (currentContentItem == None) return;
    auto& profile = *PlayerDatabase::Instance();
    const int price = BrandAt(currentContentItem).gemPrices;
    const bool isSold = profile.gem > price;
    if (isSold) profile.UpdatePocketGemCount(-price, true);
    else MessageDisplayerUI::PushMessageByStringMessage({"General3", "MoreGems", {std::to_string(price)}}, true);
    EndDeal(currentContentItem, isSold);
}

void BrandsShopUI::RewardedShow() {
    // Remembered now, because the player may have selected another brand by the time the reward is
    // given.
    const int brand = currentContentItem;
    // A click on the video's ad hides the purchase button until ShowDeals next decides whether it
    // is visible.
    Velmora::UI::RewardedOffer::Start(*this, {.reward = BrandAt(brand).name,
                                              .give = [this, brand] { DealPurchase(brand); },
                                              .whenClicked = [this] { brandUnlockButton->Owner().SetActive(false); }});
}

void BrandsShopUI::DealPurchase(int brand) {
    // Set before EndDeal, so that the ShowDeals call in there no longer offers a video for the
    // next brand in the queue.
    PlayerDatabase::Instance()->brandRewerdedWatched = true;
    EndDeal(brand, true);
}

void BrandsShopUI::EndDeal(int brand, bool isSold) {
    // Has to come first, because the next step redraws the deals from the brand's new state.
    if (isSold) Unlock(brand);
    RemoveBrandProduct(brand);
}

void BrandsShopUI::RemoveBrandProduct(int brand) {
    // The brands behind it move up: without 3, the queue 0, 3, 4 has 4 in slot 1. ShowDeals reads
    // that slot, so it is called afterwards.
    std::erase(currentTemplates, brand);
    ShowDeals();
}

void BrandsShopUI::Unlock(int brand) {
    auto& profile = *PlayerDatabase::Instance();
    // Recorded before ListBrands runs, which counts the unlocked brands for its text.
    profile.brandsSaveHolder.BrandUnlocked(BrandAt(brand).name);
    for (const auto* product : ProductsOf(BrandAt(brand).name)) {
        // Products without a saved record are skipped.
        if (auto* record = profile.productsSaveDataHolder.GetProductBySpecialId(product->specialId)) {
            record->isUnlocked = true;
        }
    }
    // Updates the count and the list but keeps the order, so the brand just unlocked stays where
    // the player clicked it.
    ListBrands(false);
}

}  // namespace Velmora::Game::PC
