/*
 * Turns its object about the upright axis, along the line from the main camera to it.
 */
#include "framework/SceneHelpers/Billboard.h"

#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"

namespace Trekmont {

void Billboard::OnLateFrame() {
    const auto* camera = Engine::Camera::Main();
    if (!camera) return;
    const auto way = Owner().Position() - camera->Owner().Position();
    // Without the height difference it never tilts.
    Owner().SetRotation(Engine::LookRotation({way.x, 0, way.z}));
}

}  // namespace Trekmont
