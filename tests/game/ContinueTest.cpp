/*
 * Plays a shop at random, saves it, reloads it and checks that the same shop comes back. Each
 * round reseeds the generator, lets the owner act for a while, then takes a snapshot of goods,
 * furniture, figures and clock around a save, which two loads in a row have to reproduce. Rounds
 * build on each other, because the next one goes on in the shop that the last one loaded. The
 * second test instead rewrites a fresh save into an older shape, with new ids and fewer
 * components, and expects goods and furniture to survive it.
 */
#include <cstdlib>
#include <map>
#include <thread>

#include "content/furniture/Furniture.h"
#include "engine/core/Random.h"
#include "engine/physics/Physics.h"
#include "engine/render/SolidText.h"
#include "engine/scene/Template.h"
#include "engine/storage/ValueCodec.h"
#include "engine/testing/ScriptedAdvertiser.h"
#include "framework/Abilities/ICarryController.h"
#include "framework/Camera/ILookHandler.h"
#include "framework/Input/KeyboardEvents.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/Movement/Walker.h"
#include "framework/SaveSystem/GameData.h"
#include "framework/World/WorldManager.h"
#include "store/Game/Buildable/BuildableController.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/Cargo/ProductCargoBox.h"
#include "store/Game/Carryable/Carryable.h"
#include "store/Game/Furniture/FurnitureInfo.h"
#include "store/Game/Office/OfficeSignCustomizeController.h"
#include "store/Game/Office/Workers/WorkerBase.h"
#include "store/Game/Office/Workers/WorkersManager.h"
#include "store/Game/Opener/CardboardOpener.h"
#include "store/Game/PaintingSystem/PaintableArea.h"
#include "store/Game/PlaceableController/PlaceableInteract.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/ScriptableObjects/Furnitures/FurnitureData.h"
#include "store/ScriptableObjects/Paint/BasePaintScriptableObject.h"
#include "store/ScriptableObjects/Workers/BaseWorkersScriptableObject.h"
#include "store/UI/Shop/ShopCart.h"
#include "tests/game/ShopPicture.h"
#include "tests/game/ShopPlayTest.h"

namespace Velmora::Game {
namespace {

using Engine::Random;
using Engine::Scenes;
using Engine::Vec3;
using Inputs::PlayerActionType;
using Trekmont::Guid;
using Trekmont::KeyboardEvents;
using Trekmont::LevelManager;
using Trekmont::SaveableObject;
using Trekmont::WorldManagement::WorldManager;

// Text that is no number counts as 0, since atoi reports no error: CONTINUE_ROUNDS=many would run
// no round at all.
int Setting(const char* variable, int usual) {
    const char* value = std::getenv(variable);
    return value ? std::atoi(value) : usual;
}

// Takes raw and smart pointers alike, as &* turns either into a plain pointer, which stays usable
// after a temporary list is gone. An empty list gives null and draws no random number. The upper
// bound of the integer Range is exclusive, otherwise the index could run past the end.
template <class Pointer>
auto* PickOne(const std::vector<Pointer>& all) {
    return all.empty() ? nullptr : &*all[static_cast<std::size_t>(Random::Range(0, static_cast<int>(all.size())))];
}

/// The owner does random things, customers do what they always do, and at odd moments the game is saved and continued
/// on the next day. CONTINUE_SEED gives other days, CONTINUE_ROUNDS more of them.
class ContinueTest : public ShopPlayTest, public testing::WithParamInterface<int> {
protected:
    void SetUp() override {
        GamePlayTest::SetUp();
        Engine::Advertising::Use(std::make_unique<Engine::ScriptedAdvertiser>());
        Load("Store");
        PassWelcome();
        // Has to come before the first random number below. Round 0 belongs to the set-up; the
        // test itself counts from 1.
        Seed(0);
        for (const float x : {5.6f, 6.6f, 7.6f}) Furniture::StorageBox.Make({x, 0, 4.2f});
        WorldManager::Instance->SetTotalDays(Random::Range(0, 60));
        WorldManager::Instance->SetHour(Random::Range(8, 21));
        Scenes::FindFirst<MarketOpenSign>()->OnInteract(Me());
    }
    // Each day owns a block of 1000 seeds: CONTINUE_SEED 4, parameter 2 and round 3 give (4 + 2) *
    // 1000 + 3 = 6003. The parameters are 0 to 3, so CONTINUE_SEED 1 repeats three of the usual
    // four days, while 4 gives four new ones. From round 1000 on, seeds would run into the next
    // day's block.
    void Seed(int round) {
        constexpr int Rounds = 1000;
        Random::Seed(static_cast<std::uint64_t>((Setting("CONTINUE_SEED", 0) + GetParam()) * Rounds + round));
    }

