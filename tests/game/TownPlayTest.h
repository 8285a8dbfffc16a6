/*
 * Brings a player into the town, past the cover and the lessons, with a known balance, and offers
 * the moves that tests of the town share. The helpers teleport him instead of letting him walk,
 * turn his view and then play a moment, so that what he can interact with is up to date when they
 * return. Profile, the spawn points and the paths belong to singletons, which the tests use after
 * SetUp has loaded the town.
 */
#pragma once

#include <cmath>
#include <vector>

#include "engine/input/Input.h"
#include "framework/Camera/ILookHandler.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/_Core/Player.h"
#include "legacy/Game/CityAI/CityAiManager.h"
#include "legacy/Game/CityAI/WalkPath.h"
#include "legacy/Game/House/HouseOwnerSpawnManager.h"
#include "legacy/Game/House/HouseOwnerSpawnPoint.h"
#include "store/Managers/PlayerDatabase.h"
#include "tests/game/GamePlayTest.h"
#include "tests/game/SkipLessons.h"

namespace Velmora {

/// A player in the town with some money, who uses what stands there.
class TownPlayTest : public GamePlayTest {
protected:
    TownPlayTest() : GamePlayTest(true) {}
    void SetUp() override {
        GamePlayTest::SetUp();
        Load("Town");
        WaitForCover();
        SkipLessons();
        Play(0.5f);
        // The balance is set last, so nothing that happens during loading or the lessons changes
        // it. Tests that need another sum call BeginWith again.
        Profile().BeginWith(5000);
    }
    static Game::PlayerDatabase& Profile() { return *Game::PlayerDatabase::Instance(); }
    // Cents are cut off: 930.75 gives 930.
    static int Money() { return static_cast<int>(Profile().money); }

    /// Everybody who travels around the town, whether out now or at home.
    static auto Drivers() { return Travellers(Hollwick::CityAiManager::Instance->carWalkPath); }
    static auto PassersBy() { return Travellers(Hollwick::CityAiManager::Instance->peopleWalkPath); }

    void PressEscape() {
        Tap(Engine::KeyCode::Escape);
        Play(0.5f);
    }
    /// Stands in front of it and looks at its middle.
    void StandBefore(const Engine::SceneObject& object, float distance = 1.5f) {
        const auto place = object.PointToWorld({0, 0.1f, distance});
        Trekmont::Player::LocalPlayer()->characterMotor->Teleport(place);
        LookAlong(object.Position() - place, 25);
        Play(0.3f);
    }
    void LookAt(Engine::Vec3 place, Engine::Vec3 from) {
        Trekmont::Player::LocalPlayer()->characterMotor->Teleport(from);
        // He comes to rest after the teleport before he turns, because the direction to the place
        // depends on where he stands.
        Play(0.3f);
        Face(place);
        Play(0.3f);
    }
    /// Keeps looking at somebody who is leaving, and returns how far away he was when he vanished.
    float SeeOff(const Engine::Ref<Engine::SceneObject>& person) {
        const auto& player = Trekmont::Player::LocalPlayer()->Owner();
        float away = 0;
        // The reference turns false once the person is destroyed. Until then each check stores the
        // distance and turns the view after him, so the last value from before he vanished
        // remains. If he is gone at the first check, the result is 0; if he stays longer than 150
        // seconds, the test fails.
        const auto isGone = [&] {
            if (!person) return true;
            away = glm::distance(person->Position(), player.Position());
            Face(person->Position() + Engine::Up);
            return false;
        };
        EXPECT_TRUE(PlayUntil(isGone, 150, 0.05f));
        return away;
    }
    /// Takes the player to his own house, which is furnished.
    Engine::SceneObject& GoHome() {
        constexpr int Home = 60;
        auto& home = Hollwick::HouseOwnerSpawnManager::Instance->GetHouseOwnerSpawnPoint(Home)->Owner();
        Trekmont::Player::LocalPlayer()->characterMotor->Teleport(home.PointToWorld({0, 0.4f, -2}));
        Play(0.5f);
        return home;
    }
    // Looks for the device among the children of the place, or takes the first in the scene if no
    // place is given. It must exist, since it is used without a check. The press waits up to five
    // seconds for its prompt, as passers-by can block the view.
    template <class Device>
    Device& SitDownAt(const Engine::SceneObject* place = nullptr) {
        auto& device = place ? *place->GetInChildren<Device>() : *Engine::Scenes::FindFirst<Device>();
        StandBefore(device.Owner());
        EXPECT_TRUE(PlayUntil([this] { return IsShown("interact"); }, 5)) << "somebody stands in the way";
        Press("interact");
        Play(0.8f);
        EXPECT_TRUE(device.IsOpen());
        return device;
    }

private:
    // The pointers are plain ones and hold only as long as the walkers exist.
    static std::vector<Engine::SceneObject*> Travellers(const std::vector<Engine::Ref<Hollwick::WalkPath>>& paths) {
        std::vector<Engine::SceneObject*> all;
        for (const auto& path : paths)
            for (const auto& one : path->Walkers()) all.push_back(one.Get());
        return all;
    }
};

}  // namespace Velmora
