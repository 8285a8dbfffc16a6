#pragma once

#include <cstdint>
#include <deque>
#include <vector>

#include "engine/core/PixelArea.h"

namespace Engine {

class Texture;

/// What a picture was like before each stroke, tile by tile, so that a small stroke costs little.
class PaintHistory {
public:
    static constexpr int TileSide = 32;

    struct Tile {
        PixelArea area;
        std::vector<std::uint8_t> before;  // its pixels
        std::vector<std::uint8_t> cover;   // how much of each one the stroke has painted over
    };

    void Begin(const Texture& picture);
    /// The tile as it was before the current stroke. Tiles are numbered row by row.
    Tile& Touch(const Texture& picture, int tile);

    bool IsEmpty() const;
    /// Takes back the last stroke, and returns where it was.
    PixelArea Undo(Texture& picture);

private:
    struct Stroke {
        std::vector<Tile> tiles;
    };
    std::deque<Stroke> strokes;
    std::vector<int> places;  // of each tile in the last stroke; -1: not touched yet
    std::size_t tileCount = 0;
};

}  // namespace Engine