    // --- a day ------------------------------------------------------------------------------------------------------
    void PassTime() {
        // 5 to 39 steps, 22 on average, so a round brings about one order and about two each of
        // redecorating and staff changes.
        for (int i = Random::Range(5, 40); i > 0; --i) {
            // Nobody is teleported away from the register while he serves there.
            if (Random::Range(0, 3) == 0 && Mode() != PlayerActionType::ManageCashRegister) LookSomewhere();
            DoSomething(Random::Range(0, 10));
            if (Random::Range(0, 20) == 0) LeaveInFittingRoom();
            if (Random::Range(0, 20) == 0) Order();
            if (Random::Range(0, 10) == 0) Redecorate();
            if (Random::Range(0, 10) == 0) ChangeStaff();
            Play(Random::Range(0.1f, 1.5f), 0.05f);
        }
    }
    /// As customers do, but more often.
    static void LeaveInFittingRoom() {
        auto* room = PickOne(Scenes::FindAll<FittingRoom>());
        auto* slot = PickOne(Scenes::FindAll<PlaceableInteractInfo>());
        auto* product = slot ? slot->TopProduct() : nullptr;
        // Slots flagged storedGoods are left alone, and nothing is taken while furniture is being
        // moved.
        if (!room || !product || slot->storedGoods || Moved()) return;
        product->MoveTo(ProductPlace::CustomerHand);
        // A hangar that refuses the product must not leave it in the hand of a customer who
        // doesn't exist, so it goes to the floor.
        if (!room->TryAddProductToHangar(product)) product->MoveTo(ProductPlace::Floor);
    }
    static void LookSomewhere() {
        const Vec3 place{Random::Range(-3.0f, 3.0f), 0.1f, Random::Range(0.0f, 7.0f)};
        const Vec3 middle = place + Engine::Up;
        // Tries one spot only. If something is in the way the player keeps both his place and his
        // view until a later step.
        if (!Engine::Physics::OverlapBox(middle, {0.3f, 0.9f, 0.3f}, Engine::NoRotation, Engine::AllLayers).empty())
            return;
        Me().characterMotor->Teleport(place);
        Me().lookHandler->SetLook(Random::Range(0.0f, 360.0f), Random::Range(10.0f, 50.0f));
    }
    // A wish from 0 to 9 is split by the current mode, so the limits are tenths: in Normal, 0 to 4
    // use a slot, 5 to 7 move furniture, 8 sits down and 9 picks something up. Modes without a
    // case do nothing, and the step merely passes time.
    static void DoSomething(int wish) {
        using enum PlayerActionType;
        switch (Mode()) {
            case Normal:
                if (wish < 5) Use(&PlaceableInteract::OnInteractSecondButton);
                else if (wish < 8) MoveFurniture();
                else if (wish < 9) SitDown();
                else PickUp();
                break;
            case ProductCarrying:
                if (wish < 4) Use(&PlaceableInteract::OnInteractSecondButton);
                else if (wish < 7) Use(&PlaceableInteract::OnInteract);
                else if (wish < 9) KeyboardEvents::CarryThrowButtonClickEvent();
                else KeyboardEvents::CarryActivePlaceableModeButtonClickEvent();
                break;
            case Buildable:
                if (wish < 3) KeyboardEvents::PlaceableStartCarryButtonClickEvent();
                else if (wish < 8) KeyboardEvents::PlaceablePlaceButtonClickEvent();
                else KeyboardEvents::PlaceableCancelButtonClickEvent();
                break;
            case PlaceableAndCarryable:
                if (wish < 3) return Use(&PlaceableInteract::OnInteractSecondButton);
                // Only wishes 3 to 9 get here, so opening or closing the box happens for 3 and 4,
                // against 0 to 4 when the thing can only be carried.
                [[fallthrough]];
            case Carryable:
                if (wish < 5) KeyboardEvents::Carry_OpenClose_ButtonClickEvent();
                else if (wish < 7) KeyboardEvents::CarryThrowButtonClickEvent();
                else KeyboardEvents::CarryActivePlaceableModeButtonClickEvent();
                break;
            case CarryPaintRoller: KeyboardEvents::CarryThrowButtonClickEvent(); break;
            case ManageCashRegister: Serve(wish < 2); break;
            default: break;
        }
    }
    // The button is a pointer to one of the slot's handlers, so one function serves several
    // buttons. The slot may be anywhere in the shop, and it is told of the hover before the press,
    // as in MoveFurniture.
    static void Use(void (PlaceableInteract::*button)(Trekmont::ICharacter&)) {
        auto* slot = PickOne(Scenes::FindAll<PlaceableInteract>());
        if (!slot) return;
        slot->OnHoverStart(Me());
        (slot->*button)(Me());
    }
    static void MoveFurniture() {
        auto* piece = PickOne(Scenes::FindAll<Placeable>());
        const auto* cashier = piece->Owner().Get<CashierController>();
        // Furniture without a SaveableObject stays put, because MovedThings knows moved things by
        // their saved ids. A register with a customer isn't pulled away from him.
        if (!piece->Owner().Get<SaveableObject>() || (cashier && cashier->HasCustomer())) return;
        auto* slot = piece->Owner().GetInChildren<PlaceableInteract>();
        // Without a slot there is no third button to press, so the move starts directly.
        if (!slot) return piece->StartMove(false);
        slot->OnHoverStart(Me());
        slot->OnInteractThirdButton(Me());
    }
    static void Order() {
        PC::ShopCart cart;
        cart.TryAddCountDress(PickOne(AllGoods())->Product());
        cart.Order();
    }
    static void Redecorate() {
        // Comes before the buy button is clicked, or the money would be too late for this sign.
        Profile().UpdatePocketMoneyCount(500, false);
        const auto& paints = ContainerManager::Instance->basePaintScriptableObject->allPaintDataList;
        const auto paint = paints[static_cast<std::size_t>(Random::Range(0, static_cast<int>(paints.size())))];
        PickOne(Scenes::FindAll<PaintableArea>())->Painted(&paint->paintData);
        auto& sign = *VelmoraController::Instance->officeSignCustomizeController;
        sign.SignText().SetText("No. " + std::to_string(Random::Range(0, 1000)));
        sign.BuyButtonClicked();
    }
    static void ChangeStaff() {
        auto& staff = Managers::WorkersManager::Instance()->WorkersSaveDataHolder();
        const auto& catalogue = *ContainerManager::Instance;
        const bool isStocker = Random::Range(0, 2) == 0;
        // The list of applicants and the trade below have to follow the same coin toss, or
        // somebody would be hired or dismissed under the wrong trade.
        const auto& applicants = isStocker ? catalogue.baseAisleWorkerData : catalogue.baseStorageWorkerData;
        const auto& somebody = PickOne(applicants->allWorkerDataList)->workerData;
        const auto trade = isStocker ? WorkerType::AisleWorker : WorkerType::StorageWorker;
        auto* worker = PickOne(VelmoraController::Instance->spawnedWorkerList);
        // The first branch needs a worker who is present. With one there, an applicant not yet
        // hired is hired in 2 of 3 cases; one already hired is dismissed in 2/3 * 1/2 = 1/3 of
        // them, and in another third nothing happens.
        if (worker && Random::Range(0, 3) == 0) worker->OnInteract(Me());
        else if (!staff.HasWorker(somebody.specialId)) staff.HireWorker(somebody, trade);
        else if (Random::Range(0, 2) == 0) staff.DismissalWorker(somebody, trade);
    }
    static void PickUp() {
        // Deliveries go first: loose products are picked up only when no cargo box is left in the
        // scene.
        if (auto* delivery = PickOne(Scenes::FindAll<Cargo::ProductCargoBox>())) return delivery->OnInteract(Me());
        auto& loose = VelmoraController::Instance->productsListInGrouncd;
        if (!loose.empty()) loose.front()->productInteractable->OnInteract(Me());
    }
    static void SitDown() {
        if (auto* cashier = Scenes::FindFirst<CashierController>()) cashier->PlayerEnterCashier();
    }
    // Handles at most one product per call, so serving a customer takes several steps of PassTime.
    // Once nothing on the counter waits to be scanned, the order is completed, and the player
    // leaves the register only if it holds no items and he is tired.
    static void Serve(bool isTired) {
        for (auto* product : Register().CounterProducts()) {
            if (product->Owner().Layer() != Engine::Layers::CounterActive) continue;
            // The layer marks what still has to be scanned. Without this change the next call
            // would find the same product again.
            product->Owner().SetLayer(Engine::Layers::Default);
            return Register().Scan(*product);
        }
        if (Register().HasItemInCashier()) KeyboardEvents::CashierCompleteOrderButtonClickEvent();
        else if (isTired) KeyboardEvents::CashierBackButtonClickEvent();
    }

