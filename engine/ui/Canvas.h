#pragma once

#include <optional>
#include <vector>

#include "engine/core/Math.h"
#include "engine/scene/Component.h"

namespace Engine {

/// The root of a part of the interface. The screen is 720 units high, or 1280 wide where that is more; higher orders
/// lie in front. In the world it is a board of `worldSize` units, each `worldScale` metres, facing its object's -z.
class Canvas : public Component {
public:
    enum class Space { Screen, World };
    Space space = Space::Screen;
    int order = 0;
    Vec2 worldSize{400, 200};
    float worldScale = 0.002f;
    float maxSizeDistance = 0;  // metres; from nearer, it doesn't look any larger
    bool facesCamera = false;   // turns about its own up axis
    bool inFront = false;       // nothing in the world hides it
    bool inHands = false;       // on something that the player holds: drawn close to the eye, like its mesh

    static constexpr float Height = 720;
    /// The screen in units: at 16:9, 1280 x 720.
    static Vec2 ScreenSize();
    /// Pixels per unit.
    static float Scale();

    /// The canvases that are shown, the front one last.
    static std::vector<Canvas*> Shown(Space space);
    /// Metres per unit of a board that is seen from there.
    float UnitFrom(Vec3 eye) const;
    /// From units (x right, y down, from the top left) to the world, for a board seen from there.
    Mat4 ToWorld(Vec3 eye) const;
    /// From pixels to units of this canvas; none where they miss a board.
    std::optional<Vec2> FromScreen(Vec2 screenPoint) const;
    Vec2 ToScreen(Vec2 point) const;

    void OnEnable() override;
    void OnDisable() override;
};

}  // namespace Engine
