#pragma once

#include <vector>

#include "engine/ui/Graphic.h"

namespace Engine {

/// Lies behind the marked text of an input field. Where two scripts meet in a line, that may be in several places.
class SelectionHighlight : public Graphic {
public:
    struct Run {
        float from = 0, to = 0;  // from the left
    };
    std::vector<Run> runs;
    void Paint(Painter& painter, const Area& area) const override;
};

}  // namespace Engine