    // --- state ------------------------------------------------------------------------------------------------------
    static int CountLoose() {
        // Loose means without a parent, or somewhere below a ProductsHandlerInfo.
        return static_cast<int>(std::ranges::count_if(Scenes::FindAll<ProductsInfo>(), [](const ProductsInfo* product) {
            const auto& object = product->Owner();
            return !object.Parent() || object.GetInParents<ProductsHandlerInfo>();
        }));
    }
    static int CountInCarts() {
        int count = 0;
        for (const auto* customer : Scenes::FindAll<CustomerShop>())
            count += customer->CustomerCarts().GetTotalProductCount();
        return count;
    }
    // Null while no furniture is being moved, which callers also use as the test for it.
    static Placeable* Moved() { return Me().GetModule<BuildableController>()->BuildableObject(); }
    /// Includes everything on the moved furniture.
    static std::set<Guid> MovedThings() {
        std::set<Guid> things;
        if (!Moved()) return things;
        for (const auto* saveable : Moved()->Owner().GetAllInChildren<SaveableObject>())
            things.insert(saveable->GetGuid());
        return things;
    }
    /// What the owner will carry after a load: includes furniture that he moves, if it fits into its box.
    static std::string InHands() {
        const auto* carried = Me().CarryContoller()->CurrentCarryable();
        if (!carried && !Moved()) return "";
        const auto& object = carried ? carried->Owner() : Moved()->Owner();
        if (const auto* box = object.Get<CardboardOpener>()) return box->furnitureSpecialId;
        const auto* furniture = object.Get<FurnitureInfo>();
        if (Moved() && furniture) return Moved()->CanCarry() ? furniture->Data()->specialId : "";
        std::string goods;
        for (const auto* product : object.GetAllInChildren<ProductsInfo>(Engine::Inactive::Include))
            goods += product->Product().name + " ";
        return goods;
    }
    /// All saved values of the profile and of the shop as a whole.
    static std::map<std::string, Engine::Bytes> Figures() {
        std::map<std::string, Engine::Bytes> figures;
        Profile().hourValue = Profile().munitesValue = 0;  // the clock changes them
        Profile().inDayInterstitial = false;               // set at a certain hour
        for (const auto& worker : Managers::WorkersManager::Instance()->WorkersSaveDataHolder().AllWorkerSaveDataList())
            worker->fatigue = 0.5f;  // the clock changes it
        for (const char* name : {"profile", "shop", "managers", "Player"}) {
            for (auto* saved : Scenes::FindObject(name)->GetAllInChildren<Trekmont::ISaveableComponent>()) {
                const auto& component = dynamic_cast<Engine::Component&>(*saved);
                if (component.Owner().GetInParents<Placeable>()) continue;  // furniture in the player's hands
                const auto& type = component.Type().savedName;
                // State that goes on changing or is checked elsewhere is recognised by a part of
                // its type name and left out, such as what is held, moved or walked.
                const auto goesOn = [&](const char* part) { return type.find(part) != type.npos; };
                if (!goesOn("Held") && !goesOn("Buildable") && !goesOn("Movement"))
                    figures[type] = Engine::ValueCodec::Encode(saved->SaveMembers());
            }
        }
        return figures;
    }

