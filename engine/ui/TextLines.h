#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Colour.h"
#include "engine/core/Math.h"

namespace Engine {

/// Rich text, broken into lines. Text comes in the order in which it is drawn; lines of a right-to-left paragraph are
/// therefore taken from its right end.
struct TextLines {
    struct Format {
        float size = 18;
        bool bold = false;
        bool italic = false;
        float lineHeight = 1.25f;  // of the size
        float width = 0;           // 0 never breaks
        bool operator==(const Format&) const = default;
    };
    /// Neighbouring letters that look alike, or one sprite.
    struct Run {
        std::string text;
        std::string sprite;
        float size = 18;
        bool bold = false;
        bool italic = false;
        std::optional<Colour> colour;
        float width = 0;
    };
    struct Line {
        std::vector<Run> runs;
        float width = 0;
        float height = 0;
        float size = 0;  // of its largest letters
    };
    std::vector<Line> lines;
    Vec2 size{0};

    static TextLines Break(std::string_view text, const Format& format);
};

}  // namespace Engine
