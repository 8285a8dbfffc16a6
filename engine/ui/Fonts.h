#pragma once

#include <cstdint>
#include <string_view>
#include <vector>

#include "engine/core/Polygon.h"

namespace Engine {

/// The game's two faces: Quicksand, and Noto Sans Arabic UI for the letters it lacks. Lengths are in ems, so that text
/// breaks alike on every screen.
class Fonts {
public:
    static constexpr float Ascent = 1.0f;
    static constexpr float Descent = 0.25f;

    struct Glyph {
        int face = -1;  // -1: no font has it
        unsigned index = 0;
        float advance = 0;
        float inset = 0;  // of its outline
    };
    /// All digits take the same room, so that a number that changes stands still.
    static Glyph Find(char32_t letter, bool bold);

    struct Picture {
        int width = 0;
        int height = 0;
        int left = 0;  // from the pen
        int top = 0;   // above the baseline
        std::vector<std::uint8_t> coverage;
    };
    /// `shift` moves the outline by a fraction of a pixel to the right.
    static Picture Draw(const Glyph& glyph, float pixelSize, bool italic, float shift);

    /// The outline in ems, its curves cut into short lines, from the pen on the baseline.
    static std::vector<Polygon::Ring> Outline(const Glyph& glyph);

    /// Takes the first letter off a UTF-8 text. Broken bytes give U+FFFD.
    static char32_t TakeLetter(std::string_view& text);
};

}  // namespace Engine
