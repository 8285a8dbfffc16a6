#include "content/parts/Stars.h"

#include "content/furniture/Props.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"

namespace Velmora {

Engine::MeshRenderer& AddStars(Engine::SceneObject& sky, float yaw) {
    constexpr float MoonYaw = -122;  // in the model, which is as wide as a whole town
    constexpr float Raised = 7;      // above roofs and trees
    auto& stars = AddModel(sky, "hours/stars");
    stars.SetLocalRotation(Engine::FromEuler({-Raised, yaw, 0}) * Engine::FromEuler({0, -MoonYaw, 0}));
    stars.SetLocalScale(0.3f);
    auto& renderer = *stars.Get<Engine::MeshRenderer>();
    renderer.castsShadow = renderer.receivesFog = false;
    renderer.OwnMaterial().tint.a = 0;
    return renderer;
}

}  // namespace Velmora
