/*
 * Checks how the player picks up, uses and drops logs and beams that he carries in his arms. The
 * tests go through the carry controller of the player's character, either by key presses in front
 * of the beams in the cabin or by calling TryCarryObject with the definition of the first
 * Carriable found. The number carried is what most of them compare, as picking up raises it and
 * dropping or building lowers it.
 */
#include <cmath>

#include "engine/audio/Audio.h"
#include "framework/Building/Carriable.h"
#include "framework/Wieldables/IObjectCarryController.h"
#include "tests/game/CabinPlayTest.h"

namespace Velmora {
namespace {

using Engine::Scenes;
using namespace Trekmont::BuildingSystem;

/// Carrying things in the arms.
class CarriedLogsTest : public CabinPlayTest {};

TEST_F(CarriedLogsTest, PlayerCanCarryTwoBeamsAndDropThemSeparately) {
    auto& arms = *Me().GetModule<Trekmont::IObjectCarryController>();
    Stand({1.8f, 0.1f, 8.8f}, 0, 55);
    TakePicture("cabin-beams");
    Press("interact");
    Frames(2);
    EXPECT_EQ(arms.CarriedObjectsCount(), 1);
    Stand({2.14f, 0.1f, 8.8f}, 0, 55);
    Press("interact");
    Play(1);
    // Looks up from the beams for the picture. That the second one was taken shows in the count of
    // 1 after the first drop.
    Stand({2.14f, 0.1f, 8.8f}, 0);
    TakePicture("cabin-carried");
    Press("Drop");
    Frames(2);
    EXPECT_EQ(arms.CarriedObjectsCount(), 1);
    Press("Drop");
    Frames(2);
    EXPECT_EQ(arms.CarriedObjectsCount(), 0);
}

TEST_F(CarriedLogsTest, PlayerIsToldToPutDownALogThatTheSiteDoesNotNeed) {
    auto& arms = *Me().GetModule<Trekmont::IObjectCarryController>();
    Stand({-8, 0.1f, -1}, 180, 25);
    Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName("Foundation"));
    Play(0.3f);
    // Placing the piece leaves a building site behind, and cancelling ends the building mode, so
    // that Build now acts on the site.
    Press("place piece");
    Press("cancel building");
    Play(0.3f);
    for (int i = 0; i < 3; ++i) ASSERT_TRUE(arms.TryCarryObject(Scenes::FindFirst<Carriable>()->m_Definition));
    Play(0.3f);
    // Three logs are in his arms. The first two presses use one each, 3 to 2 and 2 to 1, and the
    // third finds no need for the last. As the warning is looked for before each press, it must
    // not appear while logs are still used.
    for (const int left : {2, 1, 1}) {
        EXPECT_FALSE(IsTold("SomethingInHands"));
        Press("Build");
        Frames(2);
        EXPECT_EQ(arms.CarriedObjectsCount(), left);
    }
    EXPECT_TRUE(IsTold("SomethingInHands"));
    // Lets two seconds pass before voices are counted, so that sounds of the earlier presses do
    // not blur the comparison.
    Play(2);
    const int voices = Engine::Audio::VoiceCount();
    Hold("Build", 0.5f);
    EXPECT_LE(Engine::Audio::VoiceCount(), voices + 1) << "the warning sounds only once";
}

TEST_F(CarriedLogsTest, PlayerWhoTakesABeamWhilePlacingAPieceKeepsTheBeam) {
    Me().Inventory()->AddItem(MakeItem("Axe"), Items::Holster);
    Stand({1.8f, 0.1f, 8.8f}, 0, 55);
    Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName("Crate"));
    Play(1);
    Press("interact");
    Play(2);
    EXPECT_EQ(Me().GetModule<Trekmont::IObjectCarryController>()->CarriedObjectsCount(), 1);
    // Taking the beam has to end the placing of the crate, since both need his hands.
    EXPECT_FALSE(Building().CurrentPlaceable());
}

TEST_F(CarriedLogsTest, PlayerIsToldWhenHisArmsHoldNoMoreBeams) {
    auto& arms = *Me().GetModule<Trekmont::IObjectCarryController>();
    while (arms.TryCarryObject(Scenes::FindFirst<Carriable>()->m_Definition)) continue;
    Stand({1.8f, 0.1f, 8.8f}, 0, 55);
    // His arms are full here, as the loop above ran until a log was refused.
    const int before = arms.CarriedObjectsCount();
    Press("interact");
    Frames(2);
    EXPECT_EQ(arms.CarriedObjectsCount(), before);
    EXPECT_TRUE(IsTold("HandProductsFullMessage"));
}

TEST_F(CarriedLogsTest, DroppedLogLiesFlat) {
    auto& arms = *Me().GetModule<Trekmont::IObjectCarryController>();
    const auto* logs = Scenes::FindFirst<Carriable>()->m_Definition;
    for (const float down : {0.0f, 45.0f, 80.0f}) {
        Stand({-8, 0.1f, -1}, 180, down);
        ASSERT_TRUE(arms.TryCarryObject(logs));
        arms.DropCarriedObjects(1);
        // Takes the last Carriable in the list for the log that was just dropped.
        const auto& log = Scenes::FindAll<Carriable>().back()->Owner();
        // The log may lie either way round, hence the absolute value. Above 0.9 it is within about
        // 26 degrees of the player's sideways axis.
        EXPECT_GT(std::abs(glm::dot(log.Right(), Me().Owner().Right())), 0.9f) << "as he carried it";
        Play(2);
        // Below 0.2 the log's long axis is tilted by less than about 12 degrees, whatever way he
        // looked when he dropped it.
        EXPECT_LT(std::abs(log.Right().y), 0.2f) << down;
    }
}

}  // namespace
}  // namespace Velmora
