/*
 * Tests a firearm assembled from parts: triggers, reloaders, an aimer, and ammunition from the
 * inventory. The rounds, the mode and the magazine are properties of the rifle item, not of the
 * firearm in the hands. A test therefore changes the item's properties, works the firearm with Use
 * or StartReloading, lets time pass, and reads the result from the item, the pack and the shots
 * noted by Barrel. One test does this at random and checks that the number of rounds adds up after
 * every step.
 */
#include <array>
#include <string>
#include <vector>

#include "engine/core/Random.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/scene/Time.h"
#include "engine/testing/PlayTest.h"
#include "framework/Events/TMQEventHandler.h"
#include "framework/Inventory/Containers/ItemContainer.h"
#include "framework/Inventory/IItemDropHandler.h"
#include "framework/Inventory/ItemDatabase.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/Inventory/Items/ItemProperty.h"
#include "framework/Inventory/Managers/Inventory.h"
#include "framework/Wieldables/Firearms/FPFirearmPartsCorrector.h"
#include "framework/Wieldables/Firearms/Firearm.h"
#include "framework/Wieldables/Firearms/FirearmAdvancedTrigger.h"
#include "framework/Wieldables/Firearms/FirearmBasicAimer.h"
#include "framework/Wieldables/Firearms/FirearmBasicRecoil.h"
#include "framework/Wieldables/Firearms/FirearmChargingTrigger.h"
#include "framework/Wieldables/Firearms/FirearmHoldTrigger.h"
#include "framework/Wieldables/Firearms/FirearmIndexBasedAttachmentsHandler.h"
#include "framework/Wieldables/Firearms/FirearmInventoryAmmo.h"
#include "framework/Wieldables/Firearms/FirearmItemBasedAttachmentsHandler.h"
#include "framework/Wieldables/Firearms/FirearmProgressiveReloader.h"
#include "framework/Wieldables/Firearms/FirearmShooterBehaviour.h"
#include "framework/Wieldables/Firearms/FirearmStandardReloader.h"
#include "framework/Wieldables/WieldablesController.h"
#include "framework/_Core/Character.h"

