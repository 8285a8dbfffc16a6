#pragma once

#include <functional>

#include "engine/ui/Affine.h"
#include "engine/ui/Parts.h"
#include "engine/ui/Rect.h"

namespace Engine {

/// An interface object as it is drawn, or as a finger meets it.
struct Element {
    SceneObject& object;
    const Parts& parts;
    Area area;        // as laid out
    Affine toCanvas;  // scale and rotation, its own and its ancestors'
    Area clip;        // what masks leave of the canvas
    float alpha = 1;
    bool interactable = true;
    bool blocksPointer = true;
};

/// Gives interface objects their places. Nothing is remembered from frame to frame: fields may change at any time, so a
/// place is worked out when it is needed.
class Layout {
public:
    /// Lays out and visits everything shown on a canvas, back to front. A visitor that returns false skips what lies
    /// below that object.
    using Visitor = std::function<bool(const Element&)>;
    static void Visit(Canvas& canvas, const Visitor& visitor);

    static Area AreaOf(const SceneObject& object);
    /// Element::toCanvas, for one object.
    static Affine ToCanvas(const SceneObject& object);

private:
    static Area RootArea(const Canvas* canvas);
    static void Visit(const Element& element, const Visitor& visitor);
    static void PlaceChildren(SceneObject& parent, const Parts& parts, const Area& area);
    static void PlaceInStack(SceneObject& parent, const Stack& stack, const Area& area);
    static void PlaceInGrid(SceneObject& parent, const Grid& grid, const Area& area);
    static Area PlaceByAnchors(SceneObject& object, const Parts& parts, const Area& parent);
};

}  // namespace Engine
