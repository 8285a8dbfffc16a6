/*
 * Plays through the work in the real shop, mostly at the register: queueing, scanning, paying,
 * stocking shelves, and saving in the middle of it all. Many tests follow one path: open the shop,
 * send a customer, wait until his goods lie on the counter, sit down, scan, take the money.
 * Register(), Profile() and Hands() give access to the state that the tests share with the game.
 * SaveAndContinueQuietly replaces the objects in the shop, so tests look up customers, slots and
 * screens again after it. Waiting is done by PlayUntil with a limit in seconds.
 */
#include <algorithm>

#include "content/furniture/Furniture.h"
#include "content/people/Customers.h"
#include "engine/app/Application.h"
#include "engine/app/Display.h"
#include "engine/core/Random.h"
#include "engine/navigation/Navigation.h"
#include "engine/physics/Rigidbody.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Renderer.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/scene/Time.h"
#include "engine/text/Localisation.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "framework/Abilities/ICashierPlayer.h"
#include "framework/Camera/ILookHandler.h"
#include "framework/Interaction/HoverInfo.h"
#include "framework/Interaction/IInteractable.h"
#include "framework/Interaction/IInteractionHandler.h"
#include "framework/Movement/Walker.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/SaveSystem/SaveableObject.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/UISystem/PositionAtScreenPoint.h"
#include "framework/World/WorldManager.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/Carryable/Carryable.h"
#include "store/Game/Customer/CustomerOpinion.h"
#include "store/Game/Customer/CustomerShop.h"
#include "store/Game/Customer/CustomerSpawnerShop.h"
#include "store/Game/Input/InputManager.h"
#include "store/Game/Office/Cashier/MetalBasket.h"
#include "store/Game/Office/MarketOpenSign.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Game/Office/Workers/WorkersManager.h"
#include "store/Game/PlaceableController/PlaceableAreaController.h"
#include "store/Game/PlaceableController/PlaceableInteract.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/ScriptableObjects/Products/ProductData.h"
#include "store/ScriptableObjects/Workers/BaseWorkersScriptableObject.h"
#include "store/Tutorial/TutorialEvents.h"
#include "store/Tutorial/TutorialHUD.h"
#include "store/UI/CashRegister/CashRegisterScreenContentTemplate.h"
#include "store/UI/CashRegister/CashRegisterScreenUI.h"
#include "store/UI/StartNextDay/DailyReportEvents.h"
#include "store/UI/TopInfo/PlayerTopInfoUI.h"
#include "tests/game/FinishSaving.h"
#include "tests/game/GamePlayTest.h"
#include "tests/game/ShopPlayTest.h"

