/*
 * Builds the parts that devices and things in the street share: a screen canvas with money and a
 * "Leave" button, a camera for looking at the device, and a solid, usable object. Canvas, button
 * and camera are handed to the device through its own fields, and canvas and camera start switched
 * off. AddBrightPage works on a screen that AddDeviceScreen has already filled, and slips its
 * backgrounds in behind.
 */
#include "content/town/DeviceScreen.h"

#include "content/furniture/Props.h"
#include "content/furniture/Slender.h"
#include "content/screens/HudParts.h"
#include "content/screens/ScreenParts.h"
#include "engine/physics/Layers.h"
#include "engine/render/Camera.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Ui.h"
#include "legacy/Game/Devices/Device.h"
#include "store/UI/TopInfo/TopInfoUI.h"

namespace Velmora {

using Engine::SceneObject;
using Engine::Theme;
using Engine::Ui;

void AddMoney(SceneObject& row) {
    auto& balance = AddBubble(row, "money", "hud");
    balance.Get<Engine::Rect>()->Sized(0, 52);
    Ui::AddIcon(balance, "coin", "coin", 26, "accent");
    auto& info = balance.Add<UI::TopUI::BaseTopInfoUI>();
    info.writeMoney = UI::TopUI::TopInfoUI::Dollars;
    info.priceText = Ui::AddLabel(balance, "text", "", 20, "money");
}

DeviceScreen AddDeviceScreen(Hollwick::Device& device, const char* name) {
    constexpr float Height = 52, Top = -20;
    auto& canvas = ScreenParts::AddCanvas(device.Owner(), name, 12);
    canvas.SetActive(false);
    // The device gets the whole canvas, not the page inside it, so switching its page also covers
    // everything placed on the canvas later.
    device.page = canvas;
    auto& page = ScreenParts::AddPage(canvas);
    const float edge = Theme::GetSize("space.screenEdge");

    auto& top = Ui::Row(page, "top", 10);
    top.Get<Engine::Rect>()->At({0, 1}, {edge, Top}).Sized(900, Height);
    AddMoney(top);

    auto& leave = ScreenParts::AddButton(page, Engine::ControlStyle::Dark, "Leave", "leave");
    // Mirrors the money's row: the same distance from the edge, but measured inwards from the
    // right corner and therefore negative.
    leave.Owner().Get<Engine::Rect>()->At({1, 1}, {-edge, Top});
    device.closeButton = leave;
    return {page, top};
}

SceneObject& AddView(SceneObject& parent, Engine::Vec3 eye, Engine::Vec3 at, float fieldOfView) {
    auto& view = parent.AddChild("view");
    view.SetLocalPosition(eye);
    // Both places are in the parent's space, so their difference gives a local rotation. They must
    // not coincide, or there is no direction to look in.
    view.SetLocalRotation(Engine::LookRotation(at - eye));
    auto& camera = view.Add<Engine::Camera>();
    camera.priority = 10;
    camera.blendIn = 0.45f;
    camera.fieldOfView = fieldOfView;
    view.SetActive(false);
    return view;
}

void AddDeviceView(Hollwick::Device& device, Engine::Vec3 eye, Engine::Vec3 at, float fieldOfView) {
    device.view = AddView(device.Owner(), eye, at, fieldOfView);
}

SceneObject& AddBrightPage(const DeviceScreen& screen) {
    constexpr float Bar = 92, Beyond = 80;
    auto& ground = Ui::AddBox(screen.page, "ground", {.fill = Theme::GetColour("surface")}).Owner();
    // Reaches 80 past the page on the left and right.
    ground.Get<Engine::Rect>()->Fill(-Beyond, 0, -Beyond, 0);
    // The money and the button are already on the page, so ground and bar are moved to the first
    // two places, in this order, to be drawn behind them.
    ground.SetSiblingIndex(0);
    auto& bar = Ui::AddBox(screen.page, "bar", {.fill = Theme::GetColour("surfaceDark")}).Owner();
    bar.Get<Engine::Rect>()->Across(1, Bar);
    // Twice 80, so that the bar is as much wider than the page as the ground is.
    bar.Get<Engine::Rect>()->size.x = 2 * Beyond;
    bar.SetSiblingIndex(1);
    auto& rest = Ui::AddObject(screen.page, "rest");
    rest.Get<Engine::Rect>()->Fill(0, Bar, 0, 0);
    return rest;
}

SceneObject& AddStreetThing(Engine::Scene& scene, const char* name, Engine::Vec3 place, float yaw,
                            std::string_view model, std::shared_ptr<Engine::Material> look) {
    auto& object = scene.Add(name);
    // The pose goes on the outer object and the model sits in it unturned, so children added later
    // can use places relative to the thing itself.
    object.SetPose(place, Engine::FromEuler({0, yaw, 0}));
    AddModel(object, model, {}, 0, std::move(look));
    MakeSolid(object);
    BlockCarCamera(object);
    MakeUsable(object);
    return object;
}

}  // namespace Velmora
