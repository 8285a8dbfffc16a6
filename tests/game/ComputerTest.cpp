/*
 * Plays the shop's computer from sitting down to getting up: orders, prices, bills, brands,
 * designs, staff, rooms and the shop's sign. The tests press buttons by their object names or
 * click on visible texts, then compare the screen with the game's own state, such as money, stock
 * and unpaid bills. Use comes before Open, and a few frames pass where a page has to show a change
 * before it is read. Derived fixtures run the same steps with pictures, on a narrow screen and at
 * a phone's width.
 */
#include <cstdlib>

#include "content/furniture/Furniture.h"
#include "engine/app/Display.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/SolidText.h"
#include "engine/render/Texture.h"
#include "engine/scene/Template.h"
#include "engine/scene/Time.h"
#include "engine/storage/Files.h"
#include "engine/storage/Preferences.h"
#include "engine/text/Localisation.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/ColourPicker.h"
#include "engine/ui/Label.h"
#include "engine/ui/Layouts.h"
#include "engine/ui/LongList.h"
#include "engine/ui/ScrollBehaviour.h"
#include "engine/ui/Widgets.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "store/Game/Office/OfficeSignCustomizeController.h"
#include "store/Game/Office/OfficeUpgrade.h"
#include "store/Game/ProductPaint/PaintScene.h"
#include "store/Game/ProductPaint/PaintedProductDatasHolder.h"
#include "store/Game/ProductPaint/PaintingHand.h"
#include "store/Game/ProductPaint/ProductDesignSlotsHolder.h"
#include "store/Game/ProductPaint/ProductPaintsManager.h"
#include "store/Game/RentInvoices/RentInvoicesManager.h"
#include "store/Game/ShelfStorage/PrinterModelController.h"
#include "store/Game/ShelfStorage/ShelfStorage.h"
#include "store/Managers/ContainerManager.h"
#include "store/ScriptableObjects/Products/BaseProductsScriptableObjects.h"
#include "store/Tutorial/TutorialController.h"
#include "store/Tutorial/TutorialSaveListHolder.h"
#include "store/UI/Computer/BillskUI.h"
#include "store/UI/Computer/ComputerUI.h"
#include "store/UI/Computer/LeaderboardUI_HWK.h"
#include "store/UI/Computer/RentInvoiceContentTemplate.h"
#include "store/UI/Computer/WorkerUniformDesignUI.h"
#include "store/UI/Computer/WorkersUI_Template.h"
#include "store/UI/ProductPaint/StickerTemplate.h"
#include "store/UI/Shop/ItemShopCartUI.h"
#include "store/UI/Shop/ItemShopParentUI.h"
#include "store/UI/Shop/ProductsSettingsUIContentTemplate.h"
#include "store/UI/Shop/ProductsShopContentTemplate.h"
#include "store/UI/TopInfo/PlayerTopInfoUI.h"
#include "store/Utility/ProductsLocalizationUtility.h"
#include "tests/game/ComputerPlayTest.h"

namespace Velmora {
namespace {

using Engine::Scenes;

/// The shop's computer, used as a player does.
class ComputerTest : public ComputerPlayTest {
protected:
    // The flag goes on to the base fixture; ComputerPictureTest passes true for the tests that
    // take pictures.
    explicit ComputerTest(bool withPicture = false) : ComputerPlayTest(withPicture) {}

