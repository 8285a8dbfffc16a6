#include "content/town/OfficeDesk.h"

#include "content/computer/Desktop.h"
#include "content/furniture/Props.h"
#include "content/screens/ScreenParts.h"
#include "content/town/DeviceScreen.h"
#include "content/town/Prints.h"
#include "content/town/TownDesktop.h"
#include "engine/physics/Layers.h"
#include "engine/scene/SceneObject.h"
#include "legacy/Game/Computer/ComputerUISystemManager.h"
#include "legacy/Game/Computer/OfficeComputer.h"

namespace Velmora {

void AddOfficeDesk(Engine::SceneObject& room, Engine::Vec3 place, float yaw) {
    constexpr Engine::Vec3 Monitor{0.05f, 0.76f, -0.14f};
    auto& desk = AddModel(room, "office/desk", place, yaw);
    AddModel(desk, "office/monitor", Monitor, 0, Print("desktop"));
    MakeSolid(desk, false);
    MakeUsable(desk);
    auto& device = desk.Add<Hollwick::OfficeComputer>();
    device.SetInteractionText({"Office", "Computer"});
    const auto screen = Monitor + Engine::Vec3(0, 0.35f, 0);
    AddDeviceView(device, screen + Engine::Vec3(0, 0.02f, 0.75f), screen, 55);

    auto& canvas = ScreenParts::AddCanvas(desk, "office screen", 18);
    canvas.SetActive(false);
    device.page = canvas;
    auto& computer = canvas.Add<Hollwick::ComputerUISystemManager>();
    device.desktop = computer;
    AddTownDesktop(canvas, ScreenParts::AddPage(canvas), computer,
                   {.leave = "Leave the desk",
                    .leaveIcon = "leave",
                    .addBalance = AddOwner,
                    .showsPageIcon = true,
                    .iconSpacing = {18, 12}});
}

}  // namespace Velmora
