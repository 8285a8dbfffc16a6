#pragma once

#include <algorithm>
#include <cmath>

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
    /// Reads like a number. Only the profile can change it, so that every change has a purpose.
    class Balance {
    public:
        operator double() const { return dollars; }
        /// As players read it: never more than they can spend.
        double Whole() const { return std::floor(dollars); }

    private:
        friend PlayerDatabase;
        double dollars = 0;
    };

    /// The one on the scene's ScriptableSaver; none if there isn't one. Loading a saved game keeps this object and
    /// changes its values.
    static PlayerDatabase* Instance();

    static constexpr const char* StartingBrand = "Eleganza";

    Balance money;   // bills may take it below 0
    MoneyBook book;  // what the money was for
    double gem = 0;
    int bankMoney = 0;
    int level = 1;
    int skillPoint = 0;  // towards the next level, or to spend on skills
    BrandsSaveHolder brandsSaveHolder;
    ProductsSaveDataHolder productsSaveDataHolder;
    bool lastHudActiveStatus = true;   // as last set by a place that hides or shows it
    bool gameOpenedFirstTime = false;  // the player has been in the shop before
    int tabletWallpaperIndex = 0;
    int computerWallpaperIndex = 0;
    SkillHolder skillHolder;
    PlayerOfficeDesignData officeDesignData;
    Hollwick::TutorialData tutorialData;
    float spentMoney = 0;  // all that was ever paid, as a negative sum
    float wonMoney = 0;
    float givenMoney = 0;  // the part of wonMoney from gifts and loans
    bool haveCredit = false;
    int CreditScore = 0;
    std::vector<int> creditsData;
    BankCreditSystem InstallmentsData;
    std::vector<Coin> coins;
    float coinsTime = 0;
    StorageDataHolder storageDataHolder;
    float hourValue = 0, munitesValue = 0, durationTime = 0;  // the time on the clock

    // Whether each rewarded offer has been used. ResetOnNExtDay clears the daily ones.
    bool brandRewerdedWatched = false;
    bool cardRewerdedWatched = false;
    bool inDayInterstitial = false;
    bool expansionStoreRewarded = false;
    bool expansionwarehouseRewarded = false;
    bool cashierWorkerRewarded = false;
    bool warehouseWorkerRewarded = false;
    bool specialDesignSlotRewarded = false;

    int negativeXpCount = 0;  // today's penalties
    bool cashierWorkerUI_ResetOneTime = false;
    int lastGeneratedID = 0;

    Engine::Event<> OnLevelUp;
    Engine::Event<bool, int> UpdatedPocketMoneyEvent;  // whether to play a sound; the change
    Engine::Event<bool, int> UpdatedGemEvent;
    inline static Engine::StaticEvent<int> AddedNewSkillPoint;

    /// The balance of a new game. After that, only Change changes it.
    void BeginWith(double balance) { money.dollars = balance; }
    /// The balance may go below 0. Also updates the book, on which reports and tax are based.
    void Change(double amount, MoneyPurpose purpose, bool playSound = true);
    /// For sums that are simply income or expenses.
    void UpdatePocketMoneyCount(double value, bool playSound);
    /// Total, without gifts and loans.
    float EarnedMoney() const { return wonMoney - givenMoney; }
    bool CanBuy(int price) const { return money >= price; }
    /// Tells the player that there is too little money.
    static void RefuseForMoney();
    /// Pays, or tells the player that he can't.
    bool TryBuy(int price, bool playBuySound, MoneyPurpose purpose = MoneyPurpose::Expenses);
    /// What doubling the balance would add. Debts aren't doubled.
    double DoublingBonus() const { return std::max(0.0, money.dollars); }
    bool HasGems(double price) const { return gem >= price; }
    /// Does nothing if it would take more gems than there are. Adds only whole gems.
    void UpdatePocketGemCount(double value, bool playSound);
    /// False for a player with ten gems or fewer.
    bool CanExchangeGems(int price) const { return gem > 10 && HasGems(price); }
    bool TryExchangeGems(int price, int worth);

    /// Adds experience, or takes it, in the current profile. One call gains one level at most.
    static void AddNewSkillPoint(int value);
    void AddNewSkillPointInternal(int value);
    /// Whether another penalty is allowed today.
    bool CanAddNegativeXp() const;
    static void ResetOnNExtDay();
    void ResetOnNextDayStartInternal();

    int GenerateNextID() { return ++lastGeneratedID; }

    /// Adapts the profile to the catalogue.
    void CheckData();
    void UpdateProductsSaveHolderList();
    void FirstGameLoad() {}

    // For developers; these do nothing without a profile.
    static void AddMoneyCommand(double value);
    static void SetLevel(int value);
    static void SetMaxLevelMoneyAndUnlockEverything();

    void Visit(Engine::Fields& fields) override;
};

}  // namespace Velmora::Game
