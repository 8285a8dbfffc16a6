/*
 * Switches off the meshes of an object while the main camera is inside a cylinder around its head,
 * then switches the same ones on again. An empty list means that nothing is hidden.
 */
#include "framework/Camera/HidesWhenCameraInside.h"

#include <utility>

#include "engine/render/Camera.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"

namespace Trekmont {

void HidesWhenCameraInside::OnLateFrame() {
    constexpr float Head = 0.28f, Chin = 1.3f, Hair = 1.95f;
    const auto* camera = Engine::Camera::Main();
    // Without a camera, the zero lies below Chin and counts as outside.
    const auto eye = camera ? Owner().PointToLocal(camera->Owner().Position()) : Engine::Vec3(0);
    const bool isWithin = eye.y > Chin && eye.y < Hair && glm::length(Engine::Vec2(eye.x, eye.z)) < Head;
    if (isWithin != unseen.empty()) return;
    for (const auto& part : std::exchange(unseen, {}))
        if (part) part->SetEnabled(true);
    if (!isWithin) return;
    for (auto* part : Owner().GetAllInChildren<Engine::MeshRenderer>()) {
        // Parts already off must not be switched on later.
        if (!part->Enabled()) continue;
        part->SetEnabled(false);
        unseen.emplace_back(*part);
    }
}

}  // namespace Trekmont