namespace Velmora::Game {
namespace {

using Engine::Scenes;
using Engine::Vec3;
using Inputs::PlayerActionType;
using Trekmont::LevelManager;
using Trekmont::WorldManagement::DayStatus;
using Trekmont::WorldManagement::WorldManager;

/// The real shop, without other customers.
class CheckoutTest : public ShopPlayTest {
protected:
    using ShopPlayTest::ShopPlayTest;
    // Calls GamePlayTest::SetUp directly, past ShopPlayTest. The seed is set before the shop is
    // entered, so that random choices made from then on are the same in each run.
    void SetUp() override {
        GamePlayTest::SetUp();
        Engine::Random::Seed(3);
        EnterQuietShop(true);
    }
    // Answers the first shelf slot with at least three products, and throws if there is none. It
    // searches anew at each call, so once a test has taken goods, a second call may answer another
    // slot; tests that empty a slot keep the reference.
    static PlaceableInteractInfo& FullSlot() {
        for (auto* slot : Scenes::FindAll<PlaceableInteractInfo>()) {
            if (slot->placeableAreaController->Is(PlaceableType::Shelf) && slot->ProductsInfoList().size() > 2)
                return *slot;
        }
        throw std::out_of_range("no full slot");
    }
    // Refers to the profile's own record, so writing to it changes what the shop charges. The
    // product must be in the profile's list.
    static ProductSaveData& PriceOf(const Data::Products::ProductData& product) {
        return *Profile().productsSaveDataHolder.GetProductBySpecialId(product.specialId);
    }
};

TEST_F(CheckoutTest, PlayerCanScanGoodsAndTakeMoneyWithTheButtons) {
    EXPECT_EQ(VelmoraController::Instance->marketOpenStatus, MarketOpenStatus::Close);
    OpenShop();
    EXPECT_EQ(VelmoraController::Instance->marketOpenStatus, MarketOpenStatus::Open);
    EXPECT_EQ(WorldManager::Instance->CurrentDayStatus(), DayStatus::DayStarted);

    const auto product = FullSlot().TopProduct()->Product();
    // The price has cents on purpose: with whole dollars, the exact balance and the rounded report
    // further down couldn't be told apart.
    PriceOf(product).playerEnteredPrice = 10.25f;
    PriceOf(product).avarageSellPrice = 20;
    // A Ref turns empty when its object is destroyed. That is how the test notices near its end
    // that both customers have left the shop.
    const Engine::Ref<CustomerShop> customer = SendCustomer(product, 2);
    const Engine::Ref<CustomerShop> next = SendCustomer(product, 1, 3);
    ASSERT_TRUE(PlayUntil([] { return Register().HasItemInCashier(); }, 120));
    // Taken from the counter rather than assumed to be 2, since a customer may bring fewer
    // products than he was sent for. The sums below are worked out from this number.
    const int ordered = Register().ItemCountInCasiher();

    SitDown();
    ASSERT_EQ(Mode(), PlayerActionType::ManageCashRegister);
    EXPECT_TRUE(IsShown("Leave"));
    Press("pause");
    Play(0.5f);
    EXPECT_EQ(Engine::Time::Scale(), 0);
    Press("resume");
    Play(0.5f);
    EXPECT_TRUE(IsShown("Leave"));
    const double money = Profile().money;
    ScanAll();
    const auto& counterBag = *Register().metalBasket->GetCurrentSkinnedMeshRenderer();
    EXPECT_TRUE(counterBag.Owner().IsActive());
    // The bag's shape is checked twice: right after the last scan it is still open, above 90, and
    // 1.5 seconds later, when the product has arrived, it is at 0.
    Play(0.2f);
    EXPECT_GT(counterBag.BlendWeight(0), 90) << "the last one is still on its way into the bag";
    const auto& display = *Scenes::FindFirst<UI::CashRegisterScreenUI>();
    EXPECT_EQ(display.digitalScreenFrontText->Text(), ordered == 2 ? "$20.50" : "$10.25");
    Play(1.5f);
    EXPECT_EQ(counterBag.BlendWeight(0), 0);
    const auto& hisBag = Register().customersPointHolder.customerPoints.front().customer->Hands().metalBasket->Owner();
    // Remembers where the bag belongs in the customer's hand. Taking the money moves it to the
    // counter first, and half a second later it must be back at exactly this place.
    const Vec3 hand = hisBag.LocalPosition();
    Press("Take money");
    EXPECT_FALSE(IsShown("Take money"));
    EXPECT_LT(glm::distance(hisBag.Position(), counterBag.Owner().Position()), 0.3f) << "from the counter";
    EXPECT_EQ(Profile().money, money + 10.25 * ordered);
    // Two products come to 20.50, which the report rounds to 21; one comes to 10.25, rounded to
    // 10. The balance checked above keeps the cents.
    EXPECT_EQ(Report().totalSalesPrice, ordered == 2 ? 21 : 10) << "in whole dollars, as the balance above is";
    EXPECT_EQ(Report().numberOfProductsSold, ordered);
    EXPECT_EQ(display.digitalScreenFrontText->Text(), "$0.00");

    Play(0.5f);
    EXPECT_TRUE(hisBag.IsActive());
    EXPECT_EQ(hisBag.LocalPosition(), hand);

    // The second customer moves up; the player leaves halfway and comes back for the rest.
    ASSERT_TRUE(PlayUntil([] { return Register().HasItemInCashier(); }, 120));
    // Worked out before anything of the second order is scanned, because scanning lowers the
    // count. With two products from the first customer and one from the second, it is 10.25 * 3 =
    // 30.75, compared with the balance from before the first payment.
    const double price = 10.25 * (ordered + Register().ItemCountInCasiher());  // one may be left in a fitting room
    const int unscanned = Register().ItemCountInCasiher();
    Press("exchange gems");
    // The gem exchange covers the register at this moment, so the tap must end at that screen and
    // leave the count alone.
    Tap(*Register().CounterProducts().back());
    EXPECT_EQ(Register().ItemCountInCasiher(), unscanned) << "a touch went through a screen";
    Press("close gem exchange");
    Play(0.5f);

    // A captured mouse scans what the crosshair is on.
    const auto& top = *Register().CounterProducts().back();
    Face(top.Owner().PointToWorld({0, top.Product().height / 2, 0}));
    // With the mouse captured there is no pointer to aim with, so the view is first turned to the
    // middle of the product's height and the click goes to whatever is straight ahead.
    Engine::Input::CaptureMouse(true);
    Play(0.2f);
    Tap(Engine::KeyCode::Mouse0);
    Play(0.2f);
    EXPECT_EQ(Register().ItemCountInCasiher(), unscanned - 1);
    Engine::Input::CaptureMouse(false);
    // One product is scanned and the others are not. Getting up and sitting down again must
    // neither lose the scanned one nor charge it twice, which the balance shows after payment.
    Press("Leave");
    EXPECT_EQ(Mode(), PlayerActionType::Normal);
    EXPECT_FALSE(IsShown("Leave"));
    SitDown();
    ScanAll();
    Press("Take money");
    EXPECT_NEAR(Profile().money, money + price, 0.001);
    Press("Leave");
    EXPECT_TRUE(PlayUntil([&] { return !customer && !next; }, 90));
    EXPECT_FALSE(Register().HasCustomer());

    const int id = Register().CashierID();
    EXPECT_GT(id, 0);
    SaveAndContinueQuietly();
    EXPECT_EQ(Register().CashierID(), id);
    EXPECT_NEAR(Profile().money, money + price, 0.001);
    EXPECT_TRUE(Scenes::FindFirst<MarketOpenSign>()->IsOpen()) << "it is still the same day";
    // The same day survived the save above with the shop open; the start of a new day is what
    // closes it.
    WorldManager::OnNextDayStarted();
    EXPECT_EQ(VelmoraController::Instance->marketOpenStatus, MarketOpenStatus::Close);
}

TEST_F(CheckoutTest, CustomerStopsBesideThePlayerBlockingHisDestination) {
    auto& place = Scenes::Add("place");
    place.SetPosition({-1, 0, 1.5f});
    Me().characterMotor->Teleport(place.Position(), Engine::NoRotation);
    const auto& guest = CustomerFigures().front()->Make({-1, 0, 4});
    // He starts 2.5 units away and is sent to the very spot where the player stands. He has to
    // give up about 0.58 short of it instead of pushing on, and the player must not be shoved
    // aside.
    guest.Get<Trekmont::Walker>()->GoTo(&place);
    EXPECT_TRUE(PlayUntil([&] { return !guest.Get<Trekmont::Walker>()->IsWalking(); }, 10));
    EXPECT_NEAR(glm::distance(guest.Position(), place.Position()), 0.58f, 0.05f);
    EXPECT_LT(glm::distance(Me().Owner().Position(), place.Position()), 0.01f);
}

TEST_F(CheckoutTest, LostExperienceIsShownWithItsReason) {
    // Each change of experience gets the next child of "experience", so 0 is the complaint and 1
    // the plain gain. A hidden reason counts as no text, whatever its label still contains.
    const auto shown = [](std::size_t change) {
        const auto* reason = Scenes::FindObject("experience")->Child(change).Find("reason");
        return reason->ActiveSelf() ? reason->Get<Engine::Label>()->Text() : "";
    };
    CustomerOpinion().FindsTooExpensive(FullSlot().TopProduct()->Product());
    EXPECT_EQ(shown(0), "Complaints: prices");
    PlayerDatabase::AddNewSkillPoint(8);
    EXPECT_EQ(shown(1), "");
}

TEST_F(CheckoutTest, AimingAboveTheCounterTargetsItOnlyFromBehind) {
    const auto& desk = Register().Owner();
    // One point in the air above the counter, viewed from two sides. From the player's place it
    // stands for the counter; from the customers' side, aiming there must not select anything, or
    // the person serving couldn't be targeted.
    const Vec3 atEyeLevel = desk.PointToWorld({0.1f, 1.65f, 0});
    LookAt(atEyeLevel, Register().playerPoint->Position());
    EXPECT_EQ(Hovered(), &desk);
    LookAt(atEyeLevel, desk.PointToWorld({0.1f, 0, 1.3f}));
    EXPECT_EQ(Hovered(), nullptr) << "it hides who serves there";
}

TEST_F(CheckoutTest, StuckButtonMakesASeatedPlayerGetUp) {
    SitDown();
    ASSERT_EQ(Mode(), PlayerActionType::ManageCashRegister);
    Press("pause");
    Play(0.5f);
    Press("i'm stuck");
    Play(0.5f);
    EXPECT_EQ(Mode(), PlayerActionType::Normal);
}

TEST_F(CheckoutTest, DoorSignCanBeTargetedFromBesideAndInFront) {
    const auto& sign = Scenes::FindFirst<MarketOpenSign>()->Owner();
    const Engine::Vec3 board = sign.PointToWorld({0, -0.12f, 0.06f});
    // The tutorial's marker floats away from the board, and a new player aims at the marker. Both
    // points must lead to the sign from each of the three places.
    const Engine::Vec3 lesson = sign.PointToWorld(sign.Get<Tutorial::TutorialHUD>()->offset);
    for (const Engine::Vec3 from :
         {Engine::Vec3(-1.4f, 0, 0.06f), {-2, 0, 0.3f}, {-0.6f, 0, 1.1f}}) {  // beside and in front of the open door
        for (const auto& place : {board, lesson}) {
            LookAt(place, sign.PointToWorld(from));
            EXPECT_EQ(Hovered(), &sign) << from.x << " " << place.y;
        }
    }
}

TEST_F(CheckoutTest, ClosedShopStaysClosedForTheRestOfTheDay) {
    OpenShop();
    OpenShop();  // the same sign closes it
    // Searches all message labels for a part of the text, so other messages on the screen don't
    // disturb the check.
    const auto isTold = [](const char* text) {
        const auto toasts = Scenes::FindObject("messages")->GetAllInChildren<Engine::Label>();
        return std::ranges::any_of(toasts, [&](auto* toast) { return toast->Text().find(text) != std::string::npos; });
    };
    EXPECT_TRUE(isTold("ends at 09:00 pm"));
    SaveAndContinueQuietly();
    EXPECT_EQ(WorldManager::Instance->CurrentDayStatus(), DayStatus::DayStarted);
    // The day goes on after the load, but the shop has been closed already. The two states are
    // stored separately, and the morning's reminder must not appear again on the same day.
    EXPECT_FALSE(Scenes::FindFirst<MarketOpenSign>()->IsOpen());
    EXPECT_EQ(VelmoraController::Instance->marketOpenStatus, MarketOpenStatus::Close);
    EXPECT_FALSE(IsShown("morning"));
    WorldManager::Instance->StartNextDay();
    Play(4);
    EXPECT_TRUE(isTold("bills to pay"));
    // Half a minute passes without the reminder going away. Only opening the shop removes it, as
    // the last lines of the test show.
    Play(30);
    EXPECT_TRUE(IsShown("morning")) << "the clock waits for him";
    EXPECT_EQ(Scenes::FindObject("morning")->FindDeep("text")->Get<Engine::Label>()->Text(),
              "Day 2. The shop is closed. Open it with the sign on the door.");
    OpenShop();
    Frames(2);
    EXPECT_FALSE(IsShown("morning"));
}

TEST_F(CheckoutTest, PromptNamesTheActionOfTheNextTap) {
    const auto say = [](const char* part) {
        return Scenes::FindObject("prompt")->FindDeep(part)->Get<Engine::Label>()->Text();
    };
    const auto word = [say] { return say("text"); };
    const auto under = [](const char* key) {
        return Scenes::FindObject(key)->FindDeep("label")->Get<Engine::Label>()->Text();
    };
    LookAtSlot(FullSlot());
    // A hold of 0.11 seconds is a tap that takes one product. The second button is then the likely
    // next one, so the prompt has to use that button's word instead of the main button's.
    Hold("interact 2", 0.11f);
    Frames(8);
    ASSERT_EQ(Hands().CollectedProductsCount(), 1);
    EXPECT_EQ(word(), under("interact 2")) << "whose large button stays under the thumb";
    FullSlot().Owner().Get<PlaceableInteract>()->SetDescriptionTextSecondButton("soft");
    EXPECT_EQ(say("description"), "soft");
    // Looking away for a second ends the series of taps. On return the prompt names the main
    // action again, and the description set by hand is gone.
    Me().lookHandler->SetLook(0, -80);
    Play(1);
    LookAtSlot(FullSlot());
    EXPECT_EQ(word(), under("interact"));
    EXPECT_NE(say("description"), "soft");
}

TEST_F(CheckoutTest, HatsLieOnTheLidsOfShoeBoxes) {
    // Makes the product with the given index among those of one kind, away from the counter. at()
    // throws if the catalogue has too few of them.
    const auto make = [](ProductsLocation kind, std::size_t index) -> ProductsInfo& {
        std::vector<const Data::Products::ProductData*> all;
        for (const auto& entry : ContainerManager::Instance->baseProductsScriptableObjects->allProductsDataList)
            if (entry->productData.productsLocation == kind) all.push_back(&entry->productData);
        return *all.at(index)->productPrefab->Make({0, 5, 5}).Get<ProductsInfo>();
    };
    SitDown();
    for (const std::size_t hat : {0, 1, 2, 3, 4}) {
        CustomerCartHolder cart;
        auto& onTop = make(ProductsLocation::Hat, hat);
        auto& shoes = make(ProductsLocation::Shoes, 0);
        // The hat goes into the cart first, so a register that simply piled things up in cart
        // order would put it underneath. The shoes must end at height 0 and the hat at the height
        // of their box.
        for (auto* item : {&onTop, &shoes}) cart.AddItemToCart(item->Product(), 5, item);
        Register().LayGoods(cart);
        Play(2);
        EXPECT_NEAR(shoes.Owner().LocalPosition().y, 0, 0.01f) << hat;
        EXPECT_NEAR(onTop.Owner().LocalPosition().y, shoes.Product().height, 0.01f) << hat;
        onTop.Owner().Destroy();
        shoes.Owner().Destroy();
        // Gives the destroyed goods time to disappear, so that the next pair is laid on an empty
        // counter.
        Frames(2);
    }
}

TEST_F(CheckoutTest, PromptAsksThePlayerToPutDownTheBoxBeforeStocking) {
    Furniture::StorageBox.Make({0.2f, 0, 1}).Get<Carryable>()->Carry(Me());
    Play(0.5f);
    LookAtSlot(EmptySlot("ClothesShelf"));
    EXPECT_EQ(Scenes::FindObject("prompt")->FindDeep("description")->Get<Engine::Label>()->Text(),
              "Put the box down first");
    EXPECT_TRUE(Me().interactionHandler->IsUseBlocked()) << "the key says it, too";
}

TEST_F(CheckoutTest, ExtraTapsOnAnEmptyShelfDoNotPutProductsBack) {
    auto& slot = FullSlot();
    LookAtSlot(slot);
    // The position is read once and kept. The taps then hit the same spot even when the button
    // there changes its meaning or goes away, as a thumb would.
    const Engine::Vec2 corner = Scenes::FindObject("interact 2")->Get<Engine::Rect>()->ScreenPosition();
    const auto tap = [&] {
        Engine::Input::FeedPointer(1, corner, true);
        Play(0.1f);
        Engine::Input::FeedPointer(1, corner, false);
        Play(0.4f);
    };
    Hold("interact 2", 0.11f);
    Frames(8);
    while (slot.PlacedProductsCount() > 0 && Hands().CollectedProductsCount() < 20) tap();
    ASSERT_EQ(slot.PlacedProductsCount(), 0);
    const int taken = Hands().CollectedProductsCount();
    // These four taps come about half a second apart and belong to the same series, so they must
    // do nothing. After a pause of one second the same tap puts a product back.
    for (int i = 0; i < 4; ++i) tap();
    EXPECT_EQ(Hands().CollectedProductsCount(), taken);
    EXPECT_EQ(Mode(), PlayerActionType::ProductCarrying);
    Play(1);
    tap();
    EXPECT_EQ(Hands().CollectedProductsCount(), taken - 1) << "after a pause, he means what he sees";
}

TEST_F(CheckoutTest, TutorialSendsThePlayerToACustomerAlreadyAtTheRegister) {
    using enum Tutorial::PlayerTutorialActionType;
    OpenShop();
    SendCustomer(FullSlot().TopProduct()->Product(), 1);
    ASSERT_TRUE(PlayUntil([] { return Register().HasItemInCashier(); }, 120));
    // Pushes the tutorial through its earlier steps while the customer is already waiting. His
    // arrival is over by then, so the next step can't rely on being told about it and has to look
    // at the register. Each step is raised five times in case it asks for more than one.
    for (const auto step : {ProductOrdered, TakedProductsFromCargoBox, PlaceProductsOnShelves, ProductPriceHasChanged})
        for (int i = 0; i < 5; ++i) Tutorial::TutorialEvents::QuestTriggerEvent(step);
    Play(6);
    EXPECT_EQ(Scenes::FindObject("quest")->FindDeep("text")->Get<Engine::Label>()->Text(),
              "A customer is waiting: take your place at the register");
}

TEST_F(CheckoutTest, ScanHintAppearsOnlyWhileGoodsCanBeScanned) {
    OpenShop();
    SendCustomer(FullSlot().TopProduct()->Product(), 2);
    ASSERT_TRUE(PlayUntil([] { return Register().HasItemInCashier(); }, 120));
    // The mouse is moved before each check, so that a missing hint can't be due to missing mouse
    // input.
    Engine::Input::FeedMouseMove({1, 0});
    Frames(2);
    EXPECT_FALSE(IsShown("scan")) << "he still stands";
    SitDown();
    Engine::Input::FeedMouseMove({1, 0});
    Frames(2);
    EXPECT_TRUE(IsShown("scan"));
    const int unscanned = Register().ItemCountInCasiher();
    const Engine::Vec2 beside = Engine::Application::ScreenPixels() * Engine::Vec2(0.5f, 0.3f);
    // Press and release at one point. The count must stay the same, since a click counts only on
    // the goods themselves.
    for (const bool down : {true, false}) {
        Engine::Input::FeedPointer(0, beside, down);
        Play(0.2f);
    }
    EXPECT_EQ(Register().ItemCountInCasiher(), unscanned) << "a click beside the goods";
    ScanAll();
    Engine::Input::FeedMouseMove({1, 0});
    Frames(2);
    EXPECT_FALSE(IsShown("scan"));
}

class CheckoutInNarrowWindowTest : public CheckoutTest {
protected:
    // The size is set in the constructor because SetUp, which runs after it, already enters the
    // shop.
    CheckoutInNarrowWindowTest() {
        width = 960;
        height = 1080;
    }
};

TEST_F(CheckoutInNarrowWindowTest, RegisterAndScanHintAreWhollyOnTheScreen) {
    OpenShop();
    SendCustomer(FullSlot().TopProduct()->Product(), 1);
    ASSERT_TRUE(PlayUntil([] { return Register().HasItemInCashier(); }, 120));
    SitDown();
    Engine::Input::FeedMouseMove({1, 0});
    Frames(3);
    const auto hint = Trekmont::UISystem::AreaOnScreen(*Scenes::FindObject("scan")->Get<Engine::Rect>());
    EXPECT_TRUE(hint.min.x > 0 && hint.max.x < static_cast<float>(width)) << hint.min.x;
    const auto& total = Scenes::FindFirst<UI::CashRegisterScreenUI>()->totalPriceText->Owner();
    const auto& bill = *total.GetInParents<Engine::Canvas>();
    // The bill is a canvas standing in the world, so its width is converted from canvas units: 400
    // units at a scale of 0.001 are 0.4 wide, which puts the left edge at x = -0.2. value() throws
    // if that point isn't in front of the camera.
    const Vec3 left(-bill.worldSize.x * bill.worldScale / 2, 0, 0);
    EXPECT_GT(Engine::Camera::WorldToScreen(bill.Owner().PointToWorld(left)).value().x, 0);
}

TEST_F(CheckoutTest, TapOnGoodsRightBesideLeaveScansThem) {
    OpenShop();
    SendCustomer(FullSlot().TopProduct()->Product(), 1);
    ASSERT_TRUE(PlayUntil([] { return Register().HasItemInCashier(); }, 120));
    SitDown();
    const auto& leave = *Scenes::FindObject("Leave")->Get<Engine::Rect>();
    const float away = 2 * Engine::Display::PixelsPerMillimetre();
    // A point 2 mm to the left of the drawn button. The size is in canvas units and the position
    // in pixels: a width of 200 at scale 2 reaches 200 pixels from the centre, and the 2 mm are
    // added to that.
    const Engine::Vec2 beside =
        leave.ScreenPosition() - Engine::Vec2(leave.size.x / 2 * Engine::Canvas::Scale() + away, 0);
    const auto& item = Register().CounterProducts().front()->Owner();
    const auto missing = [&] { return beside - Engine::Vec2(Engine::Camera::WorldToScreen(item.Position()).value()); };
    auto& eyes = *Me().lookHandler;
    // Turns the view until the product appears under that point. Each frame corrects a twentieth
    // of the remaining distance in pixels, and the loop ends within 2 pixels or after 100 frames.
    // The horizontal angle is y in LookAngle but the first argument of SetLook.
    for (int i = 0; i < 100 && glm::length(missing()) > 2; ++i) {
        const auto turn = missing() * 0.05f;
        eyes.SetLook(eyes.LookAngle().y - turn.x, eyes.LookAngle().x - turn.y);
        Frames(1);
    }
    Tap(beside);
    Play(0.5f);
    EXPECT_EQ(Register().ItemCountInCasiher(), 0);
    ASSERT_EQ(Mode(), PlayerActionType::ManageCashRegister);
    // The same touch as before, now with an empty counter. It is close enough to the button to
    // count as "Leave", so the first tap shows that goods come before this margin.
    Tap(beside);
    Play(0.5f);
    EXPECT_EQ(Mode(), PlayerActionType::Normal) << "nothing lies there now";
}

/// The customer behind loses patience, and the player gets up for a while before taking the money.
TEST_F(CheckoutTest, OrderStaysPayableWhenTheNextCustomerLeaves) {
    OpenShop();
    const auto product = FullSlot().TopProduct()->Product();
    PriceOf(product).playerEnteredPrice = 5;
    PriceOf(product).avarageSellPrice = 20;
    for (std::size_t figure : {2, 3}) SendCustomer(product, 1, figure);
    ASSERT_TRUE(
        PlayUntil([] { return Register().HasItemInCashier() && Register().customersPointHolder.HasCustomer(1); }, 120));
    SitDown();
    ScanAll();
    // Place 1 is the second in the queue. Sending him away must not clear the finished order of
    // the customer in place 0.
    Register().customersPointHolder.customerPoints[1].customer->SetNewMoveTarget(CustomerWalkStatus::GoingToTheExit);
    EXPECT_TRUE(Register().HasCustomer());
    Press("Leave");
    SitDown();
    const double money = Profile().money;
    Press("Take money");
    // Exactly one product at 5 dollars: the customer who left took his own away unpaid.
    EXPECT_EQ(Profile().money, money + 5);
    EXPECT_FALSE(Register().HasCustomer());
}

TEST_F(CheckoutTest, PlayerIsToldThatABusyCounterCannotBeMoved) {
    OpenShop();
    SendCustomer(FullSlot().TopProduct()->Product(), 1);
    ASSERT_TRUE(PlayUntil([] { return Register().HasItemInCashier(); }, 120));
    const auto& desk = Register().Owner();
    LookAt(desk.PointToWorld({0, 0.7f, 0}), desk.PointToWorld({0, 0, -1.3f}));
    // The refusal may come in either of two forms, by the prompt or as a toast. Neither may be
    // visible before the key is pressed, or the check afterwards would prove nothing.
    const auto isTold = [] { return Scenes::FindObject("refusal")->Get<Engine::CanvasGroup>()->alpha > 0; };
    EXPECT_FALSE(isTold() || IsShown("toast"));
    Tap(Engine::KeyCode::F);
    Play(0.3f);
    EXPECT_EQ(Mode(), PlayerActionType::Normal);
    EXPECT_TRUE(isTold() || IsShown("toast"));
}

TEST_F(CheckoutTest, NextCustomerMovesUpAfterThePreviousHasLeft) {
    OpenShop();
    const auto product = FullSlot().TopProduct()->Product();
    for (const std::size_t figure : {2, 3}) SendCustomer(product, 1, figure);
    auto& places = Register().customersPointHolder.customerPoints;
    ASSERT_TRUE(PlayUntil(
        [&] { return Register().HasItemInCashier() && places[1].customer && !places[1].customer->IsWalking(); }, 120));
    // Both are copied before the payment, because the queue moves its entries forward at once and
    // the places then name other people.
    const auto leaves = places[0].customer, next = places[1].customer;
    Register().TakeMoneyFromCustomer();
    EXPECT_EQ(places[0].customer, next) << "nobody else takes his turn";
    // The next customer owns the first place immediately but starts walking a little later. By
    // then the one who paid must be more than 0.9 away from the counter, so that they don't
    // collide.
    ASSERT_TRUE(PlayUntil([&] { return next->IsWalking(); }, 1.5f)) << "the queue doesn't get slower";
    EXPECT_GT(glm::distance(leaves->Owner().Position(), places[0].pointTransform->Position()), 0.9f);
}

TEST_F(CheckoutTest, KeyHintsAreMirroredForRightToLeftLanguages) {
    SitDown();
    Engine::Input::FeedMouseMove({1, 0});
    const auto& hint = *Scenes::FindObject("Leave");
    const auto across = [](const Engine::SceneObject& part) { return part.Get<Engine::Rect>()->ScreenPosition().x; };
    // English comes twice, so that the way back from the mirrored layout is tested as well.
    for (const std::string language : {"en", "ar", "en"}) {
        Engine::Localisation::Select(language);
        Frames(3);
        TakePicture("hints-" + language);
        const bool fromRight = language == "ar";
        // Two things change sides: the hint as a whole moves to the right half of the screen, and
        // within it the key stands to the right of its label.
        EXPECT_EQ(across(hint) > Engine::Application::ScreenPixels().x / 2, fromRight) << language;
        EXPECT_EQ(across(*hint.Find("key")) > across(*hint.Find("label")), fromRight) << language;
    }
}

/// The first customer's products are half scanned by then.
TEST_F(CheckoutTest, TheQueueIsStillThereAfterALoad) {
    OpenShop();
    const auto product = FullSlot().TopProduct()->Product();
    PriceOf(product).playerEnteredPrice = 5;
    PriceOf(product).avarageSellPrice = 20;
    SendCustomer(product, 2, 2);
    ASSERT_TRUE(PlayUntil([] { return Register().HasItemInCashier(); }, 120));
    SendCustomer(product, 1, 3);
    ASSERT_TRUE(PlayUntil([] { return Register().customersPointHolder.HasCustomer(1); }, 120));
    // The first customer's goods plus the one product of the second, counted before a scan takes
    // anything away. With two on the counter it is 3, so 15 dollars must come in by the end.
    const auto goods = Register().CounterProducts().size() + 1;
    Register().Scan(*Register().NextToScan());
    const int unscanned = Register().ItemCountInCasiher();
    SaveAndContinueQuietly();
    EXPECT_EQ(Register().ItemCountInCasiher(), unscanned);
    // The product scanned before saving has to be on the bill after the load, although it no
    // longer lies on the counter.
    EXPECT_EQ(Scenes::FindFirst<UI::CashRegisterScreenUI>()->digitalScreenFrontText->Text(), "$5.00");

    const double money = Profile().money;
    for (const bool isLast : {false, true}) {
        ASSERT_TRUE(PlayUntil([] { return Register().HasItemInCashier(); }, 30));
        // Tells whether somebody is waiting besides the customer being served: true for the first
        // of the two, false for the last.
        EXPECT_EQ(Register().HasCustomerInPoints(), !isLast);
        while (auto* item = Register().NextToScan()) Register().Scan(*item);
        Register().TakeMoneyFromCustomer();
    }
    EXPECT_EQ(Profile().money, money + 5 * static_cast<double>(goods));
}

TEST_F(CheckoutTest, EveryProductNameFitsTheRegistersScreen) {
    auto& line = *Scenes::FindFirst<UI::CashRegisterScreenUI>()->cashierUiTemplates.front();
    for (const char* language : {"en", "es", "fr", "it", "ar"}) {
        Engine::Localisation::Select(language);
        for (const auto& entry : ContainerManager::Instance->baseProductsScriptableObjects->allProductsDataList) {
            line.Begin(entry->productData, 1234.5);
            const auto& name = *line.modelNameText;
            // A label may shrink its text down to smallestSize, so the measured width is scaled to
            // that size: 300 wide at size 24 becomes 200 at size 16. The name must fit then, with
            // 1 unit of tolerance.
            const float smallest = name.Measure(name.Text()).x * name.smallestSize / name.fontSize;
            EXPECT_LE(smallest, name.Owner().Get<Engine::Rect>()->LayoutSize().x + 1) << name.Text();
        }
    }
}

TEST_F(CheckoutTest, FirstCustomerIsStillFirstAfterALoad) {
    OpenShop();
    const auto product = FullSlot().TopProduct()->Product();
    // Identifies the front customer's order by the saved identity of a product. Pointers are no
    // use for this, since a load creates new objects.
    const auto onCounter = [] {
        return Register().CounterProducts().at(0)->Owner().Get<Trekmont::SaveableObject>()->GetGuid().ToBytes();
    };
    // Six customers for four rounds, so there are still others behind the first one at each save
    // who could wrongly take his place.
    for (int i = 0; i < 6; ++i) SendCustomer(product, 1, i);
    for (int i = 0; i < 4; ++i) {
        ASSERT_TRUE(PlayUntil([] { return Register().HasItemInCashier(); }, 120));
        const auto first = onCounter();
        SaveAndContinueQuietly();
        ASSERT_TRUE(PlayUntil([] { return Register().HasItemInCashier(); }, 30));
        EXPECT_EQ(onCounter(), first) << i;
        Play(3);
        while (auto* item = Register().NextToScan()) Register().Scan(*item);
        Register().TakeMoneyFromCustomer();
    }
}

TEST_F(CheckoutTest, CustomerWhoIsShutInKeepsHisGoodsAfterALoad) {
    constexpr std::size_t Impatient = 1;
    OpenShop();
    auto& customer = SendCustomer(FullSlot().TopProduct()->Product(), 1, Impatient);
    // Waits until he is on his way to the register, because from then on he has his product with
    // him.
    ASSERT_TRUE(PlayUntil([&] { return customer.WalkStatus() == CustomerWalkStatus::MovingToCashier; }, 120));
    customer.Owner().SetPosition({6.5f, 0, 5.2f});
    Furniture::ClothesShelf.Make({4.6f, 0, 6}, Engine::FromEuler({0, 90, 0}));  // in the storage room's doorway
    Play(5);
    ASSERT_FALSE(customer.IsWalking());
    SaveAndContinueQuietly();
    EXPECT_EQ(Scenes::FindFirst<CustomerShop>()->CustomerCarts().GetTotalProductCount(), 1);

    // He is looked up again, as the load has replaced him. This time he stands in the shop and the
    // shelves block the entrance, so his way to the register is free and he must finish his
    // purchase.
    Scenes::FindFirst<CustomerShop>()->Owner().SetPosition({0, 0, 3.5f});
    for (const float x : {-4.2f, -5.0f}) Furniture::ClothesShelf.Make({x, 0, 1.5f}, Engine::FromEuler({0, 90, 0}));
    SaveAndContinueQuietly();
    EXPECT_TRUE(PlayUntil([] { return Register().HasItemInCashier(); }, 30)) << "only the entrance is blocked";
}

TEST_F(CheckoutTest, PlayerStillSitsAtTheRegisterAfterALoad) {
    OpenShop();
    SendCustomer(FullSlot().TopProduct()->Product(), 2);
    ASSERT_TRUE(PlayUntil([] { return Register().HasItemInCashier(); }, 120));
    const auto& desk = Register().Owner();
    LookAt(desk.PointToWorld({0, 0.7f, 0}), desk.PointToWorld({0, 0, -1.3f}));
    Press("interact");
    EXPECT_LT(Me().Owner().Position().y, 0.1f) << "he drops into his seat";
    // Saved immediately after sitting down, without playing a single second in between. The load
    // has to bring back the mode as well as the place, and the register must then work as usual.
    SaveAndContinueQuietly();
    ASSERT_EQ(Mode(), PlayerActionType::ManageCashRegister);
    EXPECT_LT(glm::distance(Me().Owner().Position(), Register().playerPoint->Position()), 0.1f);
    ASSERT_TRUE(PlayUntil([] { return Register().HasItemInCashier(); }, 30));
    ScanAll();
    Press("Take money");
    EXPECT_FALSE(Register().HasCustomer());
}

TEST_F(CheckoutTest, PeopleCannotWalkBetweenTheCashierAndTheCounter) {
    const auto& desk = Register().Owner();
    const auto behind = [&](float x) { return desk.PointToWorld({x, 0, -0.85f}); };
    // No walkable ground may lie within 0.2 of the spot right behind the counter where the cashier
    // sits. The path between the two sides, 1.7 apart, has to lead around him and still stay
    // short.
    EXPECT_FALSE(Engine::Navigation::Nearest(behind(0.12f), 0.2f));
    Engine::NavPath path;
    EXPECT_TRUE(Engine::Navigation::FindPath(behind(-0.8f), behind(0.9f), path));
    EXPECT_LT(path.Length(), 5) << "there is a way behind him";
}

TEST_F(CheckoutTest, MessagesDoNotCoverTheBill) {
    SitDown();
    Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage("news", false);
    Play(0.5f);
    const auto& bill = *Scenes::FindFirst<UI::CashRegisterScreenUI>();
    const auto below = Engine::Camera::WorldToScreen(bill.Owner().PointToWorld({0, 0.17f, -0.03f}));
    const auto* message = Scenes::FindObject("messages")->GetInChildren<Engine::Label>();
    // Both are dereferenced below: the point is empty if it can't be projected, and the label is
    // null if no message is shown.
    ASSERT_TRUE(below && message);
    EXPECT_GT(message->Owner().Get<Engine::Rect>()->ScreenPosition().y, below->y);
}

TEST_F(CheckoutTest, HoldingTheKeyPicksUpProductsFromTheFloor) {
    auto& slot = FullSlot();
    // Worked out before the loop takes three products from the top, and compared at the end to
    // prove that none was put back.
    const int left = slot.PlacedProductsCount() - 3;
    const Vec3 heap(0.2f, 0, 1);
    for (const float height : {0.1f, 0.2f, 0.3f}) {
        auto& product = *slot.TopProduct();
        product.MoveTo(ProductPlace::Floor);
        product.Owner().SetPosition(heap + Engine::Up * height);
    }
    Play(2);
    LookAt(heap, {0.2f, 0, 0});
    // The key goes down once and is released at the very end. While it is held, it collects one
    // product after another, and turning to a shelf meanwhile must not switch it to putting things
    // down.
    Engine::Input::FeedKey(Engine::KeyCode::E, true);
    Play(0.8f);
    EXPECT_EQ(Hands().CollectedProductsCount(), 3);
    LookAtSlot(slot);
    Play(0.5f);
    EXPECT_EQ(slot.PlacedProductsCount(), left) << "who still holds the key wants to take, not to put";
    Engine::Input::FeedKey(Engine::KeyCode::E, false);
}

TEST_F(CheckoutTest, TheNextDayBeginsWithAnEmptyCounter) {
    OpenShop();
    auto& customer = SendCustomer(FullSlot().TopProduct()->Product(), 1);
    ASSERT_TRUE(PlayUntil([] { return Register().HasItemInCashier(); }, 120));
    SitDown();
    ScanAll();
    // The order is scanned but not paid when the customer disappears. What he leaves behind, from
    // the filled bag to the sum on the screen, must be cleared when the day changes.
    customer.Destroy();
    UI::DailyReportEvents::OnDailyReportClose();
    Play(1.1f);
    EXPECT_EQ(Mode(), PlayerActionType::Normal);
    EXPECT_FALSE(Register().HasPlayer || Register().HasItemInCashier() || Register().shoppingBagParent->IsActive());
    EXPECT_EQ(Register().ItemCountInCasiher(), 0);
    EXPECT_EQ(Scenes::FindFirst<UI::CashRegisterScreenUI>()->digitalScreenFrontText->Text(), "$0.00");
    const double money = Profile().money;
    Register().TakeMoneyFromCustomer();
    EXPECT_EQ(Profile().money, money) << "nobody is there to pay";
}

TEST_F(CheckoutTest, PlayerCanSitDownAsSoonAsTheDayBegins) {
    UI::DailyReportEvents::OnDailyReportClose();
    SitDown();
    ASSERT_TRUE(Register().HasPlayer);
    // Longer than the 1.1 seconds in which the test above expects the counter to be cleared. A
    // delayed clean-up must not throw out a player who has just sat down.
    Play(1.5f);
    EXPECT_TRUE(Register().HasPlayer);
}

TEST_F(CheckoutTest, PlayerCanSpendAllTheMoneyThatHeSees) {
    const auto shown = [] { return Scenes::FindFirst<UI::TopUI::PlayerTopInfoUI>()->priceText->Text(); };
    // The method adds to the balance, so the difference sets it to 684.60. The display drops the
    // cents and shows 684; after spending that, 0.60 remains and shows as 0, and four times 0.10
    // makes it 1.
    Profile().UpdatePocketMoneyCount(684.6 - Profile().money, false);
    EXPECT_EQ(shown(), "684");
    EXPECT_TRUE(Profile().TryBuy(684, false));
    EXPECT_EQ(shown(), "0");
    for (int i = 0; i < 4; ++i) Profile().UpdatePocketMoneyCount(0.1f, false);
    EXPECT_EQ(shown(), "1") << "the cents add up to whole dollars";
}

TEST_F(CheckoutTest, QueuesEndAtObstacles) {
    auto& points = Register().customersPointHolder.customerPoints;
    const auto walkable = [&] { return std::ranges::count_if(points, &CashierCustomerPoint::pointWalkable); };
    ASSERT_EQ(walkable(), std::ssize(points));
    const Vec3 between = (points[1].pointTransform->Position() + points[2].pointTransform->Position()) * 0.5f;
    auto& shelf = Furniture::ClothesShelf.Make(between, points[1].pointTransform->Rotation());
    const auto take = [&] {
        // Moving and putting back makes the shelf count as placed at this spot; being created
        // there isn't what the test relies on.
        shelf.Get<Placeable>()->StartMove(false);
        Play(0.4f);
    };
    take();
    Press("Put back");
    // The shelf stands between places 1 and 2, so places 0 and 1 remain. The ones beyond it are
    // given up, even those with free floor, because nobody could queue through the shelf.
    EXPECT_EQ(walkable(), 2);
    EXPECT_FALSE(points[2].pointTransform->Child(0).IsActive());
    take();
    Tap(Engine::KeyCode::F);  // packs it
    EXPECT_EQ(walkable(), std::ssize(points));
}

/// Takes from a box, fills a shelf, takes back, throws, and continues a saved game with full hands.
TEST_F(CheckoutTest, PlayerCanStockAShelfFromABoxByHand) {
    auto& shelf = FullSlot();
    const auto product = shelf.TopProduct()->Product();
    // Sets exact amounts to start from: 1 on the shelf and 4 in the box, 5 in all. Each count
    // below follows from these.
    shelf.LoadMembers({product.specialId, 1, false});
    auto& box = *Furniture::StorageBox.Make({0.2f, 0, 1}).Get<PlaceableInteractInfo>();
    box.LoadMembers({product.specialId, 4, false});
    const Vec3 before = shelf.Owner().PointToWorld({0, 0, 1.3f});
    const auto lookAtShelf = [&] { LookAt(shelf.Owner().PointToWorld({0, 0.08f, 0.1f}), before); };
    const auto lookAtBox = [&] { LookAt(box.Owner().Position() + Vec3(0, 0.15f, 0), {0.2f, 0, 0}); };

    lookAtBox();
    for (int i = 1; i <= 3; ++i) {
        Hold("interact 2", 0.11f);
        EXPECT_EQ(Hands().CollectedProductsCount(), i);
    }
    EXPECT_EQ(Mode(), PlayerActionType::ProductCarrying);
    EXPECT_EQ(box.PlacedProductsCount(), 1);
    Play(0.6f);

    lookAtShelf();
    // One goes from hand to shelf: 3 and 1 become 2 and 2. Taking right afterwards is ignored, and
    // after 0.6 seconds it works and gives 3 and 1 again.
    Hold("interact", 0.11f);
    EXPECT_EQ(shelf.PlacedProductsCount(), 2);
    EXPECT_EQ(Hands().CollectedProductsCount(), 2);
    Hold("interact 2", 0.11f);
    EXPECT_EQ(Hands().CollectedProductsCount(), 2) << "not by the same tap";
    Play(0.6f);
    Hold("interact 2", 0.11f);
    EXPECT_EQ(Hands().CollectedProductsCount(), 3);
    EXPECT_EQ(shelf.PlacedProductsCount(), 1);
    Play(0.6f);

    while (Hands().CurrentProduct()) {
        Hold("interact", 0.11f);
        Play(0.2f);
    }
    // Emptying the hands brings the shelf to 4. A further tap in the same series must not start
    // taking; after the pause, three taps in a row may.
    Hold("interact 2", 0.11f);
    EXPECT_EQ(shelf.PlacedProductsCount(), 4) << "one tap too many takes nothing back";
    Play(0.6f);
    for (int i = 0; i < 3; ++i) Hold("interact 2", 0.11f);
    ASSERT_EQ(Hands().CollectedProductsCount(), 3);

    Press("Throw");
    EXPECT_EQ(Hands().CollectedProductsCount(), 2);
    const auto goods = [] { return Scenes::FindAll<ProductsInfo>().size(); };
    Play(2);
    // Counted after the thrown product has had time to land. It has to survive the load on the
    // floor, as do the two in the hands.
    const auto all = goods();
    SaveAndContinueQuietly();
    EXPECT_EQ(Hands().CollectedProductsCount(), 2);
    EXPECT_EQ(goods(), all);
}

TEST_F(CheckoutTest, PlayerIsToldWhenAShelfHoldsAnotherProduct) {
    int filled = 0;
    Tutorial::TutorialEvents::QuestTriggerEvent.Add(nullptr, [&](auto) { ++filled; });
    auto& shelf = FullSlot();
    const auto& known = Profile().productsSaveDataHolder.productsList;
    // Finds a product that the profile knows and that differs from the shelf's, to fill the box
    // with something that doesn't belong there.
    const auto other = std::ranges::find_if(
        known, [&](const auto& product) { return product.specialId != shelf.TopProduct()->Product().specialId; });
    auto& box = *Furniture::StorageBox.Make({0.2f, 0, 1}).Get<PlaceableInteractInfo>();
    box.LoadMembers({other->specialId, 1, false});
    LookAt(box.Owner().Position() + Vec3(0, 0.15f, 0), {0.2f, 0, 0});
    Hold("interact 2", 0.11f);
    Play(0.6f);
    LookAt(shelf.Owner().PointToWorld({0, 0.08f, 0.1f}), shelf.Owner().PointToWorld({0, 0, 1.3f}));
    // Held for a full second, long enough to repeat the action. The product must stay in the hand,
    // no stocking may be reported to the tutorial, and the answer may appear just once.
    Hold("interact", 1);
    EXPECT_EQ(Hands().CollectedProductsCount(), 1);
    EXPECT_EQ(filled, 0);
    int answers = 0;
    for (const auto* label : Scenes::FindAll<Engine::Label>())
        answers += label->Text().find("Another product is here") != std::string::npos;
    EXPECT_EQ(answers, 1) << "however long the button is held, and though the prompt says it already";
}

TEST_F(CheckoutTest, RegisterShowsTheLatestProductsOfALongBill) {
    const auto& display = *Scenes::FindFirst<UI::CashRegisterScreenUI>();
    const auto& catalogue = ContainerManager::Instance->baseProductsScriptableObjects->allProductsDataList;
    // Nine kinds at 10 dollars, then the last kind once more: 100 in all. The repeated product
    // adds to its own line, which therefore shows 20, and the newest line must be the visible one
    // at the end.
    for (std::size_t kind = 0; kind < 9; ++kind) Register().OnModelScanned(catalogue[kind]->productData, 10);
    Register().OnModelScanned(catalogue[8]->productData, 10);
    EXPECT_EQ(display.digitalScreenFrontText->Text(), "$100.00");
    const auto& last = *display.cashierUiTemplates.back();
    EXPECT_EQ(last.ProductId(), catalogue[8]->productData.specialId);
    EXPECT_EQ(last.Sum(), 20);
}

TEST_F(CheckoutTest, CounterCanBeTargetedThroughItsScreenAndGoods) {
    const auto& display = Scenes::FindFirst<UI::CashRegisterScreenUI>()->Owner();
    const auto& desk = Register().Owner();
    // One place on either side of the counter. The screen is in the line of sight both times, but
    // the hit must be credited to the counter.
    for (const float side : {-1.3f, 1.6f}) {
        LookAt(display.PointToWorld({0, 0.28f, 0}), desk.PointToWorld({-0.46f, 0, side}));
        const auto hover = Me().interactionHandler->Hover();
        ASSERT_TRUE(hover);
        EXPECT_EQ(&hover->Interactable->Object(), &desk);
    }
    auto& goods = *FullSlot().TopProduct();
    goods.MoveTo(ProductPlace::Counter, Register().itemDropStartPoint.Get());
    // Otherwise physics would move the product away from the heights that the loop sets.
    goods.productRigidbody->SetKinematic(true);
    for (const float height : {0.0f, 0.4f}) {  // on a pile of hats
        goods.Owner().SetLocalPosition({0, height, 0});
        LookAt(goods.Owner().Position() + Vec3(0, 0.02f, 0), desk.PointToWorld({0.12f, 0, -1.3f}));
        EXPECT_EQ(Hovered(), &desk) << "over what lies there, " << height;
    }
}

TEST_F(CheckoutTest, PlayerIsNotPushedBackWhenStoringTheLastProduct) {
    auto& box = *Furniture::StorageBox.Make({0.2f, 0, 1}).Get<PlaceableInteractInfo>();
    box.LoadMembers({FullSlot().TopProduct()->Product().specialId, 1, false});
    // Closer than in the other tests, 0.8 from the box instead of 1, so that anything that appears
    // on storing the product would push the player.
    LookAt(box.Owner().Position() + Vec3(0, 0.15f, 0), {0.2f, 0, 0.2f});
    Hold("interact 2", 0.11f);
    Play(0.6f);
    const Vec3 before = Me().Owner().Position();
    Hold("interact", 0.11f);
    Play(0.2f);
    EXPECT_EQ(box.PlacedProductsCount(), 1);
    EXPECT_LT(glm::distance(Me().Owner().Position(), before), 0.01f);
}

TEST_F(CheckoutTest, PlayerCanPutAPileOfProductsOnTheFloor) {
    auto& shelf = FullSlot();
    const auto product = shelf.TopProduct()->Product();
    const Vec3 place{-0.3f, 0, 1.2f};
    std::vector<Engine::Ref<ProductsInfo>> pile;
    for (int i = 0; i < 2; ++i) {
        pile.emplace_back(product.productPrefab->Make(place + Vec3(0, 0.1f, 0)).Get<ProductsInfo>());
        Play(0.5f);
        // Looks from one unit behind the spot, so that both products are picked up from, and later
        // put down at, the same place.
        LookAt(place, place - Vec3(0, 0, 1));
        Press("interact");
    }
    ASSERT_EQ(Hands().CollectedProductsCount(), 2);
    Play(0.6f);
    Press("Place");
    Frames(5);
    EXPECT_FALSE(Hands().IsActive());
    Play(0.4f);
    Press("Place");
    EXPECT_EQ(Hands().CollectedProductsCount(), 0);
    EXPECT_EQ(Mode(), PlayerActionType::Normal);
    Play(1);
    for (const auto& item : pile) {
        EXPECT_FALSE(item->Owner().Parent());
        EXPECT_LT(item->Owner().Position().y, 0.2f);
    }
    auto &lower = pile.front()->Owner(), &upper = pile.back()->Owner();
    ASSERT_GT(upper.Position().y, lower.Position().y + 0.01f);
    const Vec3 ground = lower.Position();
    // Called directly on the lower product, since aiming at the pile could pick the upper one. The
    // upper one must then take the freed place within a frame.
    lower.Get<ProductsInfo>()->productInteractable->OnInteract(Me());
    EXPECT_EQ(Hands().CollectedProductsCount(), 1);
    Frames(1);
    EXPECT_LT(glm::distance(upper.Position(), ground), 0.001f) << "it doesn't hang in the air";
    LookAt(ground, ground - Vec3(0, 0, 1));
    Press("interact");
    EXPECT_EQ(Hands().CollectedProductsCount(), 2);
}

TEST_F(CheckoutTest, WorkerHiredTwiceIsPaidOnlyOnce) {
    auto& staff = *Managers::WorkersManager::Instance();
    const auto worker = ContainerManager::Instance->baseAisleWorkerData->allWorkerDataList.front()->workerData;
    const double money = Profile().money;
    auto& list = staff.WorkersSaveDataHolder();
    list.HireWorker(worker, WorkerType::AisleWorker);
    // The second hiring asks for other work but concerns the same person, so neither the salary
    // nor his job changes. Dismissing him from the job he doesn't have must leave him employed.
    list.HireWorker(worker, WorkerType::StorageWorker);
    EXPECT_EQ(Profile().money, money - worker.dailySalary);
    list.DismissalWorker(worker, WorkerType::StorageWorker);
    ASSERT_TRUE(list.HasWorker(worker.specialId)) << "that one does other work";
    list.AllWorkerSaveDataList().front()->fatigue = 0.4f;

    SaveAndContinueQuietly();
    auto& loaded = Managers::WorkersManager::Instance()->WorkersSaveDataHolder();
    ASSERT_EQ(loaded.AllWorkerSaveDataList().size(), 1u);
    EXPECT_NEAR(loaded.AllWorkerSaveDataList().front()->fatigue, 0.4f, 0.03f);
    EXPECT_EQ(loaded.AllWorkerSaveDataList().front()->workerType, WorkerType::AisleWorker);
    loaded.DismissalWorker(worker, WorkerType::AisleWorker);
    EXPECT_FALSE(loaded.HasWorker(worker.specialId));
    // The balance is still lower by a single salary: loading doesn't charge it again, and
    // dismissal doesn't pay it back.
    EXPECT_EQ(Profile().money, money - worker.dailySalary);
}

}  // namespace
}  // namespace Velmora::Game
