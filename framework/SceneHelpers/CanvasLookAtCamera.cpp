/*
 * Copies the main camera's heading without its pitch, so that boards stand parallel to one another
 * wherever they are.
 */
#include "framework/SceneHelpers/CanvasLookAtCamera.h"

#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"

namespace Trekmont {

void CanvasLookAtCamera::OnLateFrame() {
    const auto* camera = Engine::Camera::Main();
    if (!camera) return;
    const auto ahead = camera->Owner().Forward();
    Owner().SetRotation(Engine::LookRotation({ahead.x, 0, ahead.z}));
}

}  // namespace Trekmont
