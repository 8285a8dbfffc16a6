/*
 * Checks the rules of the player's profile: money, gems, levels, penalties, prices, saving and the
 * growth of the shop. Each test loads a small scene of settings, catalogue, clock and profile, so
 * the static accessors have live objects to reach. The tests then change that one shared profile,
 * or the first product of the catalogue, and compare the fields afterwards. The shop area test
 * builds its own barriers and logos on top of the same scene.
 */
#include "content/data/Catalogue.h"
#include "engine/scene/Scenes.h"
#include "engine/storage/ValueCodec.h"
#include "framework/World/WorldManager.h"
#include "legacy/Game/ScriptableSaver.h"
#include "store/Game/Office/OfficeUpgrade.h"
#include "store/Managers/ContainerManager.h"
#include "store/Managers/GameSettings.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/ScriptableObjects/Products/BaseProductsScriptableObjects.h"
#include "tests/game/GamePlayTest.h"

namespace Velmora::Game {
namespace {

using Trekmont::WorldManagement::WorldManager;

/// Only what the profile needs: settings, catalogue and clock.
class ProfileTest : public GamePlayTest {
protected:
    ProfileTest() {
        AddScene("Books", [](Engine::Scene& scene) {
            AddGameSettings(scene);
            AddCatalogue(scene);
            scene.Add("clock").Add<WorldManager>();
            BeginProfile(*scene.Add("profile").Add<ScriptableSaver>().playerDatabase);
        });
    }
    // Calls the set-up of PlayTest by name, so an override in GamePlayTest would be passed over.
    // The scene is loaded here because the accessors below reach through instances that belong to
    // it.
    void SetUp() override {
        PlayTest::SetUp();
        Load("Books");
        Frames(1);
    }
    static PlayerDatabase& Profile() { return *PlayerDatabase::Instance(); }
    // Hands out the catalogue's own entry, so a test that sets its market price changes the
    // catalogue. The list must not be empty.
    static Data::Products::ProductData& FirstProduct() {
        return ContainerManager::Instance->baseProductsScriptableObjects->allProductsDataList.front()->productData;
    }
    // The lookup result is used without a check, so the profile must hold an entry for the first
    // product whenever this is called.
    static ProductSaveData& Prices() {
        return *Profile().productsSaveDataHolder.GetProductBySpecialId(FirstProduct().specialId);
    }
};

// Buying for exactly 50 of 50 succeeds and leaves nothing, so the next coin is refused and raises
// no event. Listeners hear whole amounts: -10.5 arrives as -10, and 5e9 is capped at the largest
// int. The balance keeps the fraction, but spentMoney is a negative sum of whole amounts, -50 and
// -10 making -60.
TEST_F(ProfileTest, ProfileTracksMoneySpentAndEarned) {
    auto& profile = Profile();
    std::vector<int> changes;
    profile.UpdatedPocketMoneyEvent.Add(nullptr, [&](bool, int amount) { changes.push_back(amount); });
    profile.BeginWith(50);
    EXPECT_TRUE(profile.TryBuy(50, true)) << "to the last coin";
    EXPECT_FALSE(profile.TryBuy(1, true));
    profile.UpdatePocketMoneyCount(-10.5, false);
    EXPECT_EQ(profile.money, -10.5);
    EXPECT_EQ(profile.spentMoney, -60);
    profile.UpdatePocketMoneyCount(5e9, false);
    EXPECT_EQ(changes, (std::vector{-50, -10, std::numeric_limits<int>::max()}));
}

// All three gains count as won, 3 * 500 = 1500, but savings and credit are left out of the
// earnings, which leaves the 500 from sales. Paying back 200 of the credit alters neither figure.
TEST_F(ProfileTest, SavingsAndLoansDoNotCountAsEarnings) {
    for (const auto purpose : {MoneyPurpose::Savings, MoneyPurpose::Credit, MoneyPurpose::Sales})
        Profile().Change(500, purpose);
    Profile().Change(-200, MoneyPurpose::Credit);
    EXPECT_EQ(Profile().wonMoney, 1500);
    EXPECT_EQ(Profile().EarnedMoney(), 500);
}

// A gain loses its fraction, 5 + 2.7 giving 7, while a loss keeps it, 5 - 2.7 giving 2.3. A loss
// greater than the stock is not applied at all, so 2 stays 2 and is not cut to 0.
TEST_F(ProfileTest, GemCountNeverGoesBelowZero) {
    for (const auto& [before, change, after] : {std::tuple{5.0, 2.7, 7.0}, {5.0, -2.7, 2.3}, {2.0, -2.7, 2.0}}) {
        Profile().gem = before;
        Profile().UpdatePocketGemCount(change, false);
        EXPECT_NEAR(Profile().gem, after, 1e-9);
    }
}

// The 1250 points would pay for more than one level, yet a call raises only one: level 2 costs 100
// and leaves 1150. Adding 0 points is enough to trigger the next rise. A loss stops at 0 points.
TEST_F(ProfileTest, PlayerRisesASingleLevelAtATime) {
    Settings::GameSettings::Instance->levelUpSkillPoints = {100, 300};
    auto& profile = Profile();
    PlayerDatabase::AddNewSkillPoint(1250);
    EXPECT_EQ(profile.level, 2);
    EXPECT_EQ(profile.skillPoint, 1150);
    PlayerDatabase::AddNewSkillPoint(0);
    EXPECT_EQ(profile.level, 3) << "the last entry of the table is never asked for; 1000 is";
    PlayerDatabase::AddNewSkillPoint(-500);
    EXPECT_EQ(profile.skillPoint, 0);

    // Points are at 0 here, so the 100 added are exactly the price of the first entry, and level 0
    // is treated as level 1.
    PlayerDatabase::SetLevel(0);
    PlayerDatabase::AddNewSkillPoint(100);
    EXPECT_EQ(profile.level, 2) << "nobody stands below level 1";
}

// The expected limits fit 4 plus 2 for each full ten days. The count is set to one below the
// limit, where another penalty is still allowed, and then to the limit itself.
TEST_F(ProfileTest, MorePenaltiesAreAllowedOnLaterDays) {
    for (const auto& [day, allowed] : {std::pair{9, 4}, {10, 6}, {19, 6}, {20, 8}}) {
        WorldManager::Instance->SetTotalDays(day);
        Profile().negativeXpCount = allowed - 1;
        EXPECT_TRUE(Profile().CanAddNegativeXp()) << day;
        ++Profile().negativeXpCount;
        EXPECT_FALSE(Profile().CanAddNegativeXp()) << day;
    }
}

TEST_F(ProfileTest, KeepsEnteredPricesWhenTheMarketMoves) {
    FirstProduct().marketPrice = 20;
    Prices().playerEnteredPrice = 12;
    Profile().CheckData();
    EXPECT_FLOAT_EQ(Prices().avarageSellPrice, 47);
    EXPECT_FLOAT_EQ(Prices().playerEnteredPrice, 12);
    // Zero stands for a price not yet entered, so CheckData fills in the average of 47, whereas
    // the 12 above was left alone.
    Prices().playerEnteredPrice = 0;
    Profile().CheckData();
    EXPECT_FLOAT_EQ(Prices().playerEnteredPrice, 47);
}

TEST_F(ProfileTest, CustomersAcceptSlightlyMoreThanTheExpectedPrice) {
    struct Tag {
        float price;
        bool cheap, expensive;
    };
    for (const auto& [price, cheap, expensive] :
         {Tag{59, true, false}, {91, false, false}, {115, false, false}, {125, false, true}}) {
        const ProductSaveData product("coat", 40, 100, price, true);
        // Asked twenty times, so that an answer varying from call to call would show up at these
        // prices.
        for (int customer = 0; customer < 20; ++customer) {
            EXPECT_EQ(product.IsCheapPrice(), cheap) << price;
            EXPECT_EQ(product.IsExpensivePrice(), expensive) << price;
        }
    }
}

TEST_F(ProfileTest, OfficeDesignsFromOlderSavesStayUnlocked) {
    using Engine::Fields;
    Engine::ValueMap file{{"insideFurnuriteItems", Engine::ValueList{2, 4}}};
    // Reads the design from the file, then replaces the file's content with what the design
    // writes. The second call therefore reads the current form and no longer the plain list of
    // numbers. Design 0 is unlocked although the list names only 2 and 4.
    const auto reload = [&file] {
        PlayerOfficeDesignData design;
        Fields fields(Fields::Mode::Read, file);
        design.Visit(fields);
        std::string unlocked;
        for (int i = 0; i < 6; ++i) unlocked += design.IsUnlocked(design.insideFurnuriteItems, i) ? 'x' : '-';
        file.clear();
        Fields written(Fields::Mode::Write, file);
        design.Visit(written);
        return unlocked;
    };
    EXPECT_EQ(reload(), "x-x-x-");
    EXPECT_EQ(reload(), "x-x-x-") << "as they are noted now";
}

TEST_F(ProfileTest, SavedProfileIsRestored) {
    auto& saver = *ScriptableSaver::Instance;
    auto& profile = Profile();
    profile.BeginWith(1234.5);
    profile.brandsSaveHolder.BrandUnlocked("Brisola");
    Prices().playerEnteredPrice = 31;
    // Only the last entry goes, so the first product must be another one for Prices() to work
    // before loading.
    profile.productsSaveDataHolder.productsList.pop_back();  // as if added to the catalogue after the save
    const auto products = profile.productsSaveDataHolder.productsList.size() + 1;
    const auto file = Engine::ValueCodec::Encode(saver.SaveMembers());

    profile.BeginWith(0);
    Prices().playerEnteredPrice = 1;
    int heard = 0;
    profile.UpdatedPocketMoneyEvent.Add(nullptr, [&](bool, int) { ++heard; });
    saver.LoadMembers(Engine::ValueCodec::Decode(file)->As<Engine::ValueList>());
    EXPECT_EQ(&Profile(), &profile) << "the clock and the top bar hold on to it";
    EXPECT_EQ(profile.money, 1234.5);
    EXPECT_TRUE(profile.brandsSaveHolder.IsBrandUnlocked("Brisola"));
    EXPECT_EQ(Prices().playerEnteredPrice, 31);
    EXPECT_EQ(profile.productsSaveDataHolder.productsList.size(), products);
    // One call in total shows that the listener outlived the loading and that loading itself
    // raised no event.
    profile.UpdatePocketMoneyCount(1, false);
    EXPECT_EQ(heard, 1);

    ExpectError("The saved game holds no profile");
    saver.LoadMembers({7});
    EXPECT_EQ(profile.money, 1235.5);
}

TEST_F(ProfileTest, TheShopGrowsAreaByArea) {
    auto& shop = Engine::Scenes::Add("shop").Add<OfficeUpgrade>();
    const auto addArea = [](std::vector<Areas>& areas) {
        areas.emplace_back().area = Engine::Scenes::Add("barrier");
        areas.back().logo = Engine::Scenes::Add("logo");
        areas.back().logo->SetActive(false);
    };
    for (int i = 0; i < 3; ++i) addArea(shop.shopAreas);
    addArea(shop.warehouseAreas);
    // An area without a logo must not stop the loading or the upgrades.
    shop.shopAreas[1].logo = nullptr;

    shop.LoadMembers({1, 2});
    EXPECT_FALSE(shop.shopAreas[1].area->ActiveSelf());
    EXPECT_TRUE(shop.shopAreas[2].area->ActiveSelf());
    EXPECT_TRUE(shop.warehouseAreas[0].logo->ActiveSelf());
    // Four upgrades on three areas end at level 3.
    for (int i = 0; i < 4; ++i) shop.ShopAreaLevelUpgraded();
    EXPECT_EQ(shop.shopAreaLevel, 3);
    // Setting the field moves no barrier; AdminDownArea puts the second one back up.
    shop.shopAreaLevel = 1;
    shop.AdminDownArea();
    EXPECT_FALSE(shop.shopAreas[0].area->ActiveSelf());
    EXPECT_TRUE(shop.shopAreas[1].area->ActiveSelf());
}

}  // namespace
}  // namespace Velmora::Game
