#include "framework/SceneHelpers/CanvasLookAtCamera.h"

#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"

namespace Trekmont {

void CanvasLookAtCamera::Turn(Engine::SceneObject& board) {
    const auto* camera = Engine::Camera::Main();
    if (!camera) return;
    const auto ahead = camera->Owner().Forward();
    board.SetRotation(Engine::LookRotation({ahead.x, 0, ahead.z}));
}

}  // namespace Trekmont
