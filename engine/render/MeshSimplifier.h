#pragma once

#include <array>
#include <cstdint>
#include <optional>
#include <queue>
#include <vector>

#include "engine/render/Mesh.h"

namespace Engine {

/// Takes triangles away where that shows least: one corner after the other moves onto a neighbour, and the triangles
/// between them vanish. No vertices are added, so all LODs of a mesh share them, with bones and blend shapes.
class MeshSimplifier {
public:
    /// Each has about two thirds of the triangles of the one before; none for a mesh that is light already.
    static std::vector<Mesh::Lod> BuildLods(const Mesh& mesh);

private:
    /// How far a place lies from the planes of all triangles that once met here.
    struct Planes {
        std::array<double, 10> sums{};
        double weight = 0;
        void Add(Vec3 normal, Vec3 through, double share, double asMuch);
        void Add(const Planes& other);
        float DistanceTo(Vec3 place) const;
    };
    /// All vertices at one place.
    struct Point {
        Vec3 place;
        Planes planes;
        std::vector<std::uint32_t> triangles;
        unsigned changes = 0;
        bool stays = false;
    };
    struct Triangle {
        std::array<std::uint32_t, 3> corners;  // vertices
        std::uint32_t part;
        bool gone = false;
    };
    struct Step {
        float error;
        std::uint32_t from;
        std::uint32_t to;
        unsigned changes;  // of `from` when this was found
        bool operator<(const Step& other) const { return error > other.error; }
    };

    explicit MeshSimplifier(const Mesh& mesh);
    void FindPoints();
    void FindTriangles();
    void FindBorders();
    void ReduceTo(std::size_t count);
    Mesh::Lod CurrentLod() const;

    void Offer(std::uint32_t from);
    /// None where it would tear the surface, turn a triangle over or mix colours.
    std::optional<float> ErrorOf(std::uint32_t from, std::uint32_t to);
    static std::optional<Vec3> SharesOf(Vec3 point, const std::array<Vec3, 3>& places, Vec3 normal);
    Vec4 ColourWithin(const std::array<std::uint32_t, 3>& corners, Vec3 shares) const;
    float OtherBonesWithin(const std::array<std::uint32_t, 3>& corners, Vec3 shares, std::uint32_t vertex) const;
    float DistanceToFan(Vec3 point, Vec3 middle) const;
    /// The distance from the surface to other corners that vanish in such a step.
    float DistanceOfLost(std::uint32_t from, std::uint32_t to) const;
    /// False when an earlier step has made it impossible.
    bool Move(std::uint32_t from, std::uint32_t to);
    /// The vertex at `to` that continues the surface of this one.
    std::optional<std::uint32_t> Successor(std::uint32_t vertex, std::uint32_t from, std::uint32_t to) const;
    std::optional<std::uint32_t> CornerAt(const Triangle& triangle, std::uint32_t point) const;
    bool LooksAlike(std::uint32_t a, std::uint32_t b) const;
    Vec3 PlaceOf(std::uint32_t vertex) const { return mesh.vertices[vertex].position; }

    const Mesh& mesh;
    std::vector<std::uint32_t> pointOf;  // by vertex
    std::vector<Point> points;
    std::vector<Triangle> triangles;
    std::size_t left = 0;
    float error = 0;  // the largest so far
    std::priority_queue<Step> steps;
    std::vector<std::uint32_t> neighbours;  // of the current point
    std::vector<std::array<Vec3, 3>> fan;   // its triangles after the step that was looked at last
};

}  // namespace Engine
