#pragma once

#include <vector>

#include "engine/ui/Graphic.h"

namespace Engine {

/// A line from point to point, and a dot on the last one.
class LineGraph : public Graphic {
public:
    std::vector<Vec2> points;  // shares of its rectangle, from the bottom left
    float width = 5;
    void Paint(Painter& painter, const Area& area) const override;
};

}  // namespace Engine
