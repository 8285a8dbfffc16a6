#include "content/town/DeviceScreen.h"

#include "content/screens/HudParts.h"
#include "content/screens/ScreenParts.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Ui.h"
#include "legacy/Game/Devices/Device.h"
#include "store/UI/TopInfo/BaseTopInfoUI.h"

namespace Velmora {

using Engine::SceneObject;
using Engine::Theme;
using Engine::Ui;

DeviceScreen AddDeviceScreen(Hollwick::Device& device, const char* name) {
    constexpr float Height = 52, Top = -20;
    auto& canvas = ScreenParts::AddCanvas(device.Owner(), name, 12);
    canvas.SetActive(false);
    device.screen = canvas;
    auto& page = ScreenParts::AddPage(canvas);
    const float edge = Theme::GetSize("space.screenEdge");

    auto& top = Ui::Row(page, "top", 10);
    top.Get<Engine::Rect>()->At({0, 1}, {edge, Top}).Sized(900, Height);
    auto& balance = AddBubble(top, "money", "hud");
    balance.Get<Engine::Rect>()->Sized(0, Height);
    Ui::AddIcon(balance, "coin", "coin", 26, "accent");
    auto& info = balance.Add<UI::TopUI::BaseTopInfoUI>();
    info.winColor = Theme::GetColour("positiveOnDark");
    info.loseColor = Theme::GetColour("dangerOnDark");
    info.priceText = Ui::AddLabel(balance, "text", "", 20, "money");

    auto& leave = ScreenParts::AddButton(page, Engine::ControlStyle::Dark, "Leave", "leave");
    leave.Owner().Get<Engine::Rect>()->At({1, 1}, {-edge, Top});
    device.leaveButton = leave;
    return {page, top};
}

SceneObject& AddView(SceneObject& parent, Engine::Vec3 eye, Engine::Vec3 at, float fieldOfView) {
    auto& view = parent.AddChild("view");
    view.SetLocalPosition(eye);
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

}  // namespace Velmora
