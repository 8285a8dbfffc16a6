#include "engine/input/Input.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/SolidText.h"
#include "engine/ui/Widgets.h"
#include "framework/Building/Placeables/Door.h"
#include "framework/SaveSystem/LevelManager.h"
#include "legacy/Game/Computer/OfficeComputer.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/Office/OfficeController.h"
#include "legacy/Game/Office/OfficeCustomizeManager.h"
#include "legacy/Game/Office/OfficeOpenLightButton.h"
#include "tests/game/TownPlayTest.h"

namespace Velmora {
namespace {

using Engine::KeyCode;
using Engine::Scenes;
using Hollwick::OfficeController;
using Hollwick::OfficeCustomizeManager;

class OfficeTest : public TownPlayTest {
protected:
    static Engine::SceneObject& Office() { return OfficeController::Instance->Owner(); }
    static void GoTo(Engine::Vec3 place, float yaw, float down = 5) {
        auto& player = *Trekmont::Player::LocalPlayer();
        player.characterMotor->Teleport(Office().PointToWorld(place));
        player.lookHandler->SetLook(Office().Euler().y + yaw, down);
    }
    void OpenDesign() {
        SitDownAt<Hollwick::OfficeComputer>(&Office());
        Press("Office design");
        Play(0.6f);
        ASSERT_TRUE(OfficeCustomizeManager::Instance->IsOpen());
    }
};

TEST_F(OfficeTest, LooksInvitingFromTheStreetAndFromWithin) {
    GoTo({-4, 0.1f, 9}, 157, -6);
    Play(1);
    TakePicture("office-street");
    GoTo({0, 0.1f, 1.5f}, 180);
    Play(0.5f);
    TakePicture("office-door");
    GoTo({4, 0.1f, -0.8f}, 235, 10);
    Play(0.5f);
    TakePicture("office-room-dark");
    for (const auto* name : {"light"}) (void)name;
    auto& button = *Scenes::FindFirst<Hollwick::OfficeOpenLightButton>();
    StandBefore(button.Owner(), 1.2f);
    Press("interact");
    GoTo({4, 0.1f, -0.8f}, 235, 10);
    Play(0.5f);
    TakePicture("office-room");
    GoTo({-4.5f, 0.1f, -5.5f}, 45, 10);
    Play(0.5f);
    TakePicture("office-room-back");
}

TEST_F(OfficeTest, Design) {
    OpenDesign();
    TakePicture("office-design");
    for (const char* part : {"Name", "Sign", "Front", "Paving", "Entrance"}) {
        Press(part);
        Play(0.7f);
        TakePicture(std::string("office-design-") + part);
    }
    Press("Inside");
    Play(0.7f);
    TakePicture("office-design-inside");
    for (const char* part : {"Walls", "Floor", "Furniture"}) {
        Press(part);
        Play(0.7f);
        TakePicture(std::string("office-design-") + part);
    }
}

}  // namespace
}  // namespace Velmora
