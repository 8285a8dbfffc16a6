/*
 * Draws a dashed seam just inside an area's edge: four straight lines, shortened by the corner
 * radii, and four quarter rings that join them. Both kinds fit a whole number of stitches into
 * their length.
 */
#include "framework/UISystem/StitchedEdge.h"

#include <algorithm>
#include <numbers>

#include "engine/ui/Painter.h"

namespace Trekmont::UISystem {
namespace {

using Engine::Area;
using Engine::Vec2;

constexpr float Step = 15, Share = 0.6f;  // of a step that is thread

}  // namespace

void StitchedEdge::Paint(Engine::Painter& painter, const Area& area) const {
    const Engine::BoxStyle thread{.fill = colour, .radius = width * 0.5f};
    // Runs right or down, with `from` as the upper left corner of the thread; that is why the
    // lower and right sides start `width` further in. A length of 200 gets 13 steps of 15.4, each
    // with 9.2 of thread.
    const auto line = [&](Vec2 from, Vec2 to) {
        const int axis = from.x == to.x ? 1 : 0;
        const int count = std::max(1, Engine::RoundToInt((to[axis] - from[axis]) / Step));
        const float step = (to[axis] - from[axis]) / static_cast<float>(count);
        for (int i = 0; i < count; ++i) {
            Area stitch{from, from + Vec2(width)};
            // Half a gap before and after each stitch, so a whole gap remains where a line meets a
            // corner.
            stitch.min[axis] += step * (static_cast<float>(i) + (1 - Share) * 0.5f);
            stitch.max[axis] = stitch.min[axis] + step * Share;
            painter.DrawBox(stitch, thread);
        }
    };
    /// `quarter` counts clockwise from the top right.
    const auto corner = [&](Vec2 centre, float radius, int quarter) {
        const float length = radius * std::numbers::pi_v<float> * 0.5f;
        const int count = std::max(1, Engine::RoundToInt(length / Step));
        for (int i = 0; i < count; ++i) {
            const auto place = [&](float at) {
                // In whole turns. A radius of 50 gets 5 stitches, and the first at the top right
                // runs from 0.01 to 0.04.
                return (static_cast<float>(quarter) + (static_cast<float>(i) + at) / static_cast<float>(count)) * 0.25f;
            };
            painter.DrawRing(centre, radius, width, place((1 - Share) * 0.5f), place((1 + Share) * 0.5f), colour);
        }
    };
    const Vec2 min = area.min, max = area.max;
    line({min.x + topRadius, min.y}, {max.x - topRadius, min.y});
    line({min.x + bottomRadius, max.y - width}, {max.x - bottomRadius, max.y - width});
    line({min.x, min.y + topRadius}, {min.x, max.y - bottomRadius});
    line({max.x - width, min.y + topRadius}, {max.x - width, max.y - bottomRadius});
    corner({max.x - topRadius, min.y + topRadius}, topRadius, 0);
    corner({max.x - bottomRadius, max.y - bottomRadius}, bottomRadius, 1);
    corner({min.x + bottomRadius, max.y - bottomRadius}, bottomRadius, 2);
    corner({min.x + topRadius, min.y + topRadius}, topRadius, 3);
}

}  // namespace Trekmont::UISystem
