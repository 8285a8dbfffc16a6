#pragma once

#include "engine/scene/Component.h"

namespace Engine {

/// Lays its active children out in a line, in their order.
class Stack : public Component {
public:
    enum class Axis { Row, Column };
    /// Where children that don't fill the other axis lie, and where the line begins when there is room left.
    enum class Place { Start, Middle, End, Stretch };
    Axis axis = Axis::Column;
    float spacing = 8;
    float left = 0, top = 0, right = 0, bottom = 0;
    Place across = Place::Stretch;
    Place along = Place::Start;
    bool reversed = false;
    /// Its own Rect takes the size that the children need, along the axis.
    bool fits = false;
    Stack& Padding(float all) {
        left = top = right = bottom = all;
        return *this;
    }
};

/// Rows of equal cells, as many per row as fit.
class Grid : public Component {
public:
    Vec2 cell{200, 120};
    Vec2 spacing{12};
    float left = 0, top = 0, right = 0, bottom = 0;
    bool stretchCells = false;  // widens the cells until a row is full
    bool reversed = false;      // from the right, for right-to-left languages
    bool fits = false;

    struct Shape {
        int columns = 1;
        Vec2 cell;
    };
    /// The columns and the true size of cells in an object of that width.
    Shape ShapeWithin(float width) const;
};

/// A child's wishes to its Stack. Without it, a child has its Rect's size, or its graphic's preferred size where the
/// Rect's is 0.
class StackItem : public Component {
public:
    float grow = 0;  // its share of the room that is left
    bool ignored = false;
    Vec2 smallest{0};
};

/// Shows a part of something larger. Drag, flick, wheel or the bar move it.
class ScrollArea : public Component {
public:
    Ref<SceneObject> content;  // a child with a fitting Stack or Grid
    bool horizontal = false;
    /// From the beginning, in units.
    float Offset() const { return offset; }
    /// 0 is the beginning, 1 the end.
    void SetPosition(float value);
    /// Scrolls just far enough to show this descendant.
    void Reveal(const SceneObject& item);
    void OnWake() override;

private:
    float offset = 0;
    float flick = 0;
    friend class ScrollBehaviour;
    friend class Layout;
};

}  // namespace Engine