    void SetUp() override {
        ShopPlayTest::SetUp();
        Load("Store");
        PassWelcome();
        Play(1);
    }
    /// Finds a visible text anywhere on the screen.
    static Engine::SceneObject* FindText(std::string_view text) {
        for (auto* label : Scenes::FindAll<Engine::Label>()) {
            const auto* canvas = label->Owner().GetInParents<Engine::Canvas>();
            // The text must match completely, including its markup. Labels on canvases in the
            // world, outside the screen's own space, are passed over.
            if (label->Text() == text && canvas && canvas->space == Engine::Canvas::Space::Screen)
                return &label->Owner();
        }
        return nullptr;
    }
    static bool Says(std::string_view text) { return FindText(text) != nullptr; }
    static Engine::Area LayoutArea(const Engine::SceneObject* part) { return part->Get<Engine::Rect>()->LayoutArea(); }
    void Choose(std::string_view text) {
        auto* words = FindText(text);
        // A failed ASSERT leaves only this helper. The test itself goes on, with the failure
        // recorded.
        ASSERT_TRUE(words) << text << " isn't on the screen";
        ASSERT_TRUE(Engine::Pointing::Click(*words)) << text;
        Frames(2);
    }
    /// Chooses an option of the dropdown, counted from 0.
    void Pick(const char* dropdown, int entry) {
        // The options are objects named after their index, so the number itself can be pressed.
        Press(dropdown);
        Frames(2);
        Press(std::to_string(entry));
        Frames(2);
    }
    void TypePrice(const char* typed) {
        // The field has to be chosen first, so that it receives the typed text.
        Press("your price");
        Engine::Input::FeedText(typed);
        Frames(2);
        Press("set price");
        Frames(2);
    }
    // Writes the profile's field and nothing else, so the tests call it before they open the page
    // that depends on the level. For a page that is already open, PlayerDatabase::SetLevel is used
    // instead.
    void SetLevel(int level) { Profile().level = level; }
    /// The id of the first product with that name.
    static const std::string& IdOf(std::string_view name) {
        const auto& all = ContainerManager::Instance->baseProductsScriptableObjects->allProductsDataList;
        // Compares the names as they read in the present language. The name must belong to a
        // product, because the result is used without a check.
        const auto found = std::ranges::find(all, name, [](const auto& entry) {
            return Utility::ProductsLocalizationUtility::GetDressName(entry->productData).Read();
        });
        return (*found)->productData.specialId;
    }
    static int Stock(const char* name) {
        return Game::VelmoraController::Instance->productsStockCountListHolders.GetStockCount(IdOf(name));
    }
    // The index of the tutorial's present step equals the number of steps already done.
    static int StepsDone() {
        return Me().Object().GetInChildren<Game::Tutorial::TutorialController>()->TutorialListHolder()->tutorialindex;
    }
};

TEST_F(ComputerTest, LetsThePlayerSitDownGetUpAndMoveIt) {
    Use();
    EXPECT_EQ(Mode(), Inputs::PlayerActionType::Pause);
    Open("Prices");
    Press("desktop");
    // Going back to the desktop has to close the window, so its button is gone as well.
    EXPECT_FALSE(IsShown("set price"));
    Press("back to the store");
    Play(1);
    EXPECT_EQ(Mode(), Inputs::PlayerActionType::Normal);

    Use();
    Open("Bills");
    Tap(Engine::KeyCode::Escape);
    Play(1);
    EXPECT_EQ(Mode(), Inputs::PlayerActionType::Normal) << "the same key opens no menu";
    // Time that still runs is a second sign that Escape only left the computer.
    EXPECT_EQ(Engine::Time::Scale(), 1);

    LookAtScreen();
    // The second action at the desk picks the computer up to be moved, which the building mode
    // shows.
    Press("interact 2");
    Play(0.5f);
    EXPECT_EQ(Mode(), Inputs::PlayerActionType::Buildable);
}

TEST_F(ComputerTest, WritesTheShopsNameOnItsSign) {
    const auto& letters = *Scenes::FindObject("shop sign")->GetInChildren<Engine::SolidText>();
    // The name is written twice, on the sign outside and on letters in the room. Both are compared
    // after the purchase.
    const auto& inside = *Scenes::FindObject("room")->Find("letters")->Get<Engine::SolidText>();
    const auto type = [this](const char* text) {
        Engine::Input::FeedText(text);
        Frames(2);
    };
    Engine::Input::SetTouchScreen(false);  // with a keyboard, typing works at once
    Use();
    Open("Store manager");
    // Escape and the leave button must both throw the typed name away and cost nothing.
    for (const bool byKey : {true, false}) {
        Press("shop sign");
        Play(0.6f);
        // VELMORA has seven letters, so the eighth backspace meets an empty name and must do no
        // harm.
        for (int i = 0; i < 8; ++i) type("\b");
        EXPECT_EQ(letters.Text(), "");
        // An empty name can't be bought: a hint appears and the editor stays open for typing.
        Press("buy");
        Frames(2);
        EXPECT_TRUE(Says("<i>Write a name first</i>"));
        type("B");
        EXPECT_EQ(letters.Text(), "B") << "letter by letter, and no key of the game's";
        if (byKey) Tap(Engine::KeyCode::Escape);
        else Press("leave");
        Play(0.5f);
        EXPECT_EQ(letters.Text(), "VELMORA");
        EXPECT_EQ(Profile().money, 600);
    }

    Press("shop sign");
    Play(0.6f);
    for (int i = 0; i < 8; ++i) type("\b");
    type("Élan & Co. of Paris, since 2000");
    // Twenty letters are kept and the rest is dropped. The É also shows that a letter outside
    // ASCII survives typing, saving and loading.
    const std::string name = "Élan & Co. of Paris,";
    EXPECT_EQ(letters.Text(), name) << "as many letters as the billboard has room for";
    Press("side colour");
    auto& picker = *Scenes::FindFirst<Game::OfficeSignCustomizeController>()->colorPicker;
    // Setting the value quietly tells nobody, so the signal that a player's choice would send is
    // sent by hand.
    picker.SetQuietly({1, 0, 0});
    picker.OnChanged(picker.Value());
    Press("buy");
    Play(0.5f);
    // The sign costs 250, taken once from the 600.
    EXPECT_EQ(Profile().money, 350);
    EXPECT_EQ(inside.Text(), name);
    EXPECT_TRUE(IsShown("shop sign")) << "back at the computer";
    Press("desktop");
    Press("back to the store");
    Play(1);

    SaveAndQuit();
    Restart();
    EnterBy("continue");
    // The scene has been loaded anew, so the sign must be looked up again instead of using the
    // references from above.
    const auto& after = *Scenes::FindObject("shop sign")->GetInChildren<Engine::SolidText>();
    EXPECT_EQ(after.Text(), name);
    const auto& material = *after.Owner().Get<Engine::MeshRenderer>()->SharedMaterials().front();
    // The chosen side colour is kept in the material's second slot, apart from the colour of the
    // front.
    EXPECT_EQ(material.slots[Engine::Material::Second], Engine::Colour(1, 0, 0));
}

TEST_F(ComputerTest, PlayerCanGoOnAfterCancellingTheClosingOfTheWindow) {
    const auto closeAndCancel = [this] {
        // Asks for the window to be closed as the player would. The game answers with a question
        // instead of ending, and each Escape takes back one layer.
        Engine::Application::Close(true);
        for (int i = 0; i < 2; ++i) {  // the question, and the menu below it
            Play(0.5f);
            Tap(Engine::KeyCode::Escape);
        }
        Play(0.5f);
    };
    Engine::Input::SetTouchScreen(false);
    Use();
    Play(2);
    closeAndCancel();
    EXPECT_FALSE(UI::TopUI::PlayerTopInfoUI::Instance->Owner().Child(0).IsActive()) << "it would cover the editor";
    // The computer must still be in use after the first cancelling, or this window couldn't be
    // opened.
    Open("Store manager");
    Press("shop sign");
    Play(0.6f);
    // The same again while the sign's editor is open, because the editor takes keys for itself.
    closeAndCancel();
    EXPECT_EQ(Engine::Time::Scale(), 1) << "the sign took the keys";
}

TEST_F(ComputerTest, PlayerCanOrderProductsWithMoney) {
    Use();
    Open("Shop");
    // Counted before the order, as the shop may already have shirts.
    const int shirts = Stock("Men's T-shirt");
    Choose("10x Men's T-shirt");
    for (int i = 0; i < 2; ++i) Press("add to cart");
    Choose("10x Women's Dress");
    Press("add to cart");
    Press("open cart");
    Frames(2);
    // Two packs of shirts at $60 and one of dresses at $160 make $280. Delivery costs $2 a pack,
    // so $6 for three.
    EXPECT_TRUE(Says("$280"));
    EXPECT_TRUE(Says("$6")) << "the truck isn't free";
    Press("one less");
    Press("buy");
    // One pack of shirts fewer leaves $220 for goods and $4 for two packs' delivery.
    EXPECT_EQ(Profile().money, 600 - 220 - 4);
    EXPECT_EQ(Stock("Men's T-shirt"), shirts + 10) << "paid goods count at once";
    EXPECT_FALSE(Says("$220")) << "the cart is empty";
    Play(2);
    // The order also completes the first step of the tutorial.
    EXPECT_EQ(StepsDone(), 1);
    // Looks through the cards of the product page for a stock text that announces a delivery.
    const auto isComing = [] {
        return std::ranges::any_of(Scenes::FindAll<Game::PC::ProductsShopContentTemplate>(), [](const auto* card) {
            return card->stockText->Text().find("coming") != std::string::npos;
        });
    };
    EXPECT_TRUE(isComing());
    ASSERT_TRUE(PlayUntil([] { return !Game::Cargo::TruckManager::instance->TruckComing(); }, 10));
    Frames(2);
    EXPECT_FALSE(isComing()) << "it has been unloaded";

    Choose("10x Women's Dress");
    for (int i = 0; i < 4; ++i) Press("add to cart");
    // Four packs of dresses cost $640, but only $376 is left. The purchase must fail as a whole:
    // no money is taken and the cart keeps its goods.
    Press("buy");
    EXPECT_EQ(Profile().money, 600 - 220 - 4) << "too little is left";
    EXPECT_TRUE(Says("$640"));
    Choose("10x Men's T-shirt");
    Press("add to cart");
    Press("one more");
    EXPECT_EQ(Scenes::FindFirst<Game::PC::ItemShopCartUI>()->Cart().Items().back().count, 2) << "what he just added";
}

TEST_F(ComputerTest, MessagesDoNotCoverThePagesButtons) {
    Use();
    Open("Store manager");
    // Pushed directly, so the test needs no real delivery to get a message into the header.
    Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage({"VelmoraGeneralTable", "OrderComes"}, false);
    Frames(2);
    const auto* message = Scenes::FindObject("messages in the header")->GetInChildren<Engine::Label>();
    EXPECT_TRUE(message->wraps);
    const auto& button = FindText("Shop sign")->GetInParents<Engine::Button>()->Owner();
    // Layout y grows downwards, so the message has to end above the place where the button begins.
    EXPECT_LT(LayoutArea(message->Owner().Parent()).max.y, LayoutArea(&button).min.y);
}

TEST_F(ComputerTest, CartTakesNoMoreThanATruckload) {
    Use();
    Open("Shop");
    Choose("10x Men's Socks");
    // Twenty presses, but the cart stops at 15 units. The button for one more must respect the
    // same limit, so the sum stays at 15 × $2 = $30.
    for (int i = 0; i < 20; ++i) Press("add to cart");
    Press("open cart");
    Frames(2);
    Press("one more");
    EXPECT_TRUE(Says("$30")) << "15 units, $2 each";
    // Fifteen presses take out exactly what went in, down to an empty cart.
    for (int i = 0; i < 15; ++i) Press("one less");
    EXPECT_TRUE(Says("$0"));
    Press("close cart");
}

TEST_F(ComputerTest, ShopOpensThePageThatAnotherScreenRequests) {
    Use();
    Open("Shop");
    auto& shop = *Scenes::FindFirst<Game::PC::ItemShopParentUI>();
    // One digit for each page, in the order products, brands, furniture, designs. A page left open
    // behind the new one would show as a second 1.
    const auto seen = [&shop] {
        std::string pages;
        for (const auto& page : {shop.velmoraUI, shop.brandsShopUI, shop.furnituresShopUI, shop.productDesignUI})
            pages += page->IsOpen() ? '1' : '0';
        return pages;
    };
    EXPECT_EQ(seen(), "1000");
    // Calls the shop's own methods, as another screen would, instead of pressing its tabs.
    shop.ClickBrandShopButton();
    EXPECT_EQ(seen(), "0100");
    shop.ClickPrudctDesignButton();
    EXPECT_EQ(seen(), "0001");
    shop.ClickFurnituresShopButton();
    EXPECT_EQ(seen(), "0010");
    shop.ClickVelmoraButton();
    EXPECT_EQ(seen(), "1000");
}

TEST_F(ComputerTest, InactiveTabsAreHidden) {
    auto& screen = *Scenes::FindFirst<Game::Computer::ComputerController>()->computerUI;
    // The page is inactive until somebody uses the computer, so the search has to include inactive
    // objects.
    auto& shop = *screen.GetInChildren<Game::PC::ItemShopParentUI>(Engine::Inactive::Include);
    // Switched off before the computer is used, so the screen is built without these tabs from the
    // start.
    screen.Get<Game::Computer::UI::ComputerUI>()->tabsData[1].active = shop.pageTabsSettings[1].active = false;
    Use();
    EXPECT_FALSE(IsShown("Prices"));
    // With the first tab gone, the window must open the next one. The text about invoices proves
    // that it did.
    screen.GetInChildren<Game::Computer::UI::BillskUI>(Engine::Inactive::Include)->pageTabsSettings[0].active = false;
    Open("Bills");
    EXPECT_FALSE(IsShown("Rents"));
    EXPECT_TRUE(Says("No invoices to pay")) << "the first one that is there";
    Open("Shop");
    EXPECT_FALSE(IsShown("Brands"));
    // The hidden tab comes before this one and must not shift which page is opened.
    shop.ClickFurnituresShopButton();
    EXPECT_TRUE(shop.furnituresShopUI->IsOpen());
}

TEST_F(ComputerTest, OrderCanBePaidWithGemsOrOnceADayByWatchingAVideo) {
    Use();
    Open("Shop", "Furniture");
    Choose("Stool");
    Press("add to cart");
    Press("open cart");
    Frames(2);
    const auto areaOf = [](const char* button) {
        return Scenes::FindObject(button)->Get<Engine::Rect>()->LayoutArea();
    };
    // The gap is in layout units. Multiplied by the canvas scale it is in pixels, which can be
    // compared with three millimetres on the real display.
    const float apart = areaOf("buy").min.y - areaOf("buy by gems").max.y;
    EXPECT_GT(apart * Engine::Canvas::Scale(), 3 * Engine::Display::PixelsPerMillimetre()) << "both pay at once";
    // Paying with gems takes no money, so the 600 must be untouched.
    Press("buy by gems");
    EXPECT_EQ(Profile().gem, 8);
    EXPECT_EQ(Profile().money, 600);

    Choose("Clothes shelf");
    for (int i = 0; i < 3; ++i) Press("add to cart");
    // Three shelves cost fifteen gems, more than the 8 that are left. The offer to exchange gems
    // opens and has to be closed before paying another way.
    Press("buy by gems");
    EXPECT_EQ(Profile().gem, 8) << "fifteen are too many";
    Frames(2);
    Press("close gem exchange");
    Press("buy free");
    WatchVideo();
    // The flag blocks a second free order on the same day. The daily reset clears it.
    EXPECT_TRUE(Profile().cardRewerdedWatched);
    EXPECT_EQ(Profile().money, 600);
    EXPECT_FALSE(IsShown("buy free")) << "until tomorrow";
    Game::PlayerDatabase::ResetOnNExtDay();
    EXPECT_FALSE(Profile().cardRewerdedWatched);
}

TEST_F(ComputerTest, LocksFurnitureByLevel) {
    Use();
    Open("Shop", "Furniture");
    // The filter shows only one kind of furniture, so the stool must disappear from the list.
    Pick("kind", 1);
    EXPECT_FALSE(Says("Stool"));
    Choose("Shoe shelf");
    Press("add to cart");
    Press("open cart");
    Frames(2);
    // A locked shelf may be chosen and pressed, but its price must not reach the cart.
    EXPECT_FALSE(Says("$350")) << "from level 2 on";
    SetLevel(2);
    // Opened again, so the page is built with the new level.
    Open("Shop", "Furniture");
    Choose("Shoe shelf");
    Press("add to cart");
    Press("open cart");
    Frames(2);
    EXPECT_TRUE(Says("$350"));
}

TEST_F(ComputerTest, BrandsCanOnlyBeUnlockedInOrder) {
    Profile().BeginWith(5000);
    Profile().gem = 16;
    SetLevel(4);
    Use();
    Open("Shop", "Brands");
    const auto owns = [](const char* brand) { return Profile().brandsSaveHolder.IsBrandUnlocked(brand); };
    auto& list = *Scenes::FindObject("brand's products")->Get<Engine::ScrollArea>();
    // Scrolled on purpose: choosing another brand has to bring its product list back to the top.
    Engine::ScrollBehaviour::MoveTo(list, 100);
    Choose("Brisola");
    EXPECT_EQ(list.Offset(), 0) << "from the first product";
    // Money, gems and level would do for Brisola, so only the order of the brands can refuse it.
    Press("unlock");
    EXPECT_FALSE(owns("Brisola")) << "Tuckwillow comes before it";
    EXPECT_TRUE(Says("Unlock Tuckwillow first"));
    Choose("Tuckwillow");
    Press("unlock");
    EXPECT_TRUE(owns("Tuckwillow"));
    EXPECT_EQ(Profile().money, 5000 - 800);
    Choose("Brisola");
    // The price is 15 gems, but the player must own more than that: 15 are refused, while 16 are
    // accepted and leave 1.
    Profile().gem = 15;
    Press("unlock by gems");
    EXPECT_FALSE(owns("Brisola"));
    EXPECT_TRUE(Says("<i>You need more than 15 gems</i>"));
    Profile().gem = 16;
    Press("unlock by gems");
    EXPECT_TRUE(owns("Brisola"));
    EXPECT_EQ(Profile().gem, 1);
    const auto* products = Scenes::FindObject("brand's products");
    // Once the brand is unlocked, its product list may grow down to the end of its parent, give or
    // take 20 units.
    EXPECT_NEAR(LayoutArea(products).max.y, LayoutArea(products->Parent()).max.y, 20) << "they have the deals' room";
    Choose("Stridesmith");
    Press("unlock");
    EXPECT_FALSE(owns("Stridesmith")) << "from level 6 on";

    Press("Products");
    Frames(2);
    // The text is searched together with its colour tag, because Says compares the raw text. The
    // old count must be gone after two brands were unlocked.
    EXPECT_FALSE(Says("15 <#c5c8d0>/ 133")) << "their products can be ordered now";
}

TEST_F(ComputerTest, NewLevelCountsOnThePageThatIsOpen) {
    const auto reach = [this](int level) {
        // The level rises while the page is open. Each part below presses its button without
        // opening the page again, so the page itself has to take notice.
        Game::PlayerDatabase::SetLevel(level);
        Frames(2);
    };
    // More money than all the steps need, so the level alone decides whether a press succeeds.
    Profile().BeginWith(100000);
    Use();
    Open("Shop", "Brands");
    reach(2);
    Press("unlock");
    EXPECT_TRUE(Profile().brandsSaveHolder.IsBrandUnlocked("Tuckwillow"));
    Open("Staff");
    reach(3);
    Press("Hire");
    EXPECT_TRUE(Register().HiredWorker());
    Open("Store manager");
    reach(4);
    Press("use");
    EXPECT_EQ(Game::VelmoraController::Instance->officeUpgrade->shopAreaLevel, 1);
    Open("Shop", "Designs");
    reach(8);
    Choose("Special design 5");
    Press("unlock");
    const auto& designs = *Game::ProductPaint::ProductPaintsManager::Instance->productDesignSlotDatas;
    // Slots are counted from 0, so the fifth design is at index 4.
    EXPECT_TRUE(designs.productDesignSlotDataList[4]->isUnlocked);
}

TEST_F(ComputerTest, NextBrandCanBeUnlockedOnceADayByWatchingAVideo) {
    EnterQuietShop(true);
    Use();
    Open("Shop", "Brands");
    Press("unlock free");
    WatchVideo();
    EXPECT_TRUE(Profile().brandsSaveHolder.IsBrandUnlocked("Tuckwillow")) << "a video asks for no level";
    Choose("Brisola");
    EXPECT_FALSE(IsShown("unlock free")) << "until tomorrow";
    // He gets up before the game is saved, so that after loading he can walk to the desk and use
    // it again.
    Press("desktop");
    Press("back to the store");
    Play(0.5f);

    // The day ends before saving, so the renewed offer must survive the saved game too.
    Game::PlayerDatabase::ResetOnNExtDay();
    SaveAndContinueQuietly();
    Use();
    Open("Shop", "Brands");
    Choose("Brisola");
    EXPECT_TRUE(IsShown("unlock free"));
}

TEST_F(ComputerTest, ShelvesWithPriceTagsFollowThePrices) {
    // A small shelf with two places, made from a template so that the same shelf can be built a
    // second time for loading.
    static const Engine::Template recipe("tagged shelf", [](Engine::SceneObject& object) {
        auto& shelf = object.Add<Game::ShelfStorage>();
        for (int i = 0; i < 2; ++i) shelf.itemPoints.spawnPoints.emplace_back(object.AddChild("spot"));
    });
    const auto& id = IdOf("Men's Hat");
    auto& shelf = *recipe.Make({0, 0, 4}).Get<Game::ShelfStorage>();
    // The third hat finds no place: the shelf reports that it is full and shows two models.
    for (int i = 0; i < 3; ++i) shelf.SpawnItem(id);
    EXPECT_TRUE(shelf.StorageIsMax());
    EXPECT_EQ(shelf.ModelCount(), 2);

    Use();
    Open("Prices");
    Choose("Men's Hat");
    TypePrice("900");
    // A new price must reach the pieces that already lie on the shelf, not only those placed
    // later.
    EXPECT_EQ(shelf.GetSpawnedITem(1)->Price, 900);
    EXPECT_TRUE(shelf.GetSpawnedITem(1)->IsExpensivePrice());

    // The piece is handed back to the caller, who destroys it, and its model is removed
    // separately. This leaves a gap in the first place and a hat in the second.
    shelf.RemoveSpawnedItem(0)->Owner().Destroy();
    shelf.RemovePrinterItem(0);
    auto& copy = *recipe.Make({1, 0, 4}).Get<Game::ShelfStorage>();
    // Loading must keep the gap: the hat belongs in the second place again and must not move up to
    // the first.
    copy.LoadMembers(shelf.SaveMembers());
    EXPECT_FALSE(copy.GetSpawnedITem(0));
    EXPECT_EQ(copy.GetSpawnedITem(1)->Price, 900);
}

TEST_F(ComputerTest, SetsPrices) {
    Use();
    Open("Prices");
    const auto price = [](const char* name) {
        return Profile().productsSaveDataHolder.GetProductBySpecialId(IdOf(name))->playerEnteredPrice;
    };
    Choose("Men's Hat");
    // Each row gives the typed text, the label and the stored value, and the rows build on each
    // other. A comma counts as a decimal point and further decimals are cut, so 12,567 becomes
    // 12.56. Spaces, signs and words are ignored. A text without a number, or with 0, leaves the
    // 80 of the row before.
    for (const auto& [typed, shown, value] : {std::tuple{"12.5", "$12.50", 12.5f},
                                              {"12,567", "$12.56", 12.56f},
                                              {"1234,5", "$1,234.50", 1234.5f},
                                              {"99999999", "$9,999,999.00", 9999999.0f},
                                              {"$ 8 0 euros", "$80.00", 80.0f},
                                              {",", "$80.00", 80.0f},
                                              {"0.00", "$80.00", 80.0f},
                                              {"", "$80.00", 80.0f}}) {
        TypePrice(typed);
        EXPECT_FLOAT_EQ(price("Men's Hat"), value) << typed;
        EXPECT_TRUE(Says(shown)) << typed;
    }
    // The mark's scale tells whether it shows: 0 means hidden, more than 0 means it is appearing
    // or there.
    const auto updated = [] { return Scenes::FindObject("updated")->LocalScale().x; };
    TypePrice("80");
    Play(0.3f);
    // The same price typed again still counts as an update and shows the mark.
    EXPECT_GT(updated(), 0);
    Choose("Men's Socks");
    EXPECT_EQ(updated(), 0) << "it was the hat's";
    Choose("Men's Hat");
    TypePrice(",");
    EXPECT_EQ(updated(), 0) << "nothing was updated";
    EXPECT_TRUE(Says("<i>The price can’t be 0</i>"));
    // Replaces the tutorial with a single lesson that waits for a price change, so the count of
    // steps is 1 as soon as the new price is set.
    auto lesson = std::make_shared<Game::Tutorial::TutorialData>();
    lesson->tutorialRequirements.requirementType = Game::Tutorial::PlayerTutorialActionType::ProductPriceHasChanged;
    auto lessons = std::make_shared<Game::Tutorial::TutorialSaveListHolder>();
    lessons->tutorialList.push_back(lesson);
    Me().Object().GetInChildren<Game::Tutorial::TutorialController>()->SetTutorialListHolder(lessons);
    TypePrice("1500");
    EXPECT_EQ(StepsDone(), 1);
    // Pressed without typing anything, which must keep the price instead of reading the empty
    // field as 0.
    Press("set price");
    EXPECT_FLOAT_EQ(price("Men's Hat"), 1500) << "confirmed without a change";
}

TEST_F(ComputerTest, PriceListCanBeSortedByStockAndFilteredByKind) {
    Use();
    Open("Prices");
    Pick("for whom", 1);
    Pick("category", 4);
    EXPECT_TRUE(Says("Men's Hat"));
    EXPECT_FALSE(Says("Women's Hat"));
    Pick("for whom", 0);
    EXPECT_TRUE(Says("Women's Hat"));
    // A smaller y on the screen is higher up.
    const auto isAbove = [](const char* upper, const char* lower) {
        return FindText(upper)->Get<Engine::Rect>()->ScreenPosition().y <
               FindText(lower)->Get<Engine::Rect>()->ScreenPosition().y;
    };
    // The list starts with the lowest stock on top. Which hat that is depends on the shop, so the
    // expected order is worked out from the stock; equal numbers would decide nothing.
    const bool lowest = Stock("Men's Hat") < Stock("Women's Hat");
    ASSERT_NE(Stock("Men's Hat"), Stock("Women's Hat"));
    EXPECT_EQ(isAbove("Men's Hat", "Women's Hat"), lowest);
    Pick("order", 1);
    EXPECT_EQ(isAbove("Men's Hat", "Women's Hat"), !lowest);
    // All categories again, which makes the list long enough to be scrolled.
    Pick("category", 0);
    auto& list = *Scenes::FindFirst<Engine::LongList>()->Owner().Get<Engine::ScrollArea>();
    Engine::ScrollBehaviour::MoveTo(list, 200);
    Pick("order", 0);
    EXPECT_EQ(list.Offset(), 0) << "the first ones of the new order";
}

TEST_F(ComputerTest, PriceListCountsWhatIsSoldOrDeliveredMeanwhile) {
    Use();
    Open("Shop");
    Choose("10x Men's Hat");
    Press("add to cart");
    Press("open cart");
    Frames(2);
    Press("buy");
    Open("Prices");
    // The filters leave the men's hat as the first row, so the first template found below is the
    // one to watch.
    Pick("for whom", 1);
    Pick("category", 4);
    const auto stock = [] {
        return Scenes::FindFirst<Game::PC::ProductsSettingsUIContentTemplate>()->countValueText->Text();
    };
    EXPECT_NE(stock().find("coming"), std::string::npos);
    // The truck is unloaded while the page stays open, and the row has to lose its note by itself.
    ASSERT_TRUE(PlayUntil([] { return !Game::Cargo::TruckManager::instance->TruckComing(); }, 10));
    Frames(2);
    const auto delivered = stock();
    EXPECT_EQ(delivered.find("coming"), std::string::npos);
    const auto goods = AllGoods();
    const auto hat = std::ranges::find(goods, IdOf("Men's Hat"), [](auto* each) { return each->Product().specialId; });
    (*hat)->Owner().Destroy();
    Frames(2);
    EXPECT_NE(stock(), delivered);
}

TEST_F(ComputerTest, PaysBills) {
    auto& bills = *Game::RentInvoices::RentInvoicesManager::Instance();
    // Both bills are added by hand, so the test needn't play until they are due.
    bills.AddRentPayment();
    bills.AddInvoicesPayment();
    Profile().BeginWith(100000);
    Use();
    EXPECT_TRUE(IsShown("unpaid"));
    // Three days late. The page must show the negative number and still accept the payment.
    bills.CurrentRentPaymentList().front()->lastPaymentDay = -3;
    Open("Bills");
    EXPECT_TRUE(Says("-3 d left"));
    Press("use");
    EXPECT_TRUE(bills.CurrentRentPaymentList().empty());
    EXPECT_LT(Profile().money, 100000);
    EXPECT_TRUE(Says("No rent to pay"));
    // Asks for the mark's own state, so the answer doesn't depend on whether its parents are
    // shown.
    const auto isMarked = [](const char* tab) { return Scenes::FindObject(tab)->FindDeep("unpaid")->ActiveSelf(); };
    EXPECT_FALSE(isMarked("Rents"));
    EXPECT_TRUE(isMarked("Invoices"));
    Press("Invoices");
    Frames(2);
    // Without money the press must leave the invoice unpaid; with money the same button pays it.
    Profile().BeginWith(0);
    Press("use");
    EXPECT_TRUE(bills.HasInvoiceOrRent());
    Profile().BeginWith(100000);
    Press("use");
    EXPECT_FALSE(bills.HasInvoiceOrRent());
    EXPECT_FALSE(isMarked("Invoices"));
    Press("desktop");
    Frames(1);
    // With nothing left to pay, the desktop's mark has to go as well.
    EXPECT_FALSE(IsShown("unpaid"));
}

TEST_F(ComputerTest, DoubleClickPaysOneBill) {
    auto& bills = *Game::RentInvoices::RentInvoicesManager::Instance();
    for (int i = 0; i < 3; ++i) bills.AddRentPayment();
    Profile().BeginWith(100000);
    Use();
    Open("Bills");
    const auto& pay = *Scenes::FindFirst<Game::Computer::UI::RentInvoiceContentTemplate>()->payButton;
    // Both taps aim at the button of the first bill. The second must not pay the next bill as
    // well, so two of the three remain.
    for (int tap = 0; tap < 2; ++tap) Tap(pay.Owner().Get<Engine::Rect>()->ScreenPosition());
    EXPECT_EQ(bills.CurrentRentPaymentList().size(), 2u);
}

TEST_F(ComputerTest, PlayerCanExpandTheShopAndWarehouse) {
    const auto& rooms = *Game::VelmoraController::Instance->officeUpgrade;
    Profile().BeginWith(20000);
    Use();
    Open("Store manager");
    EXPECT_FALSE(IsShown("use")) << "from level 4 on";
    EXPECT_TRUE(Says("Level 4"));
    Press("free area");
    // The video opens the first room at level 1, although buying it would take level 4.
    WatchVideo();
    EXPECT_EQ(rooms.shopAreaLevel, 1);
    EXPECT_FALSE(Says("Level 4"));
    // A new day would bring back a daily offer. This one must stay away, because it was for the
    // first room only.
    Game::PlayerDatabase::ResetOnNExtDay();
    SetLevel(9);
    Open("Store manager");
    EXPECT_FALSE(IsShown("free area")) << "that was the first room alone";
    // The second room costs 9000. Since the first was free, 11000 of the 20000 is left.
    Press("use");
    EXPECT_EQ(rooms.shopAreaLevel, 2);
    EXPECT_EQ(Profile().money, 20000 - 9000);
    EXPECT_FALSE(IsShown("use")) << "there is no more";
    Press("Warehouse");
    Frames(2);
    // The warehouse has a level of its own, apart from that of the shop.
    Press("use");
    EXPECT_EQ(rooms.warehouseAreaLevel, 1);
}

TEST(LeaderboardTest, MinutesAreFormattedAsDaysHoursAndMinutes) {
    using Game::Computer::UI::LeaderboardUI_HWK;
    // 2880 + 300 + 7 minutes. Days and hours are written even when they are 0, as the next line
    // shows.
    EXPECT_EQ(LeaderboardUI_HWK::FormatTime(2 * 1440 + 5 * 60 + 7), "2d 5h 7m");
    EXPECT_EQ(LeaderboardUI_HWK::FormatTime(59), "0d 0h 59m");
}

class ComputerPictureTest : public ComputerTest {
protected:
    ComputerPictureTest() : ComputerTest(true) {}

