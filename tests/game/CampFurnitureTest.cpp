#include "framework/Building/Placeables/StandingTorch.h"
#include "framework/Sleeping/ISleepHandler.h"
#include "framework/_Core/IPlayerProfile.h"
#include "tests/game/CabinPlayTest.h"

namespace Velmora {
namespace {

using Engine::Scenes;
using Engine::Vec3;

/// Free-standing things in a camp.
class CampFurnitureTest : public CabinPlayTest {};

TEST_F(CampFurnitureTest, TorchIsPaidForOnDeliveryAndStaysAfterALoad) {
    const auto torches = [] { return Scenes::FindAll<Trekmont::StandingTorch>().size(); };
    const auto known = torches();
    const double money = Trekmont::IPlayerProfile::Current->Money();
    Stand({0, 0.05f, 1}, 180, 20);
    Press("Book");
    Play(1);
    Press("chapter Camp");
    Play(0.3f);
    TakePicture("book-camp");
    Press("build Standing torch");
    Play(1);
    Press("place piece");
    Play(0.5f);
    TakePicture("torch-waiting");
    EXPECT_EQ(Trekmont::IPlayerProfile::Current->Money(), money) << "it isn't delivered yet";
    Deliver();
    EXPECT_EQ(Trekmont::IPlayerProfile::Current->Money(), money - 12);
    Play(1);
    TakePicture("torch-bought");
    SaveAndContinue();
    EXPECT_EQ(torches(), known + 1);
    EXPECT_FALSE(IsShown("Build")) << "nothing is left to pay";
}

TEST_F(CampFurnitureTest, PlayerCanSleepInASleepingBagInTheSmallestCabin) {
    const auto isAsleep = [] { return Me().GetModule<Trekmont::ISleepHandler>()->SleepActive(); };
    constexpr Vec3 Hut(-8, 0, -1);
    BuildHut(Hut);
    Stand(Hut + Vec3(0, 0.35f, -0.5f), 0, 10);
    Press("Book");
    Play(1);
    Press("chapter Camp");
    Play(0.3f);
    Press("build SleepingBag");
    Play(1);
    TakePicture("bag-in-small-cabin");
    EXPECT_NEAR(Building().CurrentPlaceable()->Owner().Position().z, Hut.z, 0.1f) << "no end is in a wall";
    Press("place piece");
    Me().lookHandler->SetLook(0, 72);
    Play(0.5f);
    Deliver();
    Play(1);
    TakePicture("bag-in-cabin");
    Press("interact");
    EXPECT_TRUE(PlayUntil(isAsleep, 5));
}

TEST_F(CampFurnitureTest, SleepingBagStaysOnTheFloorboardsFromEveryViewAngle) {
    constexpr Vec3 Hut(-8, 0, -1);
    BuildHut(Hut);
    Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName("SleepingBag"));
    const auto look = [&](float aside, float down) {
        Me().characterMotor->Teleport(Hut + Vec3(aside, 0.35f, -0.4f));
        Me().lookHandler->SetLook(0, down);
        Frames(2);
        const float height = Building().CurrentPlaceable()->Owner().Position().y;
        EXPECT_NEAR(height, 0.3f, 0.003f) << aside << " m aside, " << down << " degrees down";
    };
    for (float aside = -0.15f; aside < 0.15f; aside += 0.005f) look(aside, 63);  // includes a gap between two boards
    for (float down = 0; down < 60; ++down) look(0, down);                       // includes edges of the wall's boards
}

}  // namespace
}  // namespace Velmora
