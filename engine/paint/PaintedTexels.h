#pragma once

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <vector>

#include "engine/core/Math.h"

namespace Engine {

class Mesh;

/// Where on the mesh each texel of its picture lies.
class PaintedTexels {
public:
    static constexpr int TileSide = 32;

    PaintedTexels(const Mesh& mesh, int side);

    struct Texel {
        Vec3 position{0};
        std::int8_t normal[3]{};  // times 127
        std::uint8_t isUsed = 0;
    };
    /// A row of a tile, TileSide long.
    const Texel* Row(int tileColumn, int y) const { return &texels[std::size_t(y) * side + tileColumn * TileSide]; }
    int TilesAcross() const { return side / TileSide; }
    /// Whether the tile has something within that reach of the line.
    bool IsNear(int tile, Vec3 from, Vec3 to, float reach) const;

    /// Metres from one texel to the next, on average.
    float Pitch() const { return std::sqrt(surface / std::max(laidOut, 1.0f)); }

private:
    struct Ball {
        Vec3 centre{0};
        float radius = -1;  // below 0: nothing there
    };

    void Lay(const Mesh& mesh, const std::uint32_t* corners);
    void Put(int x, int y, Vec3 position, Vec3 normal);
    /// Filtering reads a little beyond the edges of what is laid out.
    void Widen();
    void Surround();

    int side;
    float surface = 0;  // square metres
    float laidOut = 0;  // texels
    std::vector<Texel> texels;
    std::vector<Ball> balls;  // around each tile
};

}  // namespace Engine