namespace Trekmont::WieldableSystem {
namespace {

using Engine::Random;
using Engine::SceneObject;
using InventorySystem::Item;
using InventorySystem::ItemContainerFlags;
using InventorySystem::ItemInfo;
using InventorySystem::ItemPropertyType;
using FireMode = FirearmAdvancedTrigger::FireMode;

// The first row holds ids of items, the second ids of their properties. Drum is both an item in
// the pack and a value of the Magazine property.
constexpr int Rifle = 1, Pellet = 2, Drum = 3;
constexpr int Rounds = 10, Mode = 11, Magazine = 12;
// Stands for a magazine property with nothing fitted; the template maps it to the small reloader.
constexpr int None = -100;

/// Counts the shots, and records their power.
class Barrel : public FirearmShooterBehaviour {
public:
    std::vector<float> shots;
    void Shoot(float value) override { shots.push_back(value); }
};

/// Counts the rounds that didn't fit anywhere.
class Floor : public Engine::Component, public IItemDropHandler {
public:
    int dropped = 0;
    void DropItem(const std::shared_ptr<Item>& item, float /*delay*/) override { dropped += item->CurrentStackSize(); }
    void DropItem(InventorySystem::ItemSlot& /*slot*/, float /*delay*/) override {}
};

// Several triggers and reloaders share the rifle, but just one of each starts attached. The others
// are added with `attached` false and wait for a handler to select them.
template <class Part>
Part& AddPart(SceneObject& object, bool attached = true) {
    auto& part = object.Add<Part>();
    part.m_AttachOnStart = attached;
    return part;
}

const Engine::Template HeldRifle("test rifle", [](SceneObject& object) {
    auto& firearm = object.Add<Firearm>();
    // Names the item property that holds the loaded rounds, so they stay with the item when
    // another rifle is taken in hand.
    firearm.m_AmmoProperty = Rounds;
    firearm.m_ReloadOnDryFire = true;
    firearm.m_Holstering.Duration = 0.1f;
    AddPart<FirearmBasicAimer>(object);
    AddPart<FirearmBasicRecoil>(object);
    AddPart<FirearmInventoryAmmo>(object).m_AmmoItem = Pellet;
    AddPart<Barrel>(object);

    auto& single = AddPart<FirearmAdvancedTrigger>(object);
    single.m_Firemode = FireMode::SemiAuto;
    auto& burst = AddPart<FirearmAdvancedTrigger>(object, false);
    burst.m_Firemode = FireMode::Burst;
    auto& string = AddPart<FirearmChargingTrigger>(object, false);
    string.m_MinChargeTime = 0.2f;
    string.m_ChargeCurve = {{{0, 1}}};
    auto& modes = object.Add<FirearmIndexBasedAttachmentsHandler>();
    modes.m_AttachmentIndexProperty = Mode;
    auto& pressed = AddPart<FirearmHoldTrigger>(object, false);
    pressed.m_PressTime = 0.5f;
    auto& automatic = AddPart<FirearmAdvancedTrigger>(object, false);
    automatic.m_Firemode = FireMode::FullAuto;
    // Its firing mode is left at the default, and a test below expects that it doesn't shoot.
    auto& locked = AddPart<FirearmAdvancedTrigger>(object, false);
    // The Mode property is an index into this list, so the order matters: 0 is single, 1 burst, 2
    // drawn, 3 pressed, 4 automatic and 5 locked. Tests pass these numbers directly.
    modes.m_Configurations = {{"Single", single},   {"Burst", burst},         {"Drawn", string},
                              {"Pressed", pressed}, {"Automatic", automatic}, {"Locked", locked}};

    auto& small = AddPart<FirearmStandardReloader>(object);
    small.m_MagazineSize = 6;
    small.m_ReloadDuration = 0.4f;
    small.m_EmptyReloadDuration = 0.6f;
    // The drum gets a child object of its own, so that enabling by scene object concerns this
    // child and not the whole rifle.
    auto& drum = AddPart<FirearmProgressiveReloader>(object.AddChild("drum"), false);
    drum.m_EnableMode = FirearmAttachmentBehaviour::EnableMode::SceneObject;
    drum.m_MagazineSize = 20;
    drum.m_ReloadStartDuration = 0.5f;
    drum.m_ReloadLoopDuration = 0.4f;
    drum.m_EmptyReloadType = FirearmProgressiveReloader::ReloadType::Progressive;
    object.Add<FirearmItemBasedAttachmentsHandler>().m_Configurations = {{Magazine, {{None, small}, {Drum, drum}}}};
});

// One person with a pack, a floor and hands, one spawned firearm, and one rifle item to attach to
// it. The item isn't in the pack, so Packed counts loose pellets and In counts the loaded ones.
class FirearmTest : public Engine::PlayTest {
protected:
    ItemDatabase database;
    SceneObject* person = nullptr;
    Firearm* firearm = nullptr;
    std::shared_ptr<Item> rifle;

    void SetUp() override {
        PlayTest::SetUp();
        ItemInfo kind{Rifle, "Rifle"}, pellet{Pellet, "Pellet"}, drum{Drum, "Drum"};
        kind.m_Properties = {{"Rounds", Rounds, ItemPropertyType::Integer, 0},
                             {"Mode", Mode, ItemPropertyType::Integer, 0},
                             {"Magazine", Magazine, ItemPropertyType::Attachment, None}};
        // More than 50 pellets need a second slot in the pack.
        pellet.m_StackSize = 50;
        database.m_Categories = {{"Things", {kind, pellet, drum}}};
        // Items are looked up by id from here on, so this has to come before the person and the
        // rifle are made.
        database.Initialize();

        person = &Engine::Template("person", [](SceneObject& object) {
                      object.Add<Character>();
                      object.Add<InventorySystem::Inventory>().m_StartupContainers = {
                          {"Backpack", 60, ItemContainerFlags::Storage, 4}};
                      object.Add<Floor>();
                      object.Add<WieldablesController>().m_Hands = object.AddChild("hands");
                  }).Make();
        firearm = dynamic_cast<Firearm*>(Hands().SpawnWieldable(HeldRifle));
        rifle = std::make_shared<Item>(*ItemDatabase::GetItemById(Rifle), 1);
    }
    WieldablesController& Hands() const { return *person->Get<WieldablesController>(); }
    InventorySystem::Inventory& Pack() const { return *person->Get<InventorySystem::Inventory>(); }
    int Packed() const { return Pack().GetItemCount(Pellet, ItemContainerFlags::Storage); }
    const std::vector<float>& Shots() const { return firearm->Owner().Get<Barrel>()->shots; }
    static int In(const Item& item) { return item.GetProperty(Rounds)->Integer(); }

