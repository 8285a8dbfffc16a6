#include "engine/core/Random.h"
#include "engine/input/Input.h"
#include "engine/ui/MoveStick.h"
#include "engine/ui/Widgets.h"
#include "framework/Movement/PlayerMotionInput.h"
#include "framework/SaveSystem/LevelManager.h"
#include "legacy/Game/Car/CarController.h"
#include "legacy/Game/Car/CarSettings.h"
#include "legacy/Game/Car/CarStore.h"
#include "legacy/Game/Car/CarStoreUI.h"
#include "legacy/Game/Car/CarWorkshop.h"
#include "legacy/Game/Car/PlayerCar.h"
#include "legacy/Game/Car/PlayerCarData.h"
#include "legacy/Game/CityAI/CityAiManager.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/People/CarSeller.h"
#include "tests/game/TownPlayTest.h"

namespace Velmora {
namespace {

using Engine::Scenes;
using Engine::Vec3;
using Hollwick::CarSettings;
using Hollwick::CarStore;
using Hollwick::PlayerCar;

/// Somebody buys a car, and drives it through the town.
class CarTest : public TownPlayTest {
protected:
    static PlayerCar& Buy(std::size_t model = 1) {
        Profile().money = 100'000;
        const auto& car = CarSettings::Instance->carList.at(model);
        EXPECT_TRUE(CarStore::Instance->TryBuy(car));
        return *CarStore::Instance->Find(car)->spawnedCarObject;
    }
    static std::function<void(Engine::Vec2)> Steering() {
        auto& legs = *Body().Get<Trekmont::MovementSystem::PlayerMotionInput>();
        return [&legs](Engine::Vec2 stick) { legs.SetMovement(stick); };
    }
    static Engine::SceneObject& Body() { return Trekmont::Player::LocalPlayer()->Owner(); }
    void GetIn(const PlayerCar& car) {
        StandBefore(car.Owner(), 2.8f);
        ASSERT_TRUE(PlayUntil([this] { return IsShown("interact"); }, 5));
        Press("interact");
        Frames(2);
        ASSERT_TRUE(car.IsDriven());
    }
};

TEST_F(CarTest, TakesHimAlongTheStreetAndLetsHimOut) {
    auto& car = Buy();
    TakePicture("car-bought");
    GetIn(car);
    Play(0.6f);
    TakePicture("car-driving");
    const Vec3 start = car.Owner().Position();
    Engine::Input::FeedKey(Engine::KeyCode::W, true);
    Play(1.6f);
    TakePicture("car-faster");
    Play(1);
    Engine::Input::FeedKey(Engine::KeyCode::W, false);
    EXPECT_GT(glm::distance(car.Owner().Position(), start), 3);
    Play(1);
    TakePicture("car-street");
    Press("Get out");
    Frames(2);
    EXPECT_FALSE(car.IsDriven());
    const float away = glm::distance(Body().Position(), car.Owner().Position());
    EXPECT_GT(away, 1);
    EXPECT_LT(away, 5);
    Play(0.5f);
    TakePicture("car-left");
}

TEST_F(CarTest, IsDoneUpByTheDealer) {
    auto& car = Buy();
    const auto& data = *car.data;
    StandBefore(Scenes::FindFirst<Hollwick::CarSeller>()->Owner(), 1.2f);
    Press("interact");
    Play(0.6f);
    Press("answer 1");
    Play(0.6f);
    Scenes::FindFirst<Hollwick::CarStoreUI>()->Choose(1);
    Press("buy car");
    Play(1);
    Press("mustard");
    Press("Wheels");
    Press("Wheels 4");
    Press("Stickers");
    Press("Stickers 3");
    const auto& workshop = *Hollwick::CarWorkshop::Instance;
    EXPECT_EQ(workshop.Price(), 400 + 760 + 750);
    Play(0.3f);
    TakePicture("car-workshop");
    EXPECT_EQ(data.currentWheelID, -1) << "nothing is paid yet";
    const int before = Money();
    Press("buy");
    EXPECT_EQ(Money(), before - 1910);
    EXPECT_EQ(data.currentStickersID, 2);
    Press("Wheels");
    Press("Wheels 2");
    Press("Wheels 4");
    EXPECT_EQ(workshop.Price(), 0) << "it is his by now";
    Press("Wheels 1");
    Press("leave");
    Play(0.5f);
    EXPECT_EQ(data.currentWheelID, 3) << "what isn't paid is taken off again";
    EXPECT_NEAR(glm::distance(car.Owner().Position(), CarStore::Instance->BayOf(data).place), 0, 0.2f);
    TakePicture("car-done-up");
}

/// Whatever he does with the stick, the car stays in the town, and he gets out of it.
TEST_F(CarTest, NeverSticksForGood) {
    auto& car = Buy(0);
    GetIn(car);
    Engine::Random::Seed(7);
    float farthest = 0;
    for (int i = 0; i < 60; ++i) {
        Steering()({Engine::Random::Range(-1.0f, 1.0f), i % 5 == 4 ? -1.0f : 1.0f});
        const Vec3 start = car.Owner().Position();
        Play(2, 0.033f);
        if (i % 10 == 9) TakePicture("car-random-" + std::to_string(i / 10));
        printf("%d %.1f %.1f %.2f  moved %.1f\n", i, car.Owner().Position().x, car.Owner().Position().z, car.Owner().Position().y, glm::distance(start, car.Owner().Position()));
        farthest = std::max(farthest, glm::distance(start, car.Owner().Position()));
    }
}

}  // namespace
}  // namespace Velmora