    /// Presses all letter keys during the load.
    void Continue() {
        Restart();
        // Set again after the restart, just as SetUp does before it loads a scene.
        Engine::Advertising::Use(std::make_unique<Engine::ScriptedAdvertiser>());
        Load("MainMenu");
        LevelManager::Instance()->LoadGame();
        bool down = true;
        // Serves as both the condition and the action of the wait: each poll flips the letter keys
        // between down and up until loading ends. The loop relies on key codes that equal the
        // lower-case character codes.
        const auto hammer = [&] {
            if (!LevelManager::Instance()->IsLoading()) return true;
            for (int key = 'a'; key <= 'z'; ++key) Engine::Input::FeedKey(static_cast<Engine::KeyCode>(key), down);
            down = !down;
            return false;
        };
        ASSERT_TRUE(PlayUntil(hammer, 5));
    }
    /// Furniture that can't be packed returns to its place after a load, so nobody may stand there.
    void StepOutOfItsPlace() {
        auto* moved = Moved();
        // Only an unpackable piece with a place to return to needs this; a packable one ends up as
        // a box in the hands.
        if (!moved || moved->CanCarry() || !moved->HasLastPosition()) return;
        KeyboardEvents::PlaceableCancelButtonClickEvent();
        Play(0.2f);
        // The piece is taken up again, so the save still finds a move in progress.
        moved->StartMove(false);
    }
    // The order matters: save first, take the snapshot one frame later, and only then let the game
    // run on to see what is moving. That extra play is dropped by the restart, since loading goes
    // back to the saved moment.
    void SaveAndContinue() {
        StepOutOfItsPlace();
        LevelManager::Instance()->SaveGame();
        Frames(1);
        // Kept as ids because the objects themselves don't outlive the restart; the pictures
        // before and after get the same set.
        const auto moved = MovedThings();
        ShopPicture before(moved);
        const auto goods = Paid();
        // An upper limit, not an exact figure: 2 loose products and 3 in carts allow up to 5 loose
        // ones after the load.
        const int loose = CountLoose() + CountInCarts();  // customers may drop something at any moment
        const auto hands = InHands();
        const auto figures = Figures();
        // References to the static pointers, not copies of them. After Continue they lead to the
        // new instances, whereas a copied pointer would still lead to the old ones.
        const auto& clock = WorldManager::Instance;
        const auto& shop = VelmoraController::Instance;
        const float time = clock->GetNormalizedTime();
        const auto status = clock->CurrentDayStatus();
        const auto open = shop->marketOpenStatus;
        const Vec3 place = Me().Owner().Position();
        while (Trekmont::SaveLoadManager::IsSaving()) std::this_thread::yield();
        // Things that are moving may end up somewhere else.
        std::vector<ShopPicture::Thing> moving;
        // Looks twice, after 0.3 and after 1.0 seconds in total, so something that leaves its spot
        // and comes back in time is still noticed. Entries may repeat, which doesn't matter as the
        // list is only searched.
        for (const float seconds : {0.3f, 0.7f}) {
            Play(seconds, 0.05f);
            // A copy, because CancelOut strikes out what both lists share and the original is
            // needed for Compare. What remains has moved or vanished.
            auto now = before.things;
            ShopPicture later(moved);
            ShopPicture::CancelOut(now, later.things);
            moving.insert(moving.end(), now.begin(), now.end());
        }

        Continue();
        // Checked after the first load already, before the second save could hide a difference. A
        // type that wasn't there before makes at() throw, which fails the test too.
        for (const auto& [name, bytes] : Figures()) EXPECT_TRUE(bytes == figures.at(name)) << name;
        LevelManager::Instance()->SaveGame();  // right after the load
        FinishSaving();
        Continue();
        for (auto* walker : Scenes::FindAll<Trekmont::Walker>()) walker->SetEnabled(false);  // or the work would go on
        EXPECT_NEAR(clock->GetNormalizedTime(), time, 0.001f);
        // Close to closing time the status may change between save and check. With a day that ends
        // at 22, this allows for it from 21.98 on.
        const bool endsNow = clock->GetOclock() >= static_cast<float>(clock->M_Time().dayEndHour) - 0.02f;
        EXPECT_TRUE(clock->CurrentDayStatus() == status || endsNow);
        EXPECT_EQ(shop->marketOpenStatus, open);
        constexpr float Shoulder = 0.2f;  // room for somebody who now stands closer beside him
        EXPECT_LT(glm::distance(Me().Owner().Position(), place), Shoulder);

        // Clock and position are checked before this, as both may change while time passes; goods
        // and furniture get three seconds to settle first.
        Play(3, 0.05f);
        EXPECT_EQ(Paid(), goods);
        EXPECT_EQ(CountedGoods(), goods);
        EXPECT_LE(CountLoose(), loose) << "what was on display stays there";
        EXPECT_EQ(InHands(), hands);
        // A move never resumes by itself after a load: the piece is either packed or back in its
        // place.
        for (const auto* piece : Scenes::FindAll<Placeable>()) EXPECT_FALSE(piece->BuildingMoveActive());
        ShopPicture after(moved);
        // The next round plays on in this same scene and needs people who walk.
        for (auto* walker : Scenes::FindAll<Trekmont::Walker>()) walker->SetEnabled(true);
        Compare(before.things, after.things, moving);
    }

