/*
 * Answers questions about paths, walls and the camera's view, steers rigidbodies and eases values
 * between two ends. The easing has two steps: a LerpTime function, or a curve, bends t into a
 * share of 0 to 1, and Between applies that share. No state is kept here between calls.
 */
#include "legacy/Utility/ExtensionMethods.h"

#include <cmath>
#include <numbers>
#include <stdexcept>

#include "engine/animation/Curve.h"
#include "engine/navigation/Navigation.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Rigidbody.h"
#include "engine/render/Camera.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Template.h"

namespace Velmora {

using Engine::Clamp01;
using Engine::Vec3;

namespace {

// Clamps the value itself, not the share: from 0 to 2, a share of 0.25 gives 0.5, but 0.75 gives
// 1. The Vec3 version below has no such limit.
float Between(float start, float end, float share) { return Clamp01(start + (end - start) * share); }
Vec3 Between(Vec3 start, Vec3 end, float share) { return start + (end - start) * share; }

}  // namespace

bool ExtensionMethods::NavmeshPathCompleted(const Engine::SceneObject& transform, const Engine::SceneObject& target,
                                            Engine::NavPath& path) {
    return Engine::Navigation::FindPath(transform.Position(), target.Position(), path);
}

bool ExtensionMethods::IsBehindWall(const Engine::SceneObject& thing, const Engine::SceneObject& point) {
    const Vec3 eye = point.Position() + Engine::Up;
    const Vec3 way = thing.Position() - eye;
    constexpr auto Walls = Engine::MaskOf(Engine::Layers::Wall);
    // The ray ends at the thing, so walls beyond it don't count.
    return Engine::Physics::Raycast(eye, Engine::Normalized(way), glm::length(way), Walls).has_value();
}

bool ExtensionMethods::IsSeenAt(Vec3 place) {
    // Half of a box one unit wide and two tall. Raising the middle by one puts the bottom at the
    // place, so feet at height 3 give a box from 3 to 5.
    constexpr Vec3 Half{0.5f, 1, 0.5f};
    const auto middle = place + Vec3(0, Half.y, 0);
    return Engine::Camera::Sees({middle - Half, middle + Half});
}

bool ExtensionMethods::ZumoIsVisibleToCamera(const Engine::SceneObject& transform) {
    const Vec3 place = Engine::Camera::WorldToViewport(transform.Position());
    // Tests just the object's position, so it can be false while a part of it is in view.
    return place.x >= 0 && place.x <= 1 && place.y >= 0 && place.y <= 1 && place.z >= 0;
}

bool ExtensionMethods::ZumoHasAnyObstacles(Vec3 boxRayPoint, Vec3 scale) {
    return !Engine::Physics::OverlapBox(boxRayPoint, scale / 2.0f, Engine::NoRotation, Engine::AllLayers,
                                        Engine::Triggers::Hit)
                .empty();
}

bool ExtensionMethods::IsVisibleFrom(const Engine::MeshRenderer& renderer, const Engine::Camera& camera) {
    return camera.HasInView(renderer.WorldBounds());
}

Engine::SceneObject& ExtensionMethods::AddChild(Engine::SceneObject& parent, const Engine::Template& source) {
    auto& child = source.Make();
    child.SetParent(&parent);
    return child;
}

void ExtensionMethods::ChangeDirection(Engine::Rigidbody& body, Vec3 direction) {
    // The speed is read from the old velocity, so a body at rest stays at rest.
    body.SetVelocity(Engine::Normalized(direction) * glm::length(body.Velocity()));
}

void ExtensionMethods::NormalizeVelocity(Engine::Rigidbody& body, float magnitude) {
    body.SetVelocity(Engine::Normalized(body.Velocity()) * magnitude);
}

Vec3 ExtensionMethods::GetClosestVector2From(Vec3 vector, std::span<const Vec3> otherVectors) {
    if (otherVectors.empty()) throw std::invalid_argument("The list of other vectors is empty");
    Vec3 closest = otherVectors.front();
    // Goes from the end with a strict comparison, so an equal distance doesn't replace an earlier
    // find. At distances 5, 2, 2 the third wins; at 2, 2, 2 the first does.
    for (auto i = otherVectors.size() - 1; i > 0; --i) {
        if (glm::distance(vector, otherVectors[i]) < glm::distance(vector, closest)) closest = otherVectors[i];
    }
    return closest;
}

// Fast at first, then slowing: 0.5 gives about 0.71. The result is clamped, not t, so 1.5 also
// gives about 0.71.
float ExtensionMethods::SinLerpTime(float t) { return Clamp01(std::sin(t * std::numbers::pi_v<float> / 2)); }
float ExtensionMethods::CosLerpTime(float t) { return Clamp01(1 - std::cos(t * std::numbers::pi_v<float> / 2)); }
// Slow at both ends: 0.25 gives about 0.10, and 0.5 gives 0.5.
float ExtensionMethods::SmoothStepLerpTime(float t) { return Clamp01(t * t * t * (t * (6 * t - 15) + 10)); }

float ExtensionMethods::SinLerp(float start, float end, float t) { return Between(start, end, SinLerpTime(t)); }
float ExtensionMethods::CosLerp(float start, float end, float t) { return Between(start, end, CosLerpTime(t)); }
float ExtensionMethods::SmoothStepLerp(float start, float end, float t) {
    return Between(start, end, SmoothStepLerpTime(t));
}
float ExtensionMethods::CurveLerp(float start, float end, const Engine::Curve& curve, float t) {
    return Between(start, end, Clamp01(curve.Evaluate(t)));
}
Vec3 ExtensionMethods::SinLerp(Vec3 start, Vec3 end, float t) { return Between(start, end, SinLerpTime(t)); }
Vec3 ExtensionMethods::CosLerp(Vec3 start, Vec3 end, float t) { return Between(start, end, CosLerpTime(t)); }
Vec3 ExtensionMethods::SmoothStepLerp(Vec3 start, Vec3 end, float t) {
    return Between(start, end, SmoothStepLerpTime(t));
}
Vec3 ExtensionMethods::CurveLerp(Vec3 start, Vec3 end, const Engine::Curve& curve, float t) {
    // A curve may leave 0 to 1 on its way, but the clamp keeps the result between the two ends.
    return Between(start, end, Clamp01(curve.Evaluate(t)));
}

}  // namespace Velmora
