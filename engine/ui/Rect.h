#pragma once

#include <optional>

#include "engine/core/Math.h"
#include "engine/scene/Component.h"

namespace Engine {

/// A rectangle in interface space, units of a 720-unit-high screen, from the top left.
struct Area {
    Vec2 min{0};
    Vec2 max{0};
    Vec2 Size() const { return max - min; }
    Vec2 Centre() const { return (min + max) * 0.5f; }
    bool Contains(Vec2 point) const {
        return point.x >= min.x && point.y >= min.y && point.x < max.x && point.y < max.y;
    }
};

/// Where an interface object lies within its parent. Anchors are shares of the parent (0,0 is its bottom left, 1,1 its
/// top right); x grows right and y grows up, as in the rest of the game.
///
/// With both anchors at one point, `size` is the size. Stretched between two anchors, it is how much larger the element
/// is than that stretch (negative: a margin).
class Rect : public Component {
public:
    Vec2 anchorMin{0.5f};
    Vec2 anchorMax{0.5f};
    Vec2 pivot{0.5f};
    Vec2 size{100};
    /// From the anchors to the pivot.
    Vec2 anchoredPosition{0};

    /// Puts anchors and pivot at one point of the parent: {0,1} is the top left corner.
    Rect& At(Vec2 anchor, Vec2 offset = Vec2(0));
    Rect& Sized(float width, float height);
    /// A bar along the parent's top (1) or bottom (0), that far away from it.
    Rect& Across(float edge, float height, float distance = 0);
    /// Fills the parent except for these margins.
    Rect& Fill(float margin = 0);
    Rect& Fill(float left, float top, float right, float bottom);

    /// As laid out: by its anchors, or by the Stack or Grid that holds it. Without the object's scale and rotation.
    /// Always up to date, even in the frame in which something changed.
    Area LayoutArea() const;
    Vec2 LayoutSize() const { return LayoutArea().Size(); }
    /// From a point on the screen, in pixels; none outside the canvas's plane.
    std::optional<Vec2> FromScreen(Vec2 screenPoint) const;
    /// The middle, in pixels.
    Vec2 ScreenPosition() const;

private:
    friend class Layout;
    Area laid;
};

}  // namespace Engine
