#include <cmath>
#include <cstdlib>
#include <string>

#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "engine/ui/Canvas.h"
#include "framework/_Core/Player.h"
#include "legacy/Game/CityAI/CityAiManager.h"
#include "legacy/Game/CityAI/WalkPath.h"
#include "legacy/Game/FurnitureStore/FurnitureStoreUI.h"
#include "legacy/Game/Garage/GarageDoor.h"
#include "legacy/Game/House/HouseFurniturePortable.h"
#include "legacy/Game/House/HouseMailbox.h"
#include "legacy/Game/People/HouseSeller.h"
#include "tests/game/TownPlayTest.h"

namespace Velmora {
namespace {

using Engine::SceneObject;
using Engine::Scenes;
using Engine::Vec3;

/// Takes the pictures that the game shows of its own town; art/README.md tells where they go.
class TownPictureTest : public TownPlayTest {
protected:
    TownPictureTest(int pictureWidth, int pictureHeight) {
        width = pictureWidth;
        height = pictureHeight;
    }
    void SetUp() override {
        TownPlayTest::SetUp();
        for (auto* canvas : Scenes::FindAll<Engine::Canvas>())
            if (canvas->space == Engine::Canvas::Space::Screen) canvas->SetEnabled(false);
        for (const auto& path : Hollwick::CityAiManager::Instance->carWalkPath) path->Owner().SetActive(false);
    }
    static bool AreWanted() { return std::getenv("VELMORA_PICTURES") != nullptr; }

    Engine::Camera& Camera() {
        static constexpr const char* Name = "photographer";
        if (auto* there = Scenes::FindObject(Name)) return *there->Get<Engine::Camera>();
        auto& camera = Scenes::Active().Add(Name).Add<Engine::Camera>();
        camera.priority = 100;
        return camera;
    }
};

class TownMapPictureTest : public TownPictureTest {
protected:
    TownMapPictureTest() : TownPictureTest(1800, 1186) {}
};

TEST_F(TownMapPictureTest, FromAbove) {
    if (!AreWanted()) return;
    constexpr float High = 600, PixelsAMetre = 12, Widescreen = 16.0f / 9;
    auto& camera = Camera();
    camera.Owner().SetPose({0, High, -20}, Engine::FromEuler({90, 0, 0}));
    const float halfHeight = static_cast<float>(height) / PixelsAMetre / 2;
    camera.fieldOfView = 2 * glm::degrees(std::atan(halfHeight / High * Widescreen));
    camera.nearPlane = High - 40;
    camera.farPlane = High + 20;
    Engine::Lighting::Current().fogDensity = 0;
    for (const auto& path : Hollwick::CityAiManager::Instance->peopleWalkPath) path->Owner().SetActive(false);
    Frames(3);
    TakePicture("map");
}

class LessonPictureTest : public TownPictureTest {
protected:
    LessonPictureTest() : TownPictureTest(912, 568) {}

    void Take(const std::string& name, Vec3 eye, Vec3 at) {
        Camera().Owner().SetPose(eye, Engine::LookRotation(at - eye));
        Camera().fieldOfView = 62;
        Play(0.3f);
        TakePicture("lesson-" + name);
    }
    /// Both places as the thing itself sees them.
    void Take(const std::string& name, const SceneObject& thing, Vec3 eye, Vec3 at) {
        Take(name, thing.PointToWorld(eye), thing.PointToWorld(at));
    }
};

TEST_F(LessonPictureTest, WhatTheTownExplains) {
    if (!AreWanted()) return;
    const auto& seller = Scenes::FindFirst<Hollwick::HouseSeller>()->Owner();
    Take("4a", seller, {1.3f, 1.7f, 3.6f}, {-0.3f, 1.5f, 0});
    const auto& mailbox = Scenes::FindFirst<Hollwick::HouseMailbox>()->Owner();
    Take("4b", mailbox, {-0.6f, 1.7f, 3.4f}, {1.2f, 1.5f, 0});
    auto& garage = *Scenes::FindFirst<Hollwick::GarageDoor>();
    Take("3a", garage.Owner(), {2.5f, 1.9f, 7}, {0, 1.4f, 0});

    constexpr int Armchair = 7;
    Hollwick::FurnitureStoreUI::FurnutireItemPurchased(Armchair);
    Play(2);
    auto& armchair = Scenes::FindFirst<Hollwick::HouseFurniturePortable>()->Owner();
    const auto before = armchair.Position();
    Take("1a", before + Vec3(1.2f, 1.5f, -3.4f), before + Vec3(-0.6f, 1, 0));
    Take("6a", before + Vec3(-0.4f, 1.7f, -1.5f), before + Vec3(0, 0.4f, 0));
    auto& home = GoHome();
    armchair.SetPosition(home.PointToWorld({0.4f, 0.1f, 1.6f}));
    Play(1);
    Take("6b", home, {1.4f, 1.7f, 4.6f}, {-0.5f, 1, 0});
    Take("1b", home, {1.9f, 1.9f, -0.9f}, {-0.9f, 0.9f, -5});
}

}  // namespace
}  // namespace Velmora