    // Null empties the hands. The item is attached only if the controller accepted the change;
    // when it refuses, the firearm keeps the item it had.
    void Equip(Item* item) const {
        if (Hands().TryEquipWieldable(item ? firearm : nullptr, 1) && item) firearm->AttachItem(item);
    }
    // Sets the properties first, so that the firearm finds them complete when the item is
    // attached. The half second afterwards lets the equipping finish before a test pulls the
    // trigger.
    void Take(int rounds, int mode = 0, int magazine = None) {
        rifle->GetProperty(Rounds)->SetInteger(rounds);
        rifle->GetProperty(Mode)->SetInteger(mode);
        rifle->GetProperty(Magazine)->SetItemId(magazine);
        Equip(rifle.get());
        Play(0.5f);
    }
    void Pull(float seconds) {
        firearm->Use(UsePhase::Start);
        // The condition is always false, so this runs for the whole time and repeats the hold as
        // it goes, like a finger that stays on the trigger.
        PlayUntil([this] { return firearm->Use(UsePhase::Hold), false; }, seconds);
        firearm->Use(UsePhase::End);
    }
};

TEST_F(FirearmTest, FirearmWithoutModesIgnoresModeSwitches) {
    auto& modes = *firearm->Owner().Get<FirearmIndexBasedAttachmentsHandler>();
    // Without configurations there is no next mode to go to, and the stored index must stay as it
    // is.
    modes.m_Configurations.clear();
    Take(1);
    modes.SwitchMode();
    EXPECT_EQ(rifle->GetProperty(Mode)->Integer(), 0);
}

/// After random presses, every pellet is in the pack, in a rifle, on the floor, or shot.
TEST_F(FirearmTest, RoundsAreNeverLostOrDuplicated) {
    constexpr int All = 60;
    Pack().AddItems(Pellet, All, ItemContainerFlags::Storage);
    // Both items take turns on the one firearm, so a change of rifle may come in the middle of a
    // reload or a burst.
    const auto other = std::make_shared<Item>(*ItemDatabase::GetItemById(Rifle), 1);
    std::array<Item*, 2> rifles{rifle.get(), other.get()};
    // Counts the pellets taken out of the pack by hand, minus those picked up, so it can be
    // negative. After throwing one away and picking up five it is -4, while 64 are elsewhere, and
    // the sum is 60 again.
    int thrownAway = 0, fired = 0;
    const std::vector<std::pair<const char*, std::function<void()>>> deeds{
        {"press", [&] { firearm->Use(UsePhase::Start); }},
        {"hold", [&] { firearm->Use(UsePhase::Hold); }},
        {"hold on", [&] { firearm->Use(UsePhase::Hold); }},
        {"let go", [&] { firearm->Use(UsePhase::End); }},
        {"reload", [&] { firearm->StartReloading(); }},
        {"stop reloading", [&] { firearm->CancelReloading(); }},
        {"aim", [&] { firearm->StartAiming(); }},
        {"stop aiming", [&] { firearm->EndAiming(); }},
        {"take a rifle", [&] { Equip(Random::Pick<Item*>(rifles)); }},
        {"empty hands", [&] { Equip(nullptr); }},
        {"change mode", [&] { Random::Pick<Item*>(rifles)->GetProperty(Mode)->SetInteger(Random::Range(0, 6)); }},
        {"fit a drum", [&] { Random::Pick<Item*>(rifles)->GetProperty(Magazine)->SetItemId(Drum); }},
        {"take it off", [&] { Random::Pick<Item*>(rifles)->GetProperty(Magazine)->SetItemId(None); }},
        {"throw away", [&] { thrownAway += Pack().RemoveItems(Pellet, 1, ItemContainerFlags::Storage); }},
        {"fill the pack", [&] { Pack().AddItems(Drum, 1, ItemContainerFlags::Storage); }},
        {"make room", [&] { Pack().RemoveItems(Drum, 1, ItemContainerFlags::Storage); }},
        {"pick up", [&] {
             // Only what really went into the pack is counted, as it may have room for fewer than
             // five.
             const int found = Pack().AddItems(Pellet, 5, ItemContainerFlags::Storage);
             thrownAway -= found;
         }}};
    std::string story;
    for (int seed = 0; seed < 40; ++seed) {
        // Each seed fixes its sequence of deeds, but the rifles, the pack and the shots carry over
        // from the previous one. The total stays comparable because nothing is reset.
        Random::Seed(static_cast<std::uint64_t>(seed));
        story.clear();
        for (int i = 0; i < 150; ++i) {
            const auto& [name, deed] =
                deeds[static_cast<std::size_t>(Random::Range(0, static_cast<int>(deeds.size())))];
            story += std::string(name) + ", ";
            deed();
            // Two times out of three only a short step passes, so that deeds interrupt each other.
            // Otherwise up to 0.9 s go by, enough for a reload with the small magazine to finish.
            Play(Random::Range(0, 3) ? 0.02f : Random::Range(0.02f, 0.9f));
            const int there = Packed() + In(*rifle) + In(*other) + person->Get<Floor>()->dropped + thrownAway;
            ASSERT_EQ(there + static_cast<int>(Shots().size()), All) << seed << ": " << story;
            ASSERT_TRUE(In(*rifle) >= 0 && In(*other) >= 0) << seed << ": " << story;
        }
        fired = static_cast<int>(Shots().size());
    }
    // The shots add up over all seeds. More than the 60 pellets from the start can be fired
    // because others are picked up.
    EXPECT_GT(fired, 100) << "or this proves nothing";
}

TEST_F(FirearmTest, FirearmReloadsWithTheAvailableRounds) {
    Pack().AddItems(Pellet, 5, ItemContainerFlags::Storage);
    Take(4);
    firearm->StartReloading();
    // Shorter than the reload of 0.4 s, so it is cancelled before any round has moved.
    Play(0.3f);
    firearm->CancelReloading();
    Play(0.5f);
    EXPECT_EQ(In(*rifle), 4) << "given up";
    firearm->StartReloading();
    // Now the reload completes: two rounds fill the magazine from 4 to 6, and three of the five
    // stay in the pack.
    Play(0.5f);
    EXPECT_EQ(In(*rifle), 6);
    EXPECT_EQ(Packed(), 3);

    rifle->GetProperty(Magazine)->SetItemId(Drum);
    firearm->StartReloading();
    std::vector<int> loaded;
    // The drum takes 0.5 s to start and then 0.4 s for each round. The looks are at 0.45, 0.55,
    // 0.95 and 1.35 s, just before the first round and just after each one.
    for (const float wait : {0.45f, 0.1f, 0.4f, 0.4f}) {
        Play(wait);
        loaded.push_back(In(*rifle));
    }
    EXPECT_EQ(loaded, (std::vector{6, 7, 8, 9})) << "one by one";
    EXPECT_TRUE(firearm->IsReloading());
    // The pack is empty by now, but the reload ends only after the last loop has run out.
    Play(0.4f);
    EXPECT_FALSE(firearm->IsReloading());
    // The drum held 9 and the small magazine holds 6, so 3 go back to the pack. No time passes
    // before the check, so this has to happen as soon as the property changes.
    rifle->GetProperty(Magazine)->SetItemId(None);
    EXPECT_EQ(In(*rifle), 6);
    EXPECT_EQ(Packed(), 3) << "what the small one can't hold is back";
}

TEST_F(FirearmTest, BoltIsOpenWhileTheMagazineIsEmpty) {
    auto &still = firearm->Owner().AddChild("bolt"), &animated = firearm->Owner().AddChild("animated bolt");
    firearm->Owner().Add<FPFirearmPartsCorrector>().m_MovingParts = {{still, {0, 0, -1}}, {animated, {0, 0, -1}}};
    Pack().AddItems(Pellet, 5, ItemContainerFlags::Storage);
    const auto places = [&] {
        for (int i = 0; i < 2; ++i) {
            // Resets one bolt before each frame, as an animation would, and leaves the other
            // alone. Over two frames an offset that was added again and again would take the
            // untouched bolt to -2 instead of -1.
            animated.SetLocalPosition({0, 0, 0});
            Frames(1);
        }
        return std::pair(still.LocalPosition().z, animated.LocalPosition().z);
    };
    Take(1);
    EXPECT_EQ(places(), std::pair(0.0f, 0.0f));
    // Fires the only round, which leaves the magazine empty.
    Pull(0.1f);
    Play(0.3f);
    EXPECT_EQ(places(), std::pair(-1.0f, -1.0f));
    firearm->StartReloading();
    // Only two frames have passed, so the bolt closes when the reload starts, not when it ends.
    EXPECT_EQ(places(), std::pair(0.0f, 0.0f));
}

TEST_F(FirearmTest, FirearmFiresSingleBurstAndChargedShots) {
    Take(6, 0);
    Pull(1);
    EXPECT_EQ(Shots().size(), 1U) << "one press, one shot";
    rifle->GetProperty(Mode)->SetInteger(1);
    Play(0.5f);
    // The trigger is released after 0.1 s, yet three more shots follow, which leaves 2 of the 6
    // rounds.
    Pull(0.1f);
    Play(0.5f);
    EXPECT_EQ(Shots().size(), 4U) << "a burst ends by itself";

    rifle->GetProperty(Mode)->SetInteger(2);
    // Below the minimum charge time of 0.2 s, so no round is spent.
    Pull(0.1f);
    EXPECT_EQ(Shots().size(), 4U) << "hardly drawn";
    Pull(0.5f);
    ASSERT_EQ(Shots().size(), 5U);
    // The power follows the time the trigger was held, here half a second; the margin allows for
    // the length of a frame.
    EXPECT_NEAR(Shots().back(), 0.5f, 0.05f);
    // The trigger is never let go here. Emptying the hands must neither fire the charged shot nor
    // use up the last round.
    firearm->Use(UsePhase::Start);
    firearm->Use(UsePhase::Hold);
    Play(0.5f);
    Equip(nullptr);
    Play(0.5f);
    EXPECT_EQ(Shots().size(), 5U) << "put away while it was drawn";
    EXPECT_EQ(In(*rifle), 1);
}

TEST_F(FirearmTest, HeldTriggerFiresAsTheModeAllows) {
    Take(6, 3);
    // Let go before the 0.5 s that the pressed mode waits for, so only the press itself fires.
    Pull(0.3f);
    EXPECT_EQ(Shots().size(), 1U);
    Play(0.3f);
    // One shot comes with the press and one after 0.5 s; the remaining 1.5 s add nothing.
    Pull(2);
    EXPECT_EQ(Shots().size(), 3U) << "one more for a held trigger, and no other";
    rifle->GetProperty(Mode)->SetInteger(5);
    Pull(1);
    EXPECT_EQ(Shots().size(), 3U) << "locked";
    rifle->GetProperty(Mode)->SetInteger(4);
    Play(0.2f);
    Pull(0.45f);
    EXPECT_EQ(Shots().size(), 6U) << "at 0.13, 0.27 and 0.4 s";

    // The first three shots emptied nothing but the old count: Take writes 6 rounds anew, so a
    // lack of rounds can't be why nothing is fired.
    Take(6, 4);
    Pull(0.1f);
    Play(0.5f);
    EXPECT_EQ(Shots().size(), 6U) << "let go before the first one";
}

TEST_F(FirearmTest, FirearmCannotAimWhileBlockedOrReloading) {
    Take(6, 0);
    firearm->StartAiming();
    EXPECT_TRUE(firearm->IsAiming());
    firearm->RegisterAimBlocker(*person);
    // Registering a blocker ends an aim that is already under way, and doesn't just prevent the
    // next one.
    EXPECT_FALSE(firearm->IsAiming());
    firearm->UnregisterAimBlocker(*person);
    firearm->StartAiming();
    EXPECT_FALSE(firearm->IsAiming()) << "too soon after the last time";
    Play(0.35f);
    firearm->StartAiming();
    EXPECT_TRUE(firearm->IsAiming());
    // A full magazine would leave nothing to reload, so room is made and pellets are put in the
    // pack.
    rifle->GetProperty(Rounds)->SetInteger(3);
    Pack().AddItems(Pellet, 5, ItemContainerFlags::Storage);
    firearm->StartReloading();
    EXPECT_FALSE(firearm->IsAiming()) << "both hands are busy";
}

}  // namespace
}  // namespace Trekmont::WieldableSystem
