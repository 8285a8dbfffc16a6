#pragma once

#include <span>

#include "engine/scene/SceneObject.h"

namespace Engine {
class Camera;
class Curve;
class MeshRenderer;
class NavPath;
class Rigidbody;
class Template;
}  // namespace Engine

namespace Velmora {

/// Small helpers for objects, physics and easing.
class ExtensionMethods {
public:
    /// Whether somebody at `transform` can walk all the way to `target`. Keep `path` for the next time: asking again is
    /// cheap then. It also holds the way to the nearest point when there is no whole one.
    static bool NavmeshPathCompleted(const Engine::SceneObject& transform, const Engine::SceneObject& target,
                                     Engine::NavPath& path);
    /// Whether a wall is between the thing and somebody who stands at that point: it may be in the next room.
    static bool IsBehindWall(const Engine::SceneObject& thing, const Engine::SceneObject& point);

    /// Whether the player would see somebody appear or disappear there.
    static bool IsSeenAt(Engine::Vec3 place);
    static bool ZumoIsVisibleToCamera(const Engine::SceneObject& transform);
    /// Whether anything stands in the box around the point.
    static bool ZumoHasAnyObstacles(Engine::Vec3 boxRayPoint, Engine::Vec3 scale);
    static bool IsVisibleFrom(const Engine::MeshRenderer& renderer, const Engine::Camera& camera);

    template <class T>
    static bool HasComponent(const Engine::SceneObject& object) {
        return object.Get<T>() != nullptr;
    }
    /// Placed by the template's own pose, not the parent's.
    static Engine::SceneObject& AddChild(Engine::SceneObject& parent, const Engine::Template& source);

    /// Keeps the speed.
    static void ChangeDirection(Engine::Rigidbody& body, Engine::Vec3 direction);
    /// Keeps the direction.
    static void NormalizeVelocity(Engine::Rigidbody& body, float magnitude);
    /// Throws for an empty list. If the first one is among the nearest it wins, otherwise the last of them.
    static Engine::Vec3 GetClosestVector2From(Engine::Vec3 vector, std::span<const Engine::Vec3> otherVectors);

    static float SinLerpTime(float t);
    static float CosLerpTime(float t);
    static float SmoothStepLerpTime(float t);

    /// With numbers the result stays within 0..1.
    static float SinLerp(float start, float end, float t);
    static float CosLerp(float start, float end, float t);
    static float SmoothStepLerp(float start, float end, float t);
    static float CurveLerp(float start, float end, const Engine::Curve& curve, float t);
    static Engine::Vec3 SinLerp(Engine::Vec3 start, Engine::Vec3 end, float t);
    static Engine::Vec3 CosLerp(Engine::Vec3 start, Engine::Vec3 end, float t);
    static Engine::Vec3 SmoothStepLerp(Engine::Vec3 start, Engine::Vec3 end, float t);
    static Engine::Vec3 CurveLerp(Engine::Vec3 start, Engine::Vec3 end, const Engine::Curve& curve, float t);
};

}  // namespace Velmora
