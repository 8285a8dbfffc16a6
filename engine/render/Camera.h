#pragma once

#include <optional>

#include "engine/core/Bounds.h"
#include "engine/scene/Component.h"

namespace Engine {

struct Ray {
    Vec3 origin{0};
    Vec3 direction{0, 0, 1};
};

/// A point of view. The main view blends to the camera that was activated last among those of the highest priority.
class Camera : public Component {
public:
    float fieldOfView = 69;      // degrees across a 16:9 picture; narrower screens keep the height
    float handsFieldOfView = 0;  // for what the player holds; 0: the same
    float nearPlane = 0.0625f;   // closer, and distant surfaces would flicker
    float farPlane = 400;
    int priority = 0;
    /// Seconds that the main view takes to arrive here from nearby; 0 cuts.
    float blendIn = 0;

    /// The view on screen now, blends included; none without an enabled camera.
    static Camera* Main();

    /// Screen points are pixels from the top left.
    static Ray ScreenRay(Vec2 screenPoint);
    /// x and y in pixels, z metres ahead; none behind the view.
    static std::optional<Vec3> WorldToScreen(Vec3 world);
    /// x and y in 0..1 from the bottom left, z metres ahead.
    static Vec3 WorldToViewport(Vec3 world);
    static bool Sees(const Bounds& bounds);
    /// Whether this camera sees them, on screen or not.
    bool HasInView(const Bounds& bounds) const;

    void OnEnable() override;
    void OnDisable() override;
};

}  // namespace Engine
