/*
 * Glides a film's box towards a target pose that GoTo stores and OnFrame approaches a little each
 * frame. TV_Controller sets the targets and reports the pointer through RayEnter and RayExit; a
 * selected box passes itself back to it.
 */
#include "legacy/Game/Tv/Dvd_Controller.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "legacy/Game/Tv/TV_Controller.h"
#include "legacy/Utility/OutlinableZumo.h"

namespace Hollwick {

using Engine::Quat;
using Engine::Vec3;

void Dvd_Controller::OnWake() {
    // The place on the shelf is read once, before anything moves the box; GoBack and Reset rely on
    // it.
    StartPosition = place = Owner().Position();
    StartRotation = rotation = Owner().Rotation();
}

void Dvd_Controller::SelectDVD() {
    if (tvController->TvOpened()) tvController->SelectedDVD(*this);
}

void Dvd_Controller::GoTo(Vec3 newPlace, Quat newRotation, float delay) {
    place = newPlace;
    rotation = newRotation;
    waits = delay;
    if (hoverActive) RayExit();
}

void Dvd_Controller::GoTo(const Engine::SceneObject& to, float delay) { GoTo(to.Position(), to.Rotation(), delay); }
void Dvd_Controller::GoBack(float delay) { GoTo(StartPosition, StartRotation, delay); }

void Dvd_Controller::Reset() {
    GoBack(0);
    // GoBack has just set the target, so the box jumps there without gliding.
    Owner().SetPose(place, rotation);
    Owner().SetLocalScale(1);
    hovered = 0;
}

void Dvd_Controller::RayEnter() {
    if (!tvController->TvOpened()) return;
    hoverActive = true;
    Owner().Get<Velmora::OutlinableZumo>()->ActiveOutline(false);
}

void Dvd_Controller::RayExit() {
    hoverActive = false;
    Owner().Get<Velmora::OutlinableZumo>()->DisableOutline();
}

void Dvd_Controller::OnFrame() {
    constexpr float Speed = 9, HoverSpeed = 3, Closer = 0.1f, Larger = 0.1f;
    if ((waits -= Engine::Time::Delta()) > 0) return;
    // Limited to 1, so that a frame longer than 1/9 second doesn't overshoot. At 0.02 seconds the
    // box covers 18% of the remaining way.
    const float share = std::min(1.0f, Speed * Engine::Time::Delta());
    hovered = Engine::Lerp(hovered, hoverActive ? 1.0f : 0.0f, HoverSpeed * Engine::Time::Delta());
    // The offset follows the box's own z axis, up to 0.1, whichever way the target is turned.
    const Vec3 wanted = place + rotation * Vec3(0, 0, Closer * hovered);
    Owner().SetPose(Engine::Lerp(Owner().Position(), wanted, share),
                    Engine::Slerp(Owner().Rotation(), rotation, share));
    Owner().SetLocalScale(1 + Larger * hovered);
}

}  // namespace Hollwick
