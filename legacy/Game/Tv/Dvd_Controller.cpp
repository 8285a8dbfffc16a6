#include "legacy/Game/Tv/Dvd_Controller.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "legacy/Utility/OutlinableZumo.h"

namespace Hollwick {

void Dvd_Controller::GoTo(const Engine::SceneObject& to, float delay) {
    place = to;
    waits = delay;
    if (hoverActive) RayExit();
}

void Dvd_Controller::RayEnter() {
    hoverActive = true;
    Owner().Get<Velmora::OutlinableZumo>()->ActiveOutline(false);
}

void Dvd_Controller::RayExit() {
    hoverActive = false;
    Owner().Get<Velmora::OutlinableZumo>()->DisableOutline();
}

void Dvd_Controller::PutAt(const Engine::SceneObject& to) {
    GoTo(to, 0);
    Owner().SetPose(to.Position(), to.Rotation());
    Owner().SetLocalScale(1);
}

void Dvd_Controller::OnFrame() {
    constexpr float Speed = 9, Closer = 0.1f, Larger = 1.1f;
    if (!place || (waits -= Engine::Time::Delta()) > 0) return;
    const float share = std::min(1.0f, Speed * Engine::Time::Delta());
    const auto wanted = place->PointToWorld({0, 0, hoverActive ? Closer : 0});
    Owner().SetPose(Engine::Lerp(Owner().Position(), wanted, share),
                    Engine::Slerp(Owner().Rotation(), place->Rotation(), share));
    Owner().SetLocalScale(std::lerp(Owner().LocalScale().x, hoverActive ? Larger : 1, share));
}

}  // namespace Hollwick
