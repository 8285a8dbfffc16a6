#pragma once

#include <algorithm>

#include "engine/core/Event.h"
#include "legacy/Game/Tutorial/TutorialData.h"
#include "store/Managers/Profile/BankCreditSystem.h"
#include "store/Managers/Profile/BrandsSaveHolder.h"
#include "store/Managers/Profile/Coin.h"
#include "store/Managers/Profile/MoneyBook.h"
#include "store/Managers/Profile/PlayerOfficeDesignData.h"
#include "store/Managers/Profile/ProductsSaveDataHolder.h"
#include "store/Managers/Profile/SkillHolder.h"
#include "store/Managers/Profile/StorageDataHolder.h"

namespace Velmora::Game {

/// The player's profile, saved as a whole: money, experience, prices, and what is unlocked.
class PlayerDatabase : public Engine::Record {
public:
    /// Reads like a number. Only the profile writes it, so no dollar moves without a purpose.
    class Balance {
    public:
        operator double() const { return dollars; }

    private:
        friend PlayerDatabase;
        double dollars = 0;
    };

    /// The one that the scene's ScriptableSaver holds; none in scenes without it. It stays the same object when a saved
    /// game is loaded into it.
    static PlayerDatabase* Instance();

    static constexpr const char* StartingBrand = "Eleganza";

    Balance money;   // bills may take it below 0
    MoneyBook book;  // what it was for
    double gem = 0;
    int bankMoney = 0;
    int level = 1;
    int skillPoint = 0;  // towards the next level, or to be spent on skills
    BrandsSaveHolder brandsSaveHolder;
    ProductsSaveDataHolder productsSaveDataHolder;
    bool lastHudActiveStatus = true;   // as the last place that hides or shows it had it
    bool gameOpenedFirstTime = false;  // the player has appeared in the shop before
    int tabletWallpaperIndex = 0;
    int computerWallpaperIndex = 0;
    SkillHolder skillHolder;
    PlayerOfficeDesignData officeDesignData;
    Hollwick::TutorialData tutorialData;
    float spentMoney = 0;  // all that was ever paid, as a negative sum
    float wonMoney = 0;
    float givenMoney = 0;  // of it: gifts and loans
    bool haveCredit = false;
    int CreditScore = 0;
    std::vector<int> creditsData;
    BankCreditSystem InstallmentsData;
    std::vector<Coin> coins;
    float coinsTime = 0;
    StorageDataHolder storageDataHolder;
    float hourValue = 0, munitesValue = 0, durationTime = 0;  // as the clock shows them

    // What each rewarded offer has given; the screens with the offers set and clear these.
    bool brandRewerdedWatched = false;
    bool cardRewerdedWatched = false;
    bool inDayInterstitial = false;
    bool expansionStoreRewarded = false;
    bool expansionwarehouseRewarded = false;
    bool cashierWorkerRewarded = false;
    bool warehouseWorkerRewarded = false;
    bool specialDesignSlotRewarded = false;

    int negativeXpCount = 0;  // penalties of today
    bool cashierWorkerUI_ResetOneTime = false;
    int lastGeneratedID = 0;

    Engine::Event<> OnLevelUp;
    Engine::Event<bool, int> UpdatedPocketMoneyEvent;  // whether to play a sound; the change
    Engine::Event<bool, int> UpdatedGemEvent;
    inline static Engine::StaticEvent<int> AddedNewSkillPoint;

    /// What a new game begins with. From then on the balance moves by Change alone.
    void BeginWith(double balance) { money.dollars = balance; }
    /// The balance may go below 0. The book, and with it reports and tax, hears of it here.
    void Change(double amount, MoneyPurpose purpose, bool playSound = true);
    /// For what needs no name of its own: income or expenses.
    void UpdatePocketMoneyCount(double value, bool playSound);
    /// In all, without gifts and loans.
    float EarnedMoney() const { return wonMoney - givenMoney; }
    bool CanBuy(int price) const { return money >= price; }
    /// Tells the player that there is too little money.
    static void RefuseForMoney();
    /// Pays, or refuses.
    bool TryBuy(int price, bool playBuySound, MoneyPurpose purpose = MoneyPurpose::Expenses);
    /// What doubling the balance brings. Debts aren't doubled.
    double DoublingBonus() const { return std::max(0.0, money.dollars); }
    bool HasGems(double price) const { return gem >= price; }
    /// More than there is can't be taken: nothing changes then. Only whole gems are added.
    void UpdatePocketGemCount(double value, bool playSound);
    /// Who has no more than ten gems keeps them.
    bool CanExchangeGems(int price) const { return gem > 10 && HasGems(price); }
    bool TryExchangeGems(int price, int worth);

    /// Experience, also negative, for the current profile. One call gains one level at most.
    static void AddNewSkillPoint(int value);
    void AddNewSkillPointInternal(int value);
    /// Whether today's penalties still leave room for another one.
    bool CanAddNegativeXp() const;
    static void ResetOnNExtDay();
    void ResetOnNextDayStartInternal();

    int GenerateNextID() { return ++lastGeneratedID; }

    /// Brings the profile in line with the catalogue.
    void CheckData();
    void UpdateProductsSaveHolderList();
    void FirstGameLoad() {}

    // For developers; without a profile nothing happens.
    static void AddMoneyCommand(double value);
    static void SetLevel(int value);
    static void SetMaxLevelMoneyAndUnlockEverything();

    void Visit(Engine::Fields& fields) override;
};

}  // namespace Velmora::Game
