/*
 * Cuts areas with holes into triangles by clipping ears. Triangulate numbers the corners of all
 * rings in one row, assigns holes to areas by the sign of Area and by Contains, lets Join work the
 * holes into their area's outline, and hands that single loop to CutEars. Corners carry their
 * index along, so doubled ones still point at the input.
 */
#include "engine/core/Polygon.h"

#include <algorithm>
#include <limits>

namespace Engine {
namespace {

/// A corner of an outline, which may visit some corners twice: on the way to a hole and back.
struct Corner {
    Vec2 place;
    std::uint32_t index;
};
using Outline = std::vector<Corner>;

/// Positive if the way from a through b to c turns left.
float Turn(Vec2 a, Vec2 b, Vec2 c) { return (b.x - a.x) * (c.y - a.y) - (b.y - a.y) * (c.x - a.x); }

// Strictly below 0: ways that merely touch don't cross, so a bridge isn't cut by the edges at its
// own ends.
bool Cross(Vec2 a, Vec2 b, Vec2 c, Vec2 d) {
    return Turn(a, b, c) * Turn(a, b, d) < 0 && Turn(c, d, a) * Turn(c, d, b) < 0;
}

bool Cuts(Vec2 from, Vec2 to, const Outline& loop) {
    for (std::size_t i = 0; i < loop.size(); ++i) {
        if (Cross(from, to, loop[i].place, loop[(i + 1) % loop.size()].place)) return true;
    }
    return false;
}

/// Cuts the loop open towards the hole, at the nearest two corners with nothing in between.
void Join(Outline& loop, const Outline& hole, const std::vector<Outline>& holes) {
    std::size_t near = 0, start = 0;
    float least = std::numeric_limits<float>::max();
    for (std::size_t i = 0; i < loop.size(); ++i) {
        for (std::size_t k = 0; k < hole.size(); ++k) {
            const Vec2 from = loop[i].place, to = hole[k].place, way = to - from;
            const float distance = glm::dot(way, way);
            if (distance >= least || Cuts(from, to, loop)) continue;
            // Holes still waiting their turn count too, or the bridge could run through one of
            // them.
            if (std::ranges::any_of(holes, [&](const Outline& other) { return Cuts(from, to, other); })) continue;
            least = distance;
            near = i;
            start = k;
        }
    }
    // Once round the hole, then both bridge corners again: loop 0 1 2 3 and hole 4 5 6 7 with near
    // 1 and start 2 become 0 1 6 7 4 5 6 1 2 3.
    Outline detour(hole.begin() + static_cast<std::ptrdiff_t>(start), hole.end());
    detour.insert(detour.end(), hole.begin(), hole.begin() + static_cast<std::ptrdiff_t>(start));
    detour.push_back(hole[start]);
    detour.push_back(loop[near]);
    loop.insert(loop.begin() + static_cast<std::ptrdiff_t>(near) + 1, detour.begin(), detour.end());
}

bool IsEar(const Outline& loop, const Corner& a, const Corner& b, const Corner& c) {
    if (Turn(a.place, b.place, c.place) <= 0) return false;
    return std::ranges::none_of(loop, [&](const Corner& other) {
        const Vec2 p = other.place;
        // Join leaves corners doubled; a twin of the triangle's own corner mustn't rule out the
        // ear.
        if (p == a.place || p == b.place || p == c.place) return false;
        return Turn(a.place, b.place, p) >= 0 && Turn(b.place, c.place, p) >= 0 && Turn(c.place, a.place, p) >= 0;
    });
}

void CutEars(Outline loop, std::vector<std::uint32_t>& triangles) {
    while (loop.size() > 2) {
        const auto at = [&](std::size_t i) -> const Corner& { return loop[i % loop.size()]; };
        std::size_t ear = 0;  // a loop that crosses itself may have none left; then any corner will do
        for (std::size_t i = 0; i < loop.size(); ++i) {
            if (!IsEar(loop, at(i), at(i + 1), at(i + 2))) continue;
            ear = i;
            break;
        }
        triangles.insert(triangles.end(), {at(ear).index, at(ear + 1).index, at(ear + 2).index});
        // One corner goes per round, so n corners give n - 2 triangles. The remainder matters when
        // the ear starts at the last corner: its middle is corner 0.
        loop.erase(loop.begin() + static_cast<std::ptrdiff_t>((ear + 1) % loop.size()));
    }
}

}  // namespace

// Sums signed triangles from the origin: a unit square that starts there gives 0 + 1 + 1 + 0 = 2.
float Polygon::Area(const Ring& ring) {
    float area = 0;
    for (std::size_t i = 0; i < ring.size(); ++i) area += Turn({0, 0}, ring[i], ring[(i + 1) % ring.size()]);
    return area;
}

bool Polygon::Contains(const Ring& ring, Vec2 point) {
    bool inside = false;
    for (std::size_t i = 0; i < ring.size(); ++i) {
        const Vec2 a = ring[i], b = ring[(i + 1) % ring.size()];
        // Counts the edges to the right of the point; an odd number means inside. Level edges are
        // skipped here as well, which avoids a division by 0.
        if ((a.y > point.y) == (b.y > point.y)) continue;
        if (point.x < a.x + (b.x - a.x) * (point.y - a.y) / (b.y - a.y)) inside = !inside;
    }
    return inside;
}

std::vector<std::uint32_t> Polygon::Triangulate(const std::vector<Ring>& rings) {
    std::vector<Outline> loops;
    std::uint32_t count = 0;
    for (const auto& ring : rings) {
        auto& loop = loops.emplace_back();
        for (const Vec2 place : ring) loop.push_back({place, count++});
    }
    // A hole belongs to the smallest area around it: in @, the hole in the a belongs to the a.
    const auto areaAround = [&](const Ring& hole) {
        std::size_t best = rings.size();
        for (std::size_t i = 0; i < rings.size(); ++i) {
            if (rings[i].empty() || hole.empty() || Area(rings[i]) <= 0 || !Contains(rings[i], hole[0])) continue;
            if (best == rings.size() || Area(rings[i]) < Area(rings[best])) best = i;
        }
        return best;
    };
    // The extra last list takes holes that areaAround finds no area for; the loop below doesn't
    // reach it, so they are left out.
    std::vector<std::vector<Outline>> holes(rings.size() + 1);
    for (std::size_t i = 0; i < rings.size(); ++i) {
        if (Area(rings[i]) < 0) holes[areaAround(rings[i])].push_back(loops[i]);
    }
    std::vector<std::uint32_t> triangles;
    for (std::size_t i = 0; i < rings.size(); ++i) {
        if (Area(rings[i]) <= 0) continue;
        for (const auto& hole : holes[i]) Join(loops[i], hole, holes[i]);
        CutEars(loops[i], triangles);
    }
    return triangles;
}

}  // namespace Engine
