#pragma once

#include <cstddef>
#include <vector>

#include "engine/ui/Graphic.h"

namespace Engine {

/// What is marked in an input field, from the anchor to the caret. Where two scripts meet in a line, the letters may
/// stand in several places.
class TextMark : public Graphic {
public:
    std::size_t anchor = 0;   // in bytes of the text
    std::size_t pressed = 0;  // where the pointer went down
    float pressedAt = -1;
    bool isDragged = false;

    struct Run {
        float from = 0, to = 0;  // from the left
    };
    std::vector<Run> runs;
    void Paint(Painter& painter, const Area& area) const override;
};

}  // namespace Engine
