#include "store/Tutorial/TuturialHudTemplate.h"

#include <algorithm>

#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"

namespace Velmora::Game::Tutorial {

void TuturialHudTemplate::OnLateFrame() {
    constexpr float PerMetre = 0.0006f, Smallest = 0.001f, Largest = 0.008f;
    const auto* camera = Engine::Camera::Main();
    if (!camera) return;
    const float distance = glm::distance(camera->Owner().Position(), Owner().Position());
    Owner().Get<Engine::Canvas>()->worldScale = std::clamp(distance * PerMetre, Smallest, Largest);
    StayBelowTheBar();
}

void TuturialHudTemplate::StayBelowTheBar() {
    constexpr float Highest = 0.8f, Flat = 0.05f;  // shares of the screen
    if (!home) home = Owner().LocalPosition();
    const auto place = Owner().Parent()->PointToWorld(*home);
    const auto seen = Engine::Camera::WorldToViewport(place);
    const float metre = Engine::Camera::WorldToViewport(place + Engine::Up).y - seen.y;
    const bool isCovered = seen.z > 0 && seen.y > Highest && metre > Flat;
    Owner().SetPosition(isCovered ? place - Engine::Up * ((seen.y - Highest) / metre) : place);
}

}  // namespace Velmora::Game::Tutorial
