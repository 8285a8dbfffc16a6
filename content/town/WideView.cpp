/*
 * Widens a camera's view on narrow screens, each frame afresh from the angle stored on waking, so
 * the widening never adds up.
 */
#include "content/town/WideView.h"

#include <algorithm>
#include <cmath>

#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"

namespace Velmora {

void WideView::OnWake() { fieldOfView = Owner().Get<Engine::Camera>()->fieldOfView; }

void WideView::OnFrame() {
    const auto screen = Engine::Canvas::ScreenSize();
    // A square screen gives 1.6: 60 degrees become about 85.
    const float wider = std::max(1.0f, neededWidth * screen.y / screen.x);
    const float halfWidth = std::tan(glm::radians(fieldOfView / 2)) * wider;
    Owner().Get<Engine::Camera>()->fieldOfView = 2 * glm::degrees(std::atan(halfWidth));
}

}  // namespace Velmora
