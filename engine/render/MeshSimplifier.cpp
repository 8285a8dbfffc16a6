/*
 * Makes LODs by moving one point after another onto a neighbour, which closes up the triangles
 * between them. A point stands for the vertices at one place; vertices are neither moved nor
 * added, so a LOD is just another index list for them. The constructor gathers points, triangles
 * and the planes around each point, then `Offer` queues the cheapest move that `ErrorOf` finds.
 * `ReduceTo` carries out moves until few enough triangles are left, and `CurrentLod` writes them
 * out. `BuildLods` goes on with the same simplifier from LOD to LOD, so the error can't fall.
 */
#include "engine/render/MeshSimplifier.h"

#include <algorithm>
#include <cmath>
#include <map>
#include <numeric>

#include "engine/core/DistanceToLine.h"

namespace Engine {
namespace {

/// Lamplight is computed at corners alone, so faces must stay small enough to show it.
constexpr float LongestSide = 0.6f;
constexpr float SameColour = 0.05f;

float Apart(Vec4 a, Vec4 b) {
    const Vec4 apart = glm::abs(a - b);
    return std::max({apart.r, apart.g, apart.b, apart.a});
}

float ColourBetween(const Vertex& a, const Vertex& b) { return Apart(a.colour, b.colour); }

// The length is twice the area, which callers use as a weight: legs of 2 and 3 at a right angle
// give 6.
Vec3 FaceNormal(Vec3 a, Vec3 b, Vec3 c) { return glm::cross(b - a, c - a); }

float DistanceToTriangle(Vec3 point, const std::array<Vec3, 3>& corners) {
    const auto& [a, b, c] = corners;
    // Sides of 1 mm give a cross product near 1e-6; the factor lifts it to 1e-2 before normalizing
    // and leaves the direction alone.
    const Vec3 normal = Normalized(FaceNormal(a, b, c) * 1e4f);
    const auto isInside = [&](Vec3 from, Vec3 to) {
        return glm::dot(glm::cross(to - from, point - from), normal) >= 0;
    };
    if (isInside(a, b) && isInside(b, c) && isInside(c, a)) return std::abs(glm::dot(point - a, normal));
    return std::min({DistanceToLine(point, a, b), DistanceToLine(point, b, c), DistanceToLine(point, c, a)});
}

}  // namespace

// Adds `share` times the squared distance to a plane, kept as the ten distinct products of a
// symmetric 4x4 matrix, row by row; `DistanceTo` unpacks them in this order. `asMuch` goes into
// the divisor there, so a plane added with 0 raises the distance without thinning out the mean.
void MeshSimplifier::Planes::Add(Vec3 n, Vec3 through, double share, double asMuch) {
    const std::array<double, 4> plane{n.x, n.y, n.z, -glm::dot(n, through)};
    std::size_t next = 0;
    for (std::size_t i = 0; i < 4; ++i) {
        for (std::size_t j = i; j < 4; ++j) sums[next++] += share * plane[i] * plane[j];
    }
    weight += asMuch;
}

void MeshSimplifier::Planes::Add(const Planes& other) {
    for (std::size_t i = 0; i < sums.size(); ++i) sums[i] += other.sums[i];
    weight += other.weight;
}

// The root of the mean squared distance to the planes: with two of equal weight, 0.03 and 0 away,
// about 0.021. Rounding can push the sum just below 0, whose root would be NaN; hence the `max`.
float MeshSimplifier::Planes::DistanceTo(Vec3 p) const {
    const auto& [xx, xy, xz, x, yy, yz, y, zz, z, one] = sums;
    const double sum = p.x * (xx * p.x + 2 * (xy * p.y + xz * p.z + x)) + p.y * (yy * p.y + 2 * (yz * p.z + y)) +
                       p.z * (zz * p.z + 2 * z) + one;
    return weight > 0 ? static_cast<float>(std::sqrt(std::max(0.0, sum / weight))) : 0;
}

std::vector<Mesh::Lod> MeshSimplifier::BuildLods(const Mesh& mesh) {
    constexpr std::size_t Fewest = 40;
    constexpr std::size_t MostLods = 5;
    std::vector<Mesh::Lod> lods;
    if (mesh.indices.size() / 3 < Fewest) return lods;
    MeshSimplifier reducer(mesh);
    auto count = reducer.left;
    while (lods.size() < MostLods && count >= Fewest) {
        // Aims for two thirds each time. From 900 triangles the goal is 600; if 730 stay, 3650 >
        // 3600 ends the loop, as over four fifths are left.
        reducer.ReduceTo(count * 2 / 3);
        if (reducer.left * 5 > count * 4) break;  // hardly lighter
        count = reducer.left;
        lods.push_back(reducer.CurrentLod());
    }
    return lods;
}

MeshSimplifier::MeshSimplifier(const Mesh& mesh) : mesh(mesh) {
    // The order matters: triangles need `pointOf`, borders need the triangles, and errors are
    // right only once the planes are complete.
    FindPoints();
    FindTriangles();
    FindBorders();
    for (std::uint32_t point = 0; point < points.size(); ++point) Offer(point);
}

void MeshSimplifier::FindPoints() {
    std::vector<std::uint32_t> order(mesh.vertices.size());
    std::iota(order.begin(), order.end(), 0);
    const auto place = [this](std::uint32_t vertex) {
        const Vec3 at = PlaceOf(vertex);
        return std::array{at.x, at.y, at.z};
    };
    // Sorting brings equal places together, so vertices split by normal, colour or uv become one
    // point and move together. Otherwise a seam would tear open.
    std::ranges::sort(order, {}, place);
    pointOf.resize(order.size());
    for (std::size_t i = 0; i < order.size(); ++i) {
        if (i == 0 || place(order[i]) != place(order[i - 1])) points.push_back({PlaceOf(order[i]), {}, {}});
        pointOf[order[i]] = static_cast<std::uint32_t>(points.size() - 1);
    }
}

void MeshSimplifier::FindTriangles() {
    for (std::uint32_t part = 0; part < mesh.parts.size(); ++part) {
        const auto& [shading, first, count] = mesh.parts[part];
        for (auto i = first; i + 2 < first + count; i += 3) {
            const std::array ends{pointOf[mesh.indices[i]], pointOf[mesh.indices[i + 1]], pointOf[mesh.indices[i + 2]]};
            // Without area, it would give no plane and break the rule that a triangle has at most
            // one corner at a point.
            if (ends[0] == ends[1] || ends[1] == ends[2] || ends[2] == ends[0]) continue;
            const auto number = static_cast<std::uint32_t>(triangles.size());
            const auto& triangle =
                triangles.emplace_back(Triangle{{mesh.indices[i], mesh.indices[i + 1], mesh.indices[i + 2]}, part});
            const auto& [a, b, c] = triangle.corners;
            const Vec3 normal = FaceNormal(PlaceOf(a), PlaceOf(b), PlaceOf(c));
            const float size = glm::length(normal);
            for (const auto corner : triangle.corners) {
                auto& point = points[pointOf[corner]];
                // Shine and shadow fade towards corners that must stay where they are.
                point.stays |= shading != Shading::Solid && shading != Shading::Shell && shading != Shading::Glow;
                point.triangles.push_back(number);
                // Area is both share and weight, so large faces count for more. Triangles with
                // corners in one line have no normal and would divide by 0.
                if (size > 0) point.planes.Add(normal / size, PlaceOf(a), size, size);
            }
        }
    }
    left = triangles.size();
}

/// Where a surface ends or changes its colour, an imaginary wall on the edge keeps the edge in its place.
void MeshSimplifier::FindBorders() {
    struct Side {
        std::uint32_t triangle, from, to;
    };
    std::map<std::pair<std::uint32_t, std::uint32_t>, std::vector<Side>> edges;
    for (std::uint32_t i = 0; i < triangles.size(); ++i) {
        for (int corner = 0; corner < 3; ++corner) {
            auto from = triangles[i].corners[corner], to = triangles[i].corners[(corner + 1) % 3];
            // Neighbours run along an edge in opposite directions; with the lower point first,
            // both find the same entry, and `from` and `to` can be compared end by end.
            if (pointOf[from] > pointOf[to]) std::swap(from, to);
            edges[{pointOf[from], pointOf[to]}].push_back({i, from, to});
        }
    }
    for (const auto& [ends, sides] : edges) {
        const auto goesOn = [&, &first = sides[0]](const Side& side) {
            return LooksAlike(first.from, side.from) && LooksAlike(first.to, side.to);
        };
        // One side is an open border, three or more are a junction; either gets walls, as does a
        // pair that looks different.
        if (sides.size() == 2 && std::ranges::all_of(sides, goesOn)) continue;
        const Vec3 along = points[ends.second].place - points[ends.first].place;
        for (const auto& side : sides) {
            const auto& [a, b, c] = triangles[side.triangle].corners;
            // The wall contains the edge and stands upright on the face, so sliding along the edge
            // is free and leaving it costs.
            const Vec3 wall = Normalized(glm::cross(along, FaceNormal(PlaceOf(a), PlaceOf(b), PlaceOf(c))));
            const double strength = glm::dot(along, along);
            for (const auto end : {ends.first, ends.second})
                points[end].planes.Add(wall, points[ends.first].place, strength, 0);
        }
    }
}

bool MeshSimplifier::LooksAlike(std::uint32_t a, std::uint32_t b) const {
    constexpr float SamePicture = 0.05f;
    const auto &one = mesh.vertices[a], &other = mesh.vertices[b];
    const Vec2 apart = glm::abs(one.uv - other.uv);
    return one.slot == other.slot && ColourBetween(one, other) < SameColour && std::max(apart.x, apart.y) < SamePicture;
}

// Queues at most one step for the point, with its present change count so that `ReduceTo` can tell
// a stale one. A point without a permitted move drops out, as nothing offers it again.
void MeshSimplifier::Offer(std::uint32_t from) {
    if (points[from].stays) return;
    std::optional<Step> best;
    neighbours.clear();
    for (const auto number : points[from].triangles) {
        for (const auto corner : triangles[number].corners) {
            const auto to = pointOf[corner];
            if (to != from && std::ranges::find(neighbours, to) == neighbours.end()) neighbours.push_back(to);
        }
    }
    for (const auto to : neighbours) {
        const auto error = ErrorOf(from, to);
        if (error && (!best || *error < best->error)) best = Step{*error, from, to, points[from].changes};
    }
    if (best) steps.push(*best);
}

// The cost in metres of moving `from` onto `to`, or nothing if the move isn't allowed. On the way
// it fills `fan` with the triangles as they would be afterwards, for `DistanceToFan`.
std::optional<float> MeshSimplifier::ErrorOf(std::uint32_t from, std::uint32_t to) {
    constexpr float Turned = 0.2f;
    const Vec3 place = points[to].place;
    float fading = 0, bending = 0, reach = 0;
    fan.clear();
    for (const auto number : points[from].triangles) {
        const auto& triangle = triangles[number];
        const auto corner = CornerAt(triangle, from);
        const auto next = Successor(*corner, from, to);
        if (!next) return {};
        fading = std::max(fading, ColourBetween(mesh.vertices[*corner], mesh.vertices[*next]));
        if (CornerAt(triangle, to)) continue;

        std::array<Vec3, 3> before, after;
        for (int i = 0; i < 3; ++i) {
            before[i] = PlaceOf(triangle.corners[i]);
            reach = std::max(reach, glm::distance(before[i], place));
            after[i] = triangle.corners[i] == *corner ? place : before[i];
            const bool isLong = triangle.corners[i] != *corner && glm::distance(before[i], place) > LongestSide;
            // Sides that are long already may stay so: 0.65 to 0.7 passes, 0.5 to 0.7 is refused.
            if (isLong && glm::distance(before[i], points[from].place) < LongestSide) return {};
        }
        const Vec3 was = FaceNormal(before[0], before[1], before[2]), is = FaceNormal(after[0], after[1], after[2]);
        // Refuses a turn of more than about 78 degrees, whose cosine is 0.2. With `<=`, a triangle
        // squashed to no area is refused too, as both sides are 0.
        if (glm::dot(was, is) <= Turned * glm::length(was) * glm::length(is)) return {};
        fan.push_back(after);
        auto corners = triangle.corners;
        std::ranges::replace(corners, *corner, *next);
        if (const auto shares = SharesOf(points[from].place, after, is)) {
            fading = std::max(fading, Apart(ColourWithin(corners, *shares), mesh.vertices[*corner].colour));
            if (mesh.skinned) bending = std::max(bending, OtherBonesWithin(corners, *shares, *corner));
        }
    }
    Planes planes = points[from].planes;
    planes.Add(points[to].planes);
    constexpr float Fading = 0.1f, Smearing = 0.2f;  // the dark joint of two boards would darken a whole board
    constexpr float Stride = 0.12f;                  // metres by which another bone may move a place
    // The planes give a mean, which can hide a single peak, so the distance from lost places to
    // the new surface sets a floor. `fan` must be complete by now.
    const float away = std::max(DistanceToFan(points[from].place, place), DistanceOfLost(from, to));
    // For example, fading 0.3 over a move of 0.2 m with a reach of 0.5 m adds 0.3 * (0.02 + 0.1) =
    // 0.036 m.
    return std::max(planes.DistanceTo(place), away) +
           fading * (Fading * glm::distance(points[from].place, place) + Smearing * reach) + bending * Stride;
}

/// A triangle with both corners vanishes, and its third corner with it if no other triangle is there.
float MeshSimplifier::DistanceOfLost(std::uint32_t from, std::uint32_t to) const {
    const auto vanishes = [&](std::uint32_t number) {
        return CornerAt(triangles[number], from) && CornerAt(triangles[number], to);
    };
    float away = 0;
    for (const auto number : points[from].triangles) {
        if (!vanishes(number)) continue;
        for (const auto corner : triangles[number].corners) {
            const auto& third = points[pointOf[corner]];
            if (third.triangles.size() <= 2 && std::ranges::all_of(third.triangles, vanishes))
                away = std::max(away, DistanceToFan(third.place, points[to].place));
        }
    }
    return away;
}

/// How much each corner of a triangle counts at a point in it; none where the triangle doesn't cover it.
std::optional<Vec3> MeshSimplifier::SharesOf(Vec3 point, const std::array<Vec3, 3>& places, Vec3 normal) {
    constexpr float Edge = -0.001f;
    Vec3 shares{0};
    for (int i = 0; i < 3; ++i) {
        const Vec3 next = places[(i + 1) % 3] - point, last = places[(i + 2) % 3] - point;
        // The area opposite a corner as part of the whole, so `normal` must keep its full length.
        // In the middle of a triangle each share is 1/3.
        shares[i] = glm::dot(glm::cross(next, last), normal) / glm::dot(normal, normal);
        // A little below 0 passes, for points on an edge. Written this way round, the test also
        // refuses NaN, from a triangle without area.
        if (!(shares[i] >= Edge)) return {};
    }
    return shares;
}

Vec4 MeshSimplifier::ColourWithin(const std::array<std::uint32_t, 3>& corners, Vec3 shares) const {
    Vec4 colour{0};
    for (int i = 0; i < 3; ++i) colour += shares[i] * mesh.vertices[corners[i]].colour;
    return glm::max(colour, Vec4(0));
}

/// Cloth that no longer follows the leg below it would let the leg through.
float MeshSimplifier::OtherBonesWithin(const std::array<std::uint32_t, 3>& corners, Vec3 shares,
                                       std::uint32_t vertex) const {
    std::array<float, 256> pull{};
    const auto add = [&](const Vertex& held, float share) {
        for (int i = 0; i < 4; ++i) pull[held.joints[i]] += share * static_cast<float>(held.weights[i]) / 255;
    };
    add(mesh.vertices[vertex], -1);
    for (int i = 0; i < 3; ++i) add(mesh.vertices[corners[i]], shares[i]);
    // What one bone loses another gains, so the sum counts it twice: 0.3 shifted gives 0.6, halved
    // to 0.3.
    return std::accumulate(pull.begin(), pull.end(), 0.0f, [](float sum, float by) { return sum + std::abs(by); }) / 2;
}

float MeshSimplifier::DistanceToFan(Vec3 point, Vec3 middle) const {
    float nearest = glm::distance(point, middle);
    for (const auto& triangle : fan) nearest = std::min(nearest, DistanceToTriangle(point, triangle));
    return nearest;
}

std::optional<std::uint32_t> MeshSimplifier::CornerAt(const Triangle& triangle, std::uint32_t point) const {
    for (const auto corner : triangle.corners) {
        if (pointOf[corner] == point) return corner;
    }
    return {};
}

std::optional<std::uint32_t> MeshSimplifier::Successor(std::uint32_t vertex, std::uint32_t from,
                                                       std::uint32_t to) const {
    // An edge that leads from this vertex to the target shows which vertex continues its surface,
    // even if the colours differ.
    for (const auto number : points[from].triangles) {
        if (CornerAt(triangles[number], from) != vertex) continue;
        if (const auto next = CornerAt(triangles[number], to)) return next;
    }
    // No triangle leads there; any vertex that looks the same will do.
    std::optional<std::uint32_t> best;
    float nearest = -1;
    for (const auto number : points[to].triangles) {
        const auto next = *CornerAt(triangles[number], to);
        const float alike = glm::dot(mesh.vertices[next].normal, mesh.vertices[vertex].normal);
        if (alike <= nearest || !LooksAlike(vertex, next)) continue;
        nearest = alike;
        best = next;
    }
    return best;
}

bool MeshSimplifier::Move(std::uint32_t from, std::uint32_t to) {
    auto& source = points[from];
    auto& target = points[to];
    // Successors are looked up before anything changes: a failure leaves the triangles as they
    // were, and the lookups read triangles that the next loop rewrites.
    std::vector<std::pair<std::uint32_t, std::uint32_t>> moves;
    for (const auto number : source.triangles) {
        const auto corner = *CornerAt(triangles[number], from);
        const auto next = Successor(corner, from, to);
        if (!next) return false;  // what looked the same there has vanished since
        moves.emplace_back(corner, *next);
    }
    std::vector<std::uint32_t> around;
    for (std::size_t i = 0; i < moves.size(); ++i) {
        const auto number = source.triangles[i];
        auto& triangle = triangles[number];
        for (const auto corner : triangle.corners) {
            if (pointOf[corner] != from) around.push_back(pointOf[corner]);
        }
        if (CornerAt(triangle, to)) {
            triangle.gone = true;
            --left;
            for (const auto corner : triangle.corners) {
                // The list of `from` is left alone here, as the loop is walking it; it is cleared
                // afterwards.
                if (pointOf[corner] != from) std::erase(points[pointOf[corner]].triangles, number);
            }
        } else {
            std::ranges::replace(triangle.corners, moves[i].first, moves[i].second);
            target.triangles.push_back(number);
        }
    }
    source.triangles.clear();
    ++source.changes;
    // From now on the target is also measured against the surfaces of the points it has absorbed.
    target.planes.Add(source.planes);
    for (const auto number : target.triangles) {
        for (const auto corner : triangles[number].corners) around.push_back(pointOf[corner]);
    }
    // Makes queued steps around the move stale, so `ReduceTo` works them out anew. A point may be
    // counted more than once; what matters is that the number differs.
    for (const auto point : around) ++points[point].changes;
    return true;
}

void MeshSimplifier::ReduceTo(std::size_t count) {
    // May end above `count` when no permitted moves are left.
    while (left > count && !steps.empty()) {
        const auto step = steps.top();
        steps.pop();
        if (points[step.from].triangles.empty()) continue;
        // Errors only grow, so its turn hasn't been missed.
        if (step.changes != points[step.from].changes || !Move(step.from, step.to)) Offer(step.from);
        else error = std::max(error, step.error);
    }
}

Mesh::Lod MeshSimplifier::CurrentLod() const {
    Mesh::Lod lod{.error = error, .indices = {}, .parts = mesh.parts};
    lod.indices.reserve(left * 3);
    std::size_t next = 0;
    for (std::uint32_t part = 0; part < lod.parts.size(); ++part) {
        lod.parts[part].firstIndex = static_cast<std::uint32_t>(lod.indices.size());
        // `next` runs through once, as `FindTriangles` stored the triangles part by part.
        for (; next < triangles.size() && triangles[next].part == part; ++next) {
            const auto& triangle = triangles[next];
            if (!triangle.gone) lod.indices.insert(lod.indices.end(), triangle.corners.begin(), triangle.corners.end());
        }
        lod.parts[part].indexCount = static_cast<std::uint32_t>(lod.indices.size()) - lod.parts[part].firstIndex;
    }
    return lod;
}

}  // namespace Engine
