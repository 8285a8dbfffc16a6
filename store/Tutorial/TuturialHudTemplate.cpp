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
}

}  // namespace Velmora::Game::Tutorial