    // Goes through the computer's pages and takes a picture of each, with the suffix telling the
    // runs apart. It gets up at the end, so it can be called again for the next language.
    void TakeAll(const std::string& suffix) {
        Use();
        TakePicture("computer-desktop" + suffix);
        // Window and tab. Without a tab, the page that opens first is shown.
        for (const auto& [window, tab] : {std::pair<const char*, const char*>{"Shop", nullptr},
                                          {"Shop", "Brands"},
                                          {"Shop", "Furniture"},
                                          {"Shop", "Designs"},
                                          {"Uniforms", nullptr},
                                          {"Prices", nullptr},
                                          {"Bills", nullptr},
                                          {"Store manager", nullptr},
                                          {"Staff", "Stockers"},
                                          {"Wallpapers", nullptr},
                                          {"LEADERBOARD", nullptr}}) {
            Open(window, tab);
            // Only the plain product page gets a filled cart, from the first three cards.
            if (!tab && window == std::string_view("Shop")) {
                for (int card = 0; card < 3; ++card) {
                    // Found by object instead of by text, because the texts differ from language
                    // to language.
                    Engine::Pointing::Click(
                        *Scenes::FindAll<Game::PC::ProductsShopContentTemplate>()[card]->button->Owner().Find("words"));
                    Press("add to cart");
                }
                Press("open cart");
            }
            Play(0.4f, 0.1f);
            // Named after the tab if there is one, otherwise after the window, for example
            // computer-Brands-fr.
            TakePicture("computer-" + std::string(tab ? tab : window) + suffix);
            // The cart was opened for the picture and is closed before the next page is chosen.
            if (IsShown("close cart")) Press("close cart");
        }
        Press("desktop");
        Press("back to the store");
        Play(0.5f);
    }
};

TEST_F(ComputerTest, StickerFromAFileIsInHandAndInSight) {
    using namespace Game::ProductPaint;
    // A large picture, so that reading it takes time and the import is still running when the test
    // goes on.
    Engine::Files::Replace(Engine::Files::UserData() / "mine.png", Engine::Texture(4000, 4000).EncodePng());
    // The file list starts in the home folder, so HOME is pointed at the place where the picture
    // lies.
    setenv("HOME", Engine::Files::UserData().c_str(), 1);
    auto& designs = *ProductPaintsManager::Instance->paintDatasHolder;
    // Twelve stickers are there already, so the new one is far down the list and has to be
    // scrolled into sight.
    for (int i = 0; i < 12; ++i) designs.AddNewImportedSticker(PaintedPicture(Engine::Texture(8, 8)));
    Use();
    Open("Shop", "Designs");
    Press("unlock");
    Press("customize");
    Play(1);
    const auto import = [this] {
        Press("Stickers");
        Press("My own");
        Press("import sticker");
        Frames(2);
        Choose("mine.png");
        Press("accept");
        Frames(1);
    };
    import();
    // The file is read while the game goes on, so the test waits for the thirteenth sticker
    // instead of counting frames.
    EXPECT_TRUE(WaitFor([&] { return designs.importedStickers.size() == 13; }));
    Play(0.5f);
    // The import alone has to put the new sticker into the hand, without a click on its row.
    const auto picture = PaintScene::Instance->hand->Sticker().picture;
    EXPECT_EQ(picture, designs.importedStickers.back()->base64.Read());
    const auto list = LayoutArea(Scenes::FindObject("stickers"));
    const auto isChosen = [&](const auto* row) { return row->image->texture == picture; };
    const auto rows = Scenes::FindAll<Game::ProductPaint::UI::StickerTemplate>();
    const auto row = std::ranges::find_if(rows, isChosen);
    ASSERT_NE(row, rows.end());
    // The lower edge of the new row has to lie within the list, with one unit to spare for
    // rounding.
    EXPECT_LE(LayoutArea(&(*row)->Owner()).max.y, list.max.y + 1);

    import();
    Press("Brush");  // the file takes longer to read
    EXPECT_TRUE(WaitFor([&] { return designs.importedStickers.size() == 14; }));
}

/// From an empty design slot to ten shirts on their way.
TEST_F(ComputerPictureTest, PlayerCanDesignAndOrderAShirt) {
    SetLevel(20);
    Profile().BeginWith(3000);
    // 300 × 200 pixels with four bytes each make the 240000 bytes, all of the same value.
    Engine::Files::Replace(Engine::Files::UserData() / "mine.png",
                           Engine::Texture(300, 200, Engine::Bytes(240000, 200)).EncodePng());
    setenv("HOME", Engine::Files::UserData().c_str(), 1);
    Use();
    Open("Shop", "Designs");
    // A slot must be unlocked before it can be designed.
    EXPECT_FALSE(IsShown("customize"));
    Press("unlock");
    Press("customize");
    Play(1);
    Press("Stickers");
    Press("My own");
    Press("import sticker");
    Frames(2);
    TakePicture("design-files");
    Choose("mine.png");
    Press("accept");
    const auto& stickers = Game::ProductPaint::ProductPaintsManager::Instance->paintDatasHolder->importedStickers;
    EXPECT_TRUE(WaitFor([&] { return stickers.size() == 1; }));
    // The imported sticker is already in the hand, so a tap on the chest puts it on the shirt.
    TapGarment();
    TakePicture("design-sticker");
    Press("buy");
    Play(0.5f);
    EXPECT_EQ(Profile().money, 3000 - 150 - 100);
    TakePicture("design-page");
    Press("add to cart");
    Press("open cart");
    Frames(2);
    Press("buy");
    const auto& orders = Game::Cargo::TruckManager::instance->Orders().ordersList;
    // The design is ordered like other goods and must arrive in the truck's list as a single
    // order.
    ASSERT_EQ(orders.size(), 1u);
    Play(1);
    // Pressed while the shirts are on their way: the studio must not open, so the page with its
    // cart button stays.
    Press("customize");
    Play(0.5f);
    EXPECT_TRUE(IsShown("add to cart")) << "a design stays as it is until its last piece is sold";
    TakePicture("design-ordered");
}

TEST_F(ComputerPictureTest, StaffPortraitsShowThePaintedUniform) {
    using Game::Computer::UI::WorkersUI_Template;
    SetLevel(4);
    Profile().BeginWith(3000);
    Use();
    const auto portrait = [] { return Scenes::FindFirst<WorkersUI_Template>()->portrait->texture; };
    Open("Staff");
    // Kept from before the painting, to be compared with the portrait once the uniform has
    // changed.
    const auto inPlain = portrait();
    Open("Uniforms");
    const auto picture = [] {
        return Scenes::FindFirst<Game::Computer::UI::WorkerUniformDesignUI>()->femaleImage->texture;
    };
    const auto first = picture();
    Press("customize");
    Play(1);
    Press("Brush");
    // One stroke on the chest is enough to make the uniform's picture differ.
    TapGarment();
    Press("buy");
    Play(1);
    EXPECT_EQ(Profile().money, 3000 - 500);
    EXPECT_NE(picture(), first);
    TakePicture("design-uniform");
    // The staff page has to show the new uniform as well, not the portrait it showed at first.
    Open("Staff");
    EXPECT_NE(portrait(), inPlain);
    Play(0.5f);
    TakePicture("staff-uniform");
}

/// The pictures are judged by eye; the test fails only for logged errors.
TEST_F(ComputerPictureTest, ComputerPagesOpenWithoutErrorsInEveryLanguage) {
    SetLevel(4);
    Profile().BeginWith(4861);
    auto& bills = *Game::RentInvoices::RentInvoicesManager::Instance();
    // Several bills at once, so the page is pictured with a list and not with its text for no
    // bills.
    for (int i = 0; i < 3; ++i) bills.AddRentPayment();
    auto& rooms = *Game::VelmoraController::Instance->officeUpgrade;
    // Gives the shop its first extra room, whose floor is needed to find the middle for the table.
    rooms.ShopAreaLevelUpgraded();
    const auto& floor = rooms.shopAreas.front().floor;
    const auto middle = (floor.from + floor.to) * 0.5f;
    Furniture::Table.Make({middle.x, 0, middle.y});  // below the room's number on the floor plan
    for (const std::string language : {"ar", "en", "fr", "es", "it"}) {
        Engine::Preferences::SetString("PLAYER_LOCALE", language);
        // The language changes while the game runs; the pages have to take it over when they are
        // opened again.
        Engine::Localisation::Select(language);
        TakeAll("-" + language);
    }
}

class ComputerOnNarrowScreenTest : public ComputerTest {
protected:
    // Set in the constructor, because the width must be known before SetUp starts the game.
    ComputerOnNarrowScreenTest() { width = 960; }
};
TEST_F(ComputerOnNarrowScreenTest, LongShopNameStaysOnTheScreenWhileItIsWritten) {
    Engine::Input::SetTouchScreen(false);
    Use();
    Open("Store manager");
    Press("shop sign");
    Play(0.6f);
    // Added to the present name, giving VELMORA & Daughters with 19 letters.
    Engine::Input::FeedText(" & Daughters");
    Play(2);
    const auto& letters = *Scenes::FindObject("shop sign")->GetInChildren<Engine::SolidText>();
    // The places before the first and after the last letter must both lie within the window, so
    // the whole name is in sight while it is typed.
    for (const std::size_t end : {std::size_t{0}, letters.Text().size()}) {
        const auto place = Engine::Camera::WorldToScreen(letters.CaretPlace(end));
        // A point may have no place on the screen, so this is checked before its x is read.
        ASSERT_TRUE(place);
        EXPECT_GT(place->x, 0);
        EXPECT_LT(place->x, static_cast<float>(width));
    }
}

class ComputerOnPhoneTest : public ComputerPictureTest {
protected:
    // Only the width differs from the other picture tests, so the pages must arrange themselves
    // for it.
    ComputerOnPhoneTest() { width = 1600; }
};
TEST_F(ComputerOnPhoneTest, ComputerPagesOpenWithoutErrorsOnAPhone) { TakeAll("-phone"); }

}  // namespace
}  // namespace Velmora
