/*
 * Checks where the player ends up: at the spawn point of a new game, where a scene has put him,
 * where he was when the game was saved, and where the stuck teleport takes him. The fixture starts
 * him at (3, 0, 4) with a heading of 90, and the later tests expect this same point when no closer
 * one is available. Tests move him through the character motor, and the stuck teleport acts within
 * the event call, so his position can be read right after it.
 */
#include "content/Game.h"
#include "content/people/PlayerTemplate.h"
#include "content/scenes/PlayMode.h"
#include "engine/physics/CharacterController.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/ui/LookArea.h"
#include "engine/ui/MoveStick.h"
#include "framework/Camera/ILookHandler.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/SaveSystem/LevelEvents.h"
#include "framework/SaveSystem/SaveableObject.h"
#include "framework/_Core/Player.h"
#include "framework/_Core/PlayerPauseHandler.h"
#include "store/Game/StuckTeleport/TownSpawnPoint.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/Utility/EventManager.h"
#include "tests/game/FieldPlayTest.h"

namespace Velmora {
namespace {

using Engine::SceneObject;
using Engine::Vec3;
using Trekmont::Player;

class PlayerPlaceTest : public FieldPlayTest {
protected:
    PlayerPlaceTest() : FieldPlayTest({3, 0, 4}, 90) {}
    // Looks the player up on each call, so it stays right after a scene is loaded and a new player
    // exists.
    static SceneObject& Body() { return Player::LocalPlayer()->Owner(); }
};

TEST_F(PlayerPlaceTest, NewPlayerStartsAtTheFirstSpawnPointAndCanWalk) {
    EXPECT_NEAR(glm::distance(Body().Position(), Vec3(3, 0, 4)), 0, 0.1f);
    EXPECT_NEAR(Body().Euler().y, 90, 0.1f);
    EXPECT_TRUE(Game::PlayerDatabase::Instance()->gameOpenedFirstTime);
    EXPECT_EQ(Engine::Scenes::FindObject("waiting view"), nullptr);

    auto& look = *Engine::Scenes::FindFirst<Engine::LookArea>();
    look.OnLooked({20, 0});
    Frames(2);
    // A drag of 20 must turn him by more than 10 degrees from 90. The exact sensitivity is left
    // open.
    EXPECT_GT(Body().Euler().y, 100);
    // Turns back to about 90, where forward is along x. The walk below is measured on that axis.
    look.OnLooked({-20, 0});
    Frames(2);

    Engine::Scenes::FindFirst<Engine::MoveStick>()->OnMoved({0, 1});
    Play(1);
    // He started at x = 3, so he has covered more than 2 units in one second.
    EXPECT_GT(Body().Position().x, 5);
    const Engine::Object menu;
    Trekmont::PlayerPauseHandler::Instance->RegisterLocker(&menu, {});
    Frames(1);
    EXPECT_FALSE(IsShown("move"));
    Trekmont::PlayerPauseHandler::Instance->UnregisterLocker(&menu);
    Frames(1);
    EXPECT_TRUE(IsShown("move"));
}

TEST_F(PlayerPlaceTest, PlayerPlacedInTheSceneStaysThere) {
    Engine::Scenes::Register("Placed", [](Engine::Scene& scene) {
        // The spawn point is at the origin, away from the placed player, so the two outcomes can't
        // be confused.
        AddPlayMode(scene, Vec3(0), 0);
        PlayerTemplate.Make({5, 0, 5});
    });
    Load("Placed");
    EXPECT_NEAR(glm::distance(Body().Position(), Vec3(5, 0, 5)), 0, 0.1f);
    // A second controller would mean that the spawn point has made another player besides the
    // placed one.
    EXPECT_EQ(Engine::Scenes::FindAll<Engine::CharacterController>().size(), 1u);
}

TEST_F(PlayerPlaceTest, PlayerReturnsToTheSavedPositionAfterLoading) {
    Player::LocalPlayer()->characterMotor->Teleport({-7, 0, 2}, Engine::FromEuler({0, 200, 0}));
    auto& saved = *Body().Get<Trekmont::SaveableObject>();
    const auto data = saved.Save();
    // Moves him away and turns him, so that only loading can bring back the saved values.
    Player::LocalPlayer()->characterMotor->Teleport({0, 0, 0}, Engine::NoRotation);
    saved.Load(data);
    auto& look = *Player::LocalPlayer()->lookHandler;
    // Loading must restore the angle of the look handler as well as the body. The next look then
    // gives 200 + 10 = 210. If the handler had kept the 0 from the teleport, he would snap round
    // to 10.
    look.SetLook(look.LookAngle().y + 10, 0);
    Frames(1);
    EXPECT_NEAR(Body().Euler().y, 210, 0.1f);
    EXPECT_NEAR(glm::distance(Body().Position(), Vec3(-7, 0, 2)), 0, 0.05f);
    EXPECT_NEAR(Player::LocalPlayer()->ViewTransform()->Position().y, 1.65f, 0.05f);
}

TEST_F(PlayerPlaceTest, StuckPlayerIsTeleportedToTheNearestSpawnPoint) {
    auto addPoint = [](Vec3 at) -> Game::TownSpawnPoint& {
        auto& object = Engine::Scenes::Add("point");
        object.SetPosition(at);
        return object.Add<Game::TownSpawnPoint>();
    };
    // Seen from (-25, 0, 0), this point is 5 away, the start about 28 and the far one 55.
    auto& near = addPoint({-20, 0, 0});
    auto& far = addPoint({30, 0, 0});

    const auto teleportFrom = [](Vec3 place) {
        Player::LocalPlayer()->characterMotor->Teleport(place, Engine::NoRotation);
        EventManager::StuckTeleportEvent();
        return Body().Position();
    };
    auto& awning = near.Owner().AddChild("awning");
    // The awning is 0.2 thick around a height of 2.1, so its underside is at 2. The search for the
    // ground must not take its top for the place to stand.
    awning.SetLocalPosition({0, 2.1f, 0});
    awning.Add<Engine::BoxCollider>().SetSize({2, 0.2f, 2});
    EXPECT_LT(glm::distance(teleportFrom({-25, 0, 0}), Vec3(-20, 0, 0)), 0.1f) << "below it";
    awning.SetActive(false);
    auto& crate = near.Owner().AddChild("crate");
    // The box is 2 high and centred on the point, so its top is at y = 1, where he has to stand.
    crate.Add<Engine::BoxCollider>().SetSize({1, 2, 1});
    EXPECT_LT(glm::distance(teleportFrom({-25, 0, 0}), Vec3(-20, 1, 0)), 0.1f) << "onto what stands there by now";
    // The same box now counts as a person. He must be put on the ground next to it: half its width
    // is 0.5, and the rest of the 0.7 leaves room for his own body.
    crate.SetLayer(Engine::Layers::People);
    const Vec3 beside = teleportFrom({-25, 0, 0}) - near.Owner().Position();
    EXPECT_GT(std::abs(beside.z), 0.7f) << "but not into somebody";
    EXPECT_LT(beside.y, 0.1f);
    near.Owner().SetActive(false);
    // With the near point switched off, the start at about 28 wins over the far one at 55.
    EXPECT_LT(glm::distance(teleportFrom({-25, 0, 0}), Vec3(3, 0, 4)), 0.1f);

    far.Owner().SetActive(false);
    Engine::Scenes::FindObject("first start")->SetActive(false);
    EXPECT_EQ(teleportFrom({-25, 0, 0}), Vec3(-25, 0, 0)) << "nowhere to go";
}

TEST_F(PlayerPlaceTest, StuckPlayerIsTakenHomeDuringTheHomeTutorial) {
    auto& home = Engine::Scenes::Add("home");
    home.SetPosition({40, 0, 0});
    home.Add<Game::TownSpawnPoint>().teleportInHomeTutorialOnly = true;
    auto& learnt = Game::PlayerDatabase::Instance()->tutorialData;
    // The home point serves only while the tutorial isn't completed and, as the rows show, at
    // lesson 3 but not at 4. The first row leaves him standing at home, so the second proves that
    // the point is ruled out and not merely further away.
    for (const auto& [completed, lesson, at] :
         {std::tuple{false, 3, Vec3(40, 0, 0)}, {false, 4, Vec3(3, 0, 4)}, {true, 0, Vec3(3, 0, 4)}}) {
        learnt.tutorialCompleted = completed;
        learnt.currentTutorialIndex = lesson;
        EventManager::StuckTeleportEvent();
        EXPECT_LT(glm::distance(Body().Position(), at), 0.1f) << lesson;
    }
}

}  // namespace
}  // namespace Velmora
