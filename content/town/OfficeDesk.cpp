/*
 * Sets up the desk with its computer: a model that can be used, a camera view of its monitor and a
 * canvas with the town's desktop on it. AddOfficeDesk calls AddMonitor, which returns the point
 * from which the view is worked out.
 */
#include "content/town/OfficeDesk.h"

#include "content/computer/Desktop.h"
#include "content/furniture/Props.h"
#include "content/screens/ScreenParts.h"
#include "content/town/DeviceScreen.h"
#include "content/town/Prints.h"
#include "content/town/TownDesktop.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "framework/UISystem/MessagePlace.h"
#include "legacy/Game/Computer/ComputerUISystemManager.h"
#include "legacy/Game/Computer/OfficeComputer.h"

namespace Velmora {

Engine::Vec3 AddMonitor(Engine::SceneObject& desk) {
    auto& monitor = AddModel(desk, "office/monitor", {0.05f, 0.76f, -0.14f}, 0, Print("desktop"));
    const auto& bounds = monitor.Get<Engine::MeshRenderer>()->mesh->bounds;
    auto& body = desk.Add<Engine::BoxCollider>();
    body.SetSize(bounds.Size());
    // The box belongs to the desk, so the centre of the mesh is shifted by the monitor's place.
    // This holds only while the monitor is neither turned nor scaled.
    body.SetCentre(monitor.LocalPosition() + bounds.Centre());
    return monitor.LocalPosition() + Engine::Vec3(0, 0.35f, 0);
}

void AddOfficeDesk(Engine::SceneObject& room, Engine::Vec3 place, float yaw) {
    auto& desk = AddModel(room, "office/desk", place, yaw);
    MakeSolid(desk, false);
    const auto screen = AddMonitor(desk);
    MakeUsable(desk);
    auto& device = desk.Add<Hollwick::OfficeComputer>();
    device.SetInteractionText({"Office", "Computer"});
    // The eye is 0.75 in front of the screen and 0.02 above its middle: with the screen at y =
    // 1.11 and z = -0.14, it is at 1.13 and 0.61.
    AddDeviceView(device, screen + Engine::Vec3(0, 0.02f, 0.75f), screen, 55);

    auto& canvas = ScreenParts::AddCanvas(desk, "office screen", 18);
    canvas.SetActive(false);
    canvas.Add<Trekmont::UISystem::MessagePlace>();
    device.page = canvas;
    // Must exist before AddTownDesktop, which is given it.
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
