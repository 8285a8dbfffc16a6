/*
 * Carries out changes to the player's money, gems and experience, and brings the saved profile in
 * line with the catalogue. Purchases, income and exchanged gems go through Change, which updates
 * the balance, the day's book and the reports before it tells listeners. Change never refuses a
 * sum, so TryBuy checks the balance first. The static functions that act on a profile look up the
 * current one through Instance and do nothing if there is none.
 */
#include "store/Managers/PlayerDatabase.h"

#include <algorithm>
#include <cmath>

#include "engine/core/Math.h"
#include "engine/scene/Scenes.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/World/WorldManager.h"
#include "legacy/Game/ScriptableSaver.h"
#include "store/Game/Office/OfficeUpgrade.h"
#include "store/Game/Office/VelmoraReports.h"
#include "store/Managers/ContainerManager.h"
#include "store/Managers/GameSettings.h"
#include "store/ScriptableObjects/Products/BaseProductsScriptableObjects.h"

namespace Velmora::Game {

using Trekmont::WorldManagement::WorldManager;

PlayerDatabase* PlayerDatabase::Instance() {
    const auto* saver = ScriptableSaver::Instance.Get();
    return saver ? saver->playerDatabase.get() : nullptr;
}

// --- money ----------------------------------------------------------------------------------------------------

void PlayerDatabase::Change(double amount, MoneyPurpose purpose, bool playSound) {
    const double before = money.Whole();
    // In whole cents, or small errors of the sum would take a dollar off the balance that players see.
    money.dollars = std::round((money.dollars + amount) * 100) / 100;
    // Customers pay all day long, and a player who has just saved shouldn't be asked again because of that.
    auto* levels = Trekmont::LevelManager::Instance();
    if (levels && purpose != MoneyPurpose::Sales) levels->NotePurchase();
    // The difference of two whole balances, not the amount itself. Paying 0.60 from 10.50 leaves
    // 9.90, so players see 10 become 9 and the book notes -1; paying it from 10.90 leaves 10.30
    // and notes 0. That way the book's sums always add up to the visible change.
    const double shown = money.Whole() - before;
    book.Note(shown, purpose);
    if (purpose == MoneyPurpose::Sales) VelmoraReports::AddTotalSalesPriceCount(Engine::ToInt(shown));
    if (purpose == MoneyPurpose::Supplies) VelmoraReports::AddSupplyExpensesCount(Engine::ToInt(shown));
    // Listeners and the lifetime totals get the amount as a whole number, which can differ by a
    // dollar from what the book noted.
    const int whole = Engine::ToInt(amount);
    // Listeners already see the new balance and book here, but spentMoney, wonMoney and givenMoney
    // are only updated afterwards.
    UpdatedPocketMoneyEvent(playSound, whole);
    (amount < 0 ? spentMoney : wonMoney) += static_cast<float>(whole);
    // Money received as savings or credit also goes into givenMoney, so that EarnedMoney can
    // subtract it. Paying such money back leaves givenMoney as it is.
    const bool isEarned = purpose != MoneyPurpose::Savings && purpose != MoneyPurpose::Credit;
    if (amount > 0 && !isEarned) givenMoney += static_cast<float>(whole);
}

void PlayerDatabase::UpdatePocketMoneyCount(double value, bool playSound) {
    // A value of 0 counts as income.
    Change(value, value < 0 ? MoneyPurpose::Expenses : MoneyPurpose::Income, playSound);
}

void PlayerDatabase::RefuseForMoney() {
    constexpr int TooLittleMoney = 12;
    Trekmont::UISystem::MessageDisplayerUI::PushMessageByLocalizationIndex(TooLittleMoney, true);
}

bool PlayerDatabase::TryBuy(int price, bool playBuySound, MoneyPurpose purpose) {
    // A balance of exactly the price is enough: 20.00 buys something for 20, 19.99 doesn't.
    if (!CanBuy(price)) {
        RefuseForMoney();
        return false;
    }
    Change(-static_cast<double>(price), purpose, playBuySound);
    return true;
}

void PlayerDatabase::UpdatePocketGemCount(double value, bool playSound) {
    // Leaves without raising the event, so a caller that needs to know the outcome has to ask
    // HasGems first.
    if (value < 0 && !HasGems(-value)) return;
    // Adding 2.9 gives 2 gems, but a loss is taken with its fraction.
    gem += value < 0 ? value : std::trunc(value);
    UpdatedGemEvent(playSound, Engine::ToInt(value));
}

bool PlayerDatabase::TryExchangeGems(int price, int worth) {
    // Also makes sure that the gems can be taken below; otherwise the money would be paid out for
    // nothing. With 10 gems even a price of 5 is refused, with 11 it is accepted.
    if (!CanExchangeGems(price)) return false;
    UpdatePocketGemCount(-price, true);
    UpdatePocketMoneyCount(worth, true);
    return true;
}

// --- experience -----------------------------------------------------------------------------------------------

void PlayerDatabase::AddNewSkillPoint(int value) {
    if (auto* profile = Instance()) profile->AddNewSkillPointInternal(value);
}

void PlayerDatabase::AddNewSkillPointInternal(int value) {
    VelmoraReports::AddTotalEarnedXpCount(value);
    // A penalty stops at 0 and never costs a level: 20 points less 30 leaves 0.
    skillPoint = std::max(0, skillPoint + value);
    const auto& settings = Settings::GameSettings::Instance;
    const int needed = settings ? settings->SkillPointsFrom(level) : Settings::GameSettings::BeyondTheTable;
    // If there are skills to learn, experience is kept to pay for them.
    if (skillPoint >= needed && !skillHolder.IsUsed()) {
        // The points needed were read for the old level, and the rest is carried over. If 100 are
        // needed and there are 250, the level rises by one and 150 remain for the next call.
        // OnLevelUp comes last, so listeners read both new values.
        ++level;
        skillPoint -= needed;
        OnLevelUp();
    }
    AddedNewSkillPoint(value);
}

bool PlayerDatabase::CanAddNegativeXp() const {
    const auto& clock = WorldManager::Instance;
    const int days = clock ? clock->TotalDays() : 0;
    // Up to day 9 four penalties are allowed, from day 10 six, and from day 20 eight. Without a
    // clock the day counts as 0, which gives the strictest limit.
    const int most = days < 10 ? 4 : days < 20 ? 6 : 8;
    return negativeXpCount < most;
}

void PlayerDatabase::ResetOnNExtDay() {
    if (auto* profile = Instance()) profile->ResetOnNextDayStartInternal();
}

/// Penalties and free offers are counted per day.
void PlayerDatabase::ResetOnNextDayStartInternal() {
    negativeXpCount = 0;
    cardRewerdedWatched = brandRewerdedWatched = expansionStoreRewarded = false;
    cashierWorkerRewarded = warehouseWorkerRewarded = false;
}

// --- catalogue ------------------------------------------------------------------------------------------------

void PlayerDatabase::CheckData() {
    tutorialData.tutorialCompleted = true;
    UpdateProductsSaveHolderList();
}

void PlayerDatabase::UpdateProductsSaveHolderList() {
    // Comes before the check for a catalogue, so the starting brand is unlocked even without one.
    // Repeating it adds nothing.
    brandsSaveHolder.BrandUnlocked(StartingBrand);
    const auto* catalogue = ContainerManager::Instance.Get();
    if (!catalogue || !catalogue->baseProductsScriptableObjects) return;
    for (const auto& entry : catalogue->baseProductsScriptableObjects->allProductsDataList) {
        const auto& product = entry->productData;
        const float price = product.marketPrice;
        // Only products that the profile doesn't know yet get an entry, so known ones keep their
        // unlocked state. This also brings products added to the catalogue later into an older
        // profile.
        if (!productsSaveDataHolder.HasProduct(product.specialId)) {
            const bool isUnlocked = product.productsBrandsData.name == StartingBrand;
            productsSaveDataHolder.AddNewSaveData(product.specialId, price, isUnlocked);
        }
        const float expected = ProductsSaveDataHolder::AverageSellPriceOf(price);
        // Done for known products too, so that the profile follows the catalogue's current price.
        productsSaveDataHolder.UpdateMarketPrice(product.specialId, price, expected);
    }
}

// --- for developers -------------------------------------------------------------------------------------------

void PlayerDatabase::AddMoneyCommand(double value) {
    if (auto* profile = Instance()) profile->UpdatePocketMoneyCount(value, false);
}

void PlayerDatabase::SetLevel(int value) {
    auto* profile = Instance();
    if (!profile) return;
    profile->level = std::max(value, 1);
    profile->skillPoint = 0;
    // Raised even if the level stays the same or falls, so that listeners show the new value. The
    // 0 below likewise reports a change without any gain.
    profile->OnLevelUp();
    AddedNewSkillPoint(0);
}

void PlayerDatabase::SetMaxLevelMoneyAndUnlockEverything() {
    constexpr int Most = 500;
    auto* profile = Instance();
    if (!profile) return;
    SetLevel(Most);
    // Books just the difference to five million: a balance of 1,200 gets 4,998,800, and a larger
    // one loses the excess. As savings, the added money doesn't count as earned.
    profile->Change(5'000'000 - profile->money, MoneyPurpose::Savings, false);
    for (auto& product : profile->productsSaveDataHolder.productsList) product.isUnlocked = true;
    // The saver must exist here, because the profile was found through it. The office and the
    // clock are looked up only when the second has passed, and either may be absent.
    ScriptableSaver::Instance->AfterReal(1, [] {
        if (auto* upgrade = Engine::Scenes::FindFirst<OfficeUpgrade>()) {
            // The index of the last area: 5 for six areas. The size is cast before the
            // subtraction, so an empty list gives -1, which becomes 0, instead of wrapping round.
            upgrade->shopAreaLevel = std::max(0, static_cast<int>(upgrade->shopAreas.size()) - 1);
            upgrade->warehouseAreaLevel = std::max(0, static_cast<int>(upgrade->warehouseAreas.size()) - 1);
            upgrade->RefreshUpgradeAreas();
        }
        if (const auto& clock = WorldManager::Instance) clock->SetTotalDays(Most);
    });
}

// --- saving ---------------------------------------------------------------------------------------------------

void PlayerDatabase::Visit(Engine::Fields& fields) {
    // The quoted names belong to the saved format, odd spellings included, so a member can be
    // renamed but its string should stay. The balance is passed as its raw number and bypasses
    // Change, so nothing is booked or announced.
    fields("money", money.dollars)("book", book)("gem", gem)("bankMoney", bankMoney)("level", level)("skillPoint",
                                                                                                     skillPoint);
    fields("brandsSaveHolder", brandsSaveHolder)("productsSaveDataHolder", productsSaveDataHolder);
    fields("lastHudActiveStatus", lastHudActiveStatus)("gameOpenedFirstTime", gameOpenedFirstTime);
    fields("tabletWallpaperIndex", tabletWallpaperIndex)("computerWallpaperIndex", computerWallpaperIndex);
    fields("skillHolder", skillHolder)("tutorialData", tutorialData)("spentMoney", spentMoney)("wonMoney", wonMoney);
    fields("haveCredit", haveCredit)("CreditScore", CreditScore)("creditsData", creditsData);
    fields("InstallmentsData", InstallmentsData)("coins", coins)("coinsTime", coinsTime);
    fields("hourValue", hourValue)("munitesValue", munitesValue)("durationTime", durationTime);
    fields("brandRewerdedWatched", brandRewerdedWatched)("cardRewerdedWatched", cardRewerdedWatched);
    fields("inDayInterstitial", inDayInterstitial)("expansionStoreRewarded", expansionStoreRewarded);
    fields("expansionwarehouseRewarded", expansionwarehouseRewarded)("cashierWorkerRewarded", cashierWorkerRewarded);
    fields("warehouseWorkerRewarded", warehouseWorkerRewarded);
    fields("specialDesignSlotRewarded", specialDesignSlotRewarded)("negativeXpCount", negativeXpCount);
    fields("cashierWorkerUI_ResetOneTime", cashierWorkerUI_ResetOneTime)("lastGeneratedID", lastGeneratedID);
    fields("givenMoney", givenMoney);
    fields("officeDesignData", officeDesignData);
    fields("storageDataHolder", storageDataHolder);
}

}  // namespace Velmora::Game
