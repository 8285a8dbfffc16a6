/*
 * Paints one rounded box per run, as tall as the area, with x counted from the area's left edge.
 */
#include "engine/ui/SelectionHighlight.h"

#include "engine/ui/Painter.h"

namespace Engine {

void SelectionHighlight::Paint(Painter& painter, const Area& area) const {
    for (const auto& run : runs) {
        const Area letters{{area.min.x + run.from, area.min.y}, {area.min.x + run.to, area.max.y}};
        painter.DrawBox(letters, {.fill = colour, .radius = 3});
    }
}

}  // namespace Engine
