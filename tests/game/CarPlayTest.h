/*
 * Gives the car tests their common steps: buying a car, placing it on the road, getting in, and
 * moving the stick that steers both the player and his car.
 */
#pragma once

#include "framework/Movement/PlayerMotionInput.h"
#include "legacy/Game/Car/CarController.h"
#include "legacy/Game/Car/CarSettings.h"
#include "legacy/Game/Car/CarStore.h"
#include "legacy/Game/Car/PlayerCar.h"
#include "legacy/Game/Car/PlayerCarData.h"
#include "tests/game/TownPlayTest.h"

namespace Velmora {

/// A player in the town with a car of his own.
class CarPlayTest : public TownPlayTest {
protected:
    // Starts the profile with enough money first, so the purchase doesn't depend on what was spent
    // before. The car returned is the one that the store has put into the town.
    static Hollwick::PlayerCar& Buy(std::size_t model = 1) {
        Profile().BeginWith(100'000);
        const auto& car = Hollwick::CarSettings::Instance->carList.at(model);
        EXPECT_TRUE(Hollwick::CarStore::Instance->TryBuy(car));
        return *Hollwick::CarStore::Instance->Find(car)->spawnedCarObject;
    }
    // The same input walks him or drives the car: y is forward or back, and x is sideways. It
    // stays until the next call.
    static void Steer(Engine::Vec2 stick) {
        Body().Get<Trekmont::MovementSystem::PlayerMotionInput>()->SetMovement(stick);
    }
    /// On Main Street, heading east.
    static void PutOnRoad(const Hollwick::PlayerCar& car, float x) { car.controller->Place({x, -0.1f, -1.75f}, 90); }
    static Engine::SceneObject& Body() { return Trekmont::Player::LocalPlayer()->Owner(); }
    // Gets in as a player would, through the prompt. A failed ASSERT ends only this method, and
    // the test goes on after it. Where the way in doesn't matter, tests call the car's own GetIn.
    void GetIn(const Hollwick::PlayerCar& car) {
        StandBefore(car.Owner(), 2.8f);
        ASSERT_TRUE(PlayUntil([this] { return IsShown("interact"); }, 5));
        Press("interact");
        Frames(2);
        ASSERT_TRUE(car.IsDriven());
    }
};

}  // namespace Velmora
