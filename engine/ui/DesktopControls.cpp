#include "engine/ui/DesktopControls.h"

#include <algorithm>
#include <vector>

#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/LookArea.h"
#include "engine/ui/MoveStick.h"
#include "engine/ui/Rect.h"
#include "engine/ui/Widgets.h"

namespace Engine {
namespace {

/// Whether a finger could use that control now. Small things in front, such as a crosshair, don't count.
bool IsInReach(const SceneObject& control) {
    const auto* rect = control.Get<Rect>();
    if (!control.IsActive() || !rect) return false;
    const Vec2 screen = Canvas::ScreenSize();
    for (const auto* object : Pointing::ObjectsAt(rect->ScreenPosition())) {
        if (object == &control || object->IsBelow(control)) return true;
        const auto* cover = object->Get<Rect>();
        const Vec2 size = cover ? cover->LayoutSize() : screen;
        if (size.x * size.y > screen.x * screen.y * 0.2f) return false;
    }
    return false;
}

/// The window turns Alt and Enter into F11. Then Alt isn't meant to free the mouse.
bool IsAltWithEnter() {
    const auto isHeld = [](KeyCode key) { return Input::IsDown(key) || Input::WentUp(key); };
    return Input::WentDown(KeyCode::F11) && (isHeld(KeyCode::LeftAlt) || isHeld(KeyCode::RightAlt));
}

}  // namespace

Vec2 DesktopControls::WalkingKeys() const {
    if (InputField::IsTyping()) return Vec2(0);
    const auto either = [](KeyCode a, KeyCode b) { return Input::IsDown(a) || Input::IsDown(b) ? 1.0f : 0.0f; };
    const Vec2 keys(either(right, KeyCode::RightArrow) - either(left, KeyCode::LeftArrow),
                    either(forward, KeyCode::UpArrow) - either(back, KeyCode::DownArrow));
    return keys == Vec2(0) ? keys : glm::normalize(keys);
}

void DesktopControls::OnFrame() {
    if (stick) {
        const Vec2 keys = WalkingKeys();
        stick->SetFromKeys(keys != Vec2(0) && IsInReach(stick->Owner()) ? keys : Vec2(0));
    }
    if (look && Input::IsMouseCaptured() && Input::MouseLook() != Vec2(0))
        look->LookBy(Input::MouseLook() * mouseSensitivity);
    ShowStick();
}

/// Late, so that the mouse changes hands in the same frame in which a page opens or closes. And buttons get Escape
/// first: one of them may just put away what the player holds.
void DesktopControls::OnLateFrame() {
    if (!look) return;
    if (Input::IsMouseCaptured()) ReleaseMouse();
    else RecaptureMouse();
}

void DesktopControls::ReleaseMouse() {
    const bool isAlt = Input::WentDown(KeyCode::LeftAlt) || Input::WentDown(KeyCode::RightAlt);
    const bool isFreed = (isAlt && !IsAltWithEnter()) || Input::WentDown(KeyCode::Escape);
    releasedToScreen = !isFreed && !IsInReach(look->Owner());
    if (isFreed || releasedToScreen) Input::CaptureMouse(false);
}

void DesktopControls::RecaptureMouse() {
    const auto& mouse = Input::Pointers()[0];
    const auto pressed = mouse.wentDown ? Pointing::ObjectsAt(mouse.position) : std::vector<SceneObject*>();
    const bool enters = !pressed.empty() && pressed.front() == &look->Owner();
    const bool isInReach = !Input::UsesTouch() && IsInReach(look->Owner());
    // Even if a key freed it: the key may also have opened a menu, or be half of a shortcut.
    if (!isInReach || IsAltWithEnter()) releasedToScreen = true;
    if (!enters && !(releasedToScreen && isInReach)) return;
    releasedToScreen = false;
    Input::CaptureMouse(true);
}

/// Only makes the stick invisible: a finger can still take it, and keys can't walk with a stick that can't be touched.
void DesktopControls::ShowStick() {
    auto* group = stick ? stick->Owner().Get<CanvasGroup>() : nullptr;
    if (group) group->alpha = Input::UsesTouch() ? 1.0f : 0.0f;
}

void DesktopControls::OnDisable() {
    releasedToScreen = releasedToScreen || Input::IsMouseCaptured();
    Input::CaptureMouse(false);
    if (stick) stick->SetFromKeys(Vec2(0));
    ShowStick();
}

}  // namespace Engine
