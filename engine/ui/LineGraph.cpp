/*
 * Turns points from shares into positions, with y flipped, and joins neighbours by lines. The dot
 * is a line without length, three times as wide.
 */
#include "engine/ui/LineGraph.h"

#include "engine/ui/Painter.h"

namespace Engine {

void LineGraph::Paint(Painter& painter, const Area& area) const {
    const auto place = [&](Vec2 point) { return area.min + area.Size() * Vec2(point.x, 1 - point.y); };
    for (std::size_t i = 1; i < points.size(); ++i)
        painter.DrawLine(place(points[i - 1]), place(points[i]), width, colour);
    if (points.empty()) return;
    const Vec2 last = place(points.back());
    painter.DrawLine(last, last, 3 * width, colour);
}

}  // namespace Engine
