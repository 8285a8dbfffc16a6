#pragma once

#include <array>
#include <cstdint>
#include <deque>
#include <vector>

#include "engine/core/PixelArea.h"

namespace Engine {

class Texture;

/// What a picture was like before each stroke, in tiles, so that a small stroke costs little.
class PaintHistory {
public:
    static constexpr int TileSide = 32;
    static constexpr std::size_t LargestSize = 96 << 20;  // the oldest strokes are forgotten beyond

    void Begin(const Texture& picture);
    /// The pixels from before the stroke under way, and how much of them it covers so far.
    struct Tile {
        int column = 0;
        int row = 0;
        std::vector<std::uint32_t> before;
        std::vector<std::uint8_t> cover;
    };
    Tile& Touch(const Texture& picture, int column, int row);

    bool IsEmpty() const;
    /// Gives back what changed.
    PixelArea Undo(Texture& picture);

private:
    struct Stroke {
        std::vector<Tile> tiles;
    };
    std::deque<Stroke> strokes;
    std::vector<int> tileOf;  // in the last stroke, by column and row; -1 is untouched
    std::size_t size = 0;
};

}  // namespace Engine
