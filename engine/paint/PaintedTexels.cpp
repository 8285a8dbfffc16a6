/*
 * Works out which point and normal of the mesh each texel shows. Lay draws the triangles into the
 * picture, Widen carries their edges outwards, and Surround puts a ball round the texels of each
 * tile, by which IsNear rules out tiles far from a line. Surround comes last so that the balls
 * hold the widened texels too. In `isUsed`, 0 means free, 1 laid by a triangle, and more the step
 * that filled it, plus one.
 */
#include "engine/paint/PaintedTexels.h"

#include <algorithm>

#include "engine/core/DistanceToLine.h"
#include "engine/render/Mesh.h"

namespace Engine {
namespace {

constexpr float Unprinted = -5;  // parts that aren't printed on have a lower uv.x

float Cross(Vec2 a, Vec2 b) { return a.x * b.y - a.y * b.x; }

}  // namespace

PaintedTexels::PaintedTexels(const Mesh& mesh, int side)
    : side(std::max(side / TileSide, 1) * TileSide), texels(std::size_t(this->side) * this->side) {
    for (std::size_t i = 0; i + 2 < mesh.indices.size(); i += 3) Lay(mesh, &mesh.indices[i]);
    Widen();
    Surround();
}

void PaintedTexels::Lay(const Mesh& mesh, const std::uint32_t* corners) {
    const Vertex* v[3];
    Vec2 at[3];
    for (int i = 0; i < 3; ++i) {
        v[i] = &mesh.vertices[corners[i]];
        if (v[i]->uv.x < Unprinted) return;
        // Whole numbers are now the centres of texels: a uv of half a texel becomes 0.
        at[i] = v[i]->uv * float(side) - 0.5f;
    }
    // Twice the area in texels, negative for mirrored triangles. The sign cancels out in the
    // weights below, so both kinds are filled.
    const float area = Cross(at[1] - at[0], at[2] - at[0]);
    // Too small to divide by.
    if (std::abs(area) < 1e-3f) return;
    surface += glm::length(glm::cross(v[1]->position - v[0]->position, v[2]->position - v[0]->position)) / 2;
    laidOut += std::abs(area) / 2;

    const Vec2 low = glm::floor(glm::min(at[0], glm::min(at[1], at[2])));
    const Vec2 high = glm::ceil(glm::max(at[0], glm::max(at[1], at[2])));
    // A little over the edge, so that no texel between two triangles is left out.
    const float slack = -0.5f * (high.x - low.x + high.y - low.y) / std::abs(area);
    for (int y = std::max(int(low.y), 0); y <= std::min(int(high.y), side - 1); ++y) {
        for (int x = int(low.x); x <= int(high.x); ++x) {
            const Vec2 here(x, y);
            const float b = Cross(here - at[0], at[2] - at[0]) / area;
            const float c = Cross(at[1] - at[0], here - at[0]) / area;
            const float a = 1 - b - c;
            if (std::min({a, b, c}) < std::max(slack, -0.5f)) continue;
            // The picture repeats sideways, but not up and down: with a side of 1024, column -1
            // lands in 1023. The remainder alone would stay negative.
            Put(((x % side) + side) % side, y, v[0]->position * a + v[1]->position * b + v[2]->position * c,
                Normalized(v[0]->normal * a + v[1]->normal * b + v[2]->normal * c));
        }
    }
}

void PaintedTexels::Put(int x, int y, Vec3 position, Vec3 normal) {
    auto& texel = texels[std::size_t(y) * side + x];
    // A pocket shares its texels with the shirt below: the outer one counts.
    const Vec3 way = position - texel.position;
    const Vec3 before = Vec3(texel.normal[0], texel.normal[1], texel.normal[2]);
    // The new point wins only if it lies in front by both normals; at equal height the first one
    // stays.
    if (texel.isUsed && (glm::dot(way, normal) <= 0 || glm::dot(way, before) <= 0)) return;
    texel.position = position;
    for (int i = 0; i < 3; ++i) texel.normal[i] = static_cast<std::int8_t>(normal[i] * 127);
    texel.isUsed = 1;
}

// Texels round the edge of a patch take the place of their neighbour, so that paint runs a little
// past the seam and filtering there doesn't pick up bare cloth.
void PaintedTexels::Widen() {
    constexpr int Margin = 4;
    for (int step = 1; step <= Margin; ++step) {
        for (int y = 0; y < side; ++y) {
            for (int x = 0; x < side; ++x) {
                auto& texel = texels[std::size_t(y) * side + x];
                if (texel.isUsed) continue;
                for (const auto& [dx, dy] : {std::pair{-1, 0}, {1, 0}, {0, -1}, {0, 1}}) {
                    if (y + dy < 0 || y + dy >= side) continue;
                    const auto& next = texels[std::size_t(y + dy) * side + (x + dx + side) % side];
                    // Texels filled in this same step don't count as neighbours, or the scan would
                    // drag one along a whole row. Each step thus adds one texel.
                    if (!next.isUsed || next.isUsed > step) continue;
                    texel = next;
                    texel.isUsed = static_cast<std::uint8_t>(step + 1);
                    break;
                }
            }
        }
    }
}

void PaintedTexels::Surround() {
    const int across = TilesAcross();
    balls.resize(std::size_t(across) * across);
    for (int tile = 0; tile < across * across; ++tile) {
        Vec3 low(1e9f), high(-1e9f);
        for (int row = 0; row < TileSide; ++row) {
            const auto* texel = Row(tile % across, tile / across * TileSide + row);
            for (int i = 0; i < TileSide; ++i, ++texel) {
                if (!texel->isUsed) continue;
                low = glm::min(low, texel->position), high = glm::max(high, texel->position);
            }
        }
        // In a tile without used texels, low stays above high and the ball is left as it was.
        if (low.x <= high.x) balls[tile] = {(low + high) * 0.5f, glm::distance(low, high) * 0.5f};
    }
}

bool PaintedTexels::IsNear(int tile, Vec3 from, Vec3 to, float reach) const {
    const auto& ball = balls[tile];
    // May let in a tile with no texel in reach, but misses none: a reach of 0.02 and a ball of
    // 0.03 allow 0.05 to the centre. A negative radius rules the tile out.
    return ball.radius >= 0 && DistanceToLine(ball.centre, from, to) <= reach + ball.radius;
}

}  // namespace Engine
