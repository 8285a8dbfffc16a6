#pragma once

#include <cstdint>
#include <unordered_map>
#include <vector>

#include "engine/ui/Fonts.h"
#include "engine/ui/Rect.h"

namespace Engine {

/// Letters drawn so far, one picture for each size in pixels and each quarter of a pixel that they are shifted by:
/// small text stays sharp and evenly spaced.
class GlyphAtlas {
public:
    static constexpr int Size = 2048;

    struct Place {
        Area uv;
        Vec2 offset{0};  // pixels from the pen to the top left corner
        Vec2 size{0};
    };
    const Place& Find(char32_t letter, float pixelSize, bool bold, bool italic, int quarter);

    /// Starts over when it is full. Call it between frames, so that no shape loses its letter.
    void Tidy();
    const std::vector<std::uint8_t>& Pixels() const { return pixels; }
    /// The rows that changed since the last call: first and end.
    std::pair<int, int> TakeChanges();

private:
    Place Draw(const Fonts::Glyph& glyph, float pixelSize, bool italic, int quarter);

    std::vector<std::uint8_t> pixels = std::vector<std::uint8_t>(Size * Size);
    std::unordered_map<std::uint64_t, Place> places;
    int x = 1, y = 1, rowHeight = 0;
    int changedFirst = Size, changedEnd = 0;
    bool full = false;
};

}  // namespace Engine
