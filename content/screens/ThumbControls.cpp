/*
 * Sets up the player's controls: a look area over the whole screen, a stick in front of it, and
 * desktop controls that work on the same two. PlayerControls holds all three, and PlayerMobileUI
 * gets the parts to show and hide.
 */
#include "content/screens/ThumbControls.h"

#include "content/screens/ScreenParts.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/DesktopControls.h"
#include "engine/ui/MoveStick.h"
#include "engine/ui/Ui.h"
#include "framework/UISystem/ReservedScreenArea.h"
#include "mobile/FP_Lookpad.h"
#include "mobile/PlayerControls.h"
#include "mobile/PlayerMobileUI.h"
#include "store/UI/KeyboardUI/PartsForDevice.h"

namespace Velmora {

void AddThumbControls(Engine::SceneObject& screen, Engine::SceneObject* pauseButton) {
    auto& controls = screen.AddChild("controls");
    controls.Add<Engine::Canvas>().order = -10;  // whatever else is shown lies in front
    // Fully transparent, so it covers the view unseen. It is made before the page, so that the
    // stick lies in front and gets its touches first.
    auto& area = Engine::Ui::AddBox(controls, "look", {.fill = {0, 0, 0, 0}}).Owner();
    area.Get<Engine::Rect>()->Fill();

    auto& thumbs = controls.Add<PlayerControls>();
    thumbs.look = area.Add<FP_Lookpad>();
    auto& page = ScreenParts::AddPage(controls);
    thumbs.stick = Engine::MoveStick::Add(page, "move");
    // What floats between the stick and the two rows of keys opposite would be in the thumbs' way, too.
    auto& room = Engine::Ui::AddObject(page, "thumbs");
    constexpr float Margin = 28, Gap = 12;
    // Room for the margin, two rows of keys and the gap between them. Keys of 80 would make it 28
    // + 160 + 12 = 200 high.
    room.Get<Engine::Rect>()->Across(0, Margin + 2 * Engine::Theme::GetSize("size.actionKey.1") + Gap);
    room.Add<Trekmont::UISystem::ReservedScreenArea>();
    page.Add<PartsForDevice>().forThumbs = {room};
    auto& desktop = controls.Add<Engine::DesktopControls>();
    // Both are read from `thumbs`, so they must be set by now.
    desktop.stick = thumbs.stick;
    desktop.look = thumbs.look;
    thumbs.desktop = desktop;
    auto& shown = controls.Add<Mobile::PlayerMobileUI>();
    shown.joystick = thumbs.stick->Owner();
    shown.lookPad = area;
    shown.pausebutton = pauseButton;
}

}  // namespace Velmora