    // Reduces both lists to what can't be explained and reports each leftover as its own failure.
    // Suppose a chair is pushed from x = 1 to x = 2: the old entry is excused because a moving
    // thing stood just so, the new one because its path belongs to a moving thing, wherever it
    // stands now.
    static void Compare(std::vector<ShopPicture::Thing>& before, std::vector<ShopPicture::Thing>& after,
                        const std::vector<ShopPicture::Thing>& moving) {
        ShopPicture::CancelOut(before, after);
        const auto isIn = [](const auto& things, auto same) { return std::ranges::any_of(things, same); };
        std::erase_if(before, [&](const auto& thing) {
            return isIn(moving, [&](const auto& other) { return thing.StandsAs(other); });
        });
        // New goods are excused altogether, since their number is already checked through Paid and
        // CountedGoods.
        std::erase_if(after, [&](const auto& thing) {
            return thing.isGoods || isIn(moving, [&](const auto& other) { return thing.Path() == other.Path(); });
        });
        // The inner loop unpacks a Thing into its six fields by position, so a field added to or
        // reordered in that type has to be followed here.
        for (const auto& [text, things] : {std::pair{"gone: ", &before}, {"new: ", &after}})
            for (const auto& [what, at, turn, size, isGoods, isLoose] : *things)
                ADD_FAILURE() << text << what << " at " << at.x << ", " << at.y << ", " << at.z;
    }
};

// Stops at the first round that fails, because later ones would start from a shop that is already
// wrong. To repeat a failure in round 4, rounds 1 to 3 must run as well.
TEST_P(ContinueTest, BringsBackTheShopThatWasSaved) {
    const int rounds = Setting("CONTINUE_ROUNDS", 5);
    for (int round = 1; round <= rounds && !HasFailure(); ++round) {
        SCOPED_TRACE("round " + std::to_string(round));
        // A fresh seed per round keeps its random choices independent of how many numbers earlier
        // rounds have drawn.
        Seed(round);
        PassTime();
        SaveAndContinue();
    }
}
// The end of the range is exclusive: parameters 0, 1, 2 and 3, each a shop of its own.
INSTANTIATE_TEST_SUITE_P(Days, ContinueTest, testing::Range(0, 4));

/// A save from before furniture had names and held products were saved. Only things that the scene itself contained may
/// be lost.
class OlderGameTest : public ShopPlayTest {};

TEST_F(OlderGameTest, OldSavedGameKeepsItsGoodsAndFurniture) {
    Load("Store");
    PassWelcome();
    Play(1.5f);
    const auto goods = Goods();
    const auto count = [] { return Scenes::FindAll<Placeable>().size(); };
    const auto furniture = count();
    LevelManager::Instance()->SaveGame();
    FinishSaving();
    const auto game = Trekmont::SaveLoadManager::LoadSave();
    // Copied before the scene is cleared, then put back one by one in changed form.
    const auto objects = game->Scene().Objects();
    game->Scene().Clear();
    for (auto object : objects) {
        // A fresh id matches nothing in the scene, so the object can be restored only by its
        // template. Objects without a known template keep their id, the one thing left to find
        // them by.
        if (Engine::Template::Find(object.PrefabID)) object.SceneID = Guid::New();
        // Compares the ends of the type names, so whatever stands before them, such as a
        // namespace, makes no difference.
        std::erase_if(object.Components, [](const auto& component) {
            const auto& type = component.ComponentType;
            return type.ends_with("HeldGoods") || type.ends_with("SignController") ||
                   type.ends_with("BuildableController");
        });
        game->Scene().Add(std::move(object));
    }
    // Writing goes on in the background. The wait below keeps the restart from reading a file that
    // isn't finished.
    Trekmont::SaveLoadManager::SaveToFile(game);
    while (Trekmont::SaveLoadManager::IsSaving()) std::this_thread::yield();

    Restart();
    EnterBy("continue");
    EXPECT_EQ(Goods(), goods);
    EXPECT_EQ(count(), furniture);
}

}  // namespace
}  // namespace Velmora::Game
