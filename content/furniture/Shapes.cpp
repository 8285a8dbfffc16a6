/*
 * Makes a unit cylinder in code, once, and hands the same mesh to every caller. Each of its 32
 * sides adds a wedge to both ends and a rectangle to the wall.
 */
#include "content/furniture/Shapes.h"

#include <cmath>
#include <numbers>

#include "engine/render/Mesh.h"

namespace Velmora {

std::shared_ptr<const Engine::Mesh> Cylinder() {
    static const auto cylinder = [] {
        using Engine::Vec3;
        auto mesh = std::make_shared<Engine::Mesh>();
        mesh->name = "cylinder";
        const auto addCorner = [&](Vec3 position, Vec3 normal) {
            Engine::Vertex corner;
            corner.position = position;
            corner.normal = normal;
            mesh->vertices.push_back(corner);
            return static_cast<std::uint32_t>(mesh->vertices.size() - 1);
        };
        constexpr int Sides = 32;
        const auto rim = [](int side) {
            const float angle = static_cast<float>(side) * 2 * std::numbers::pi_v<float> / Sides;
            return Vec3(std::cos(angle), 0, std::sin(angle)) * 0.5f;
        };
        // A side adds 3 corners for each end and 4 for the wall, 320 in all, with 12 indices, 384
        // in all. Corners are not shared between ends and wall, because their normals differ and
        // the rim would otherwise look rounded.
        for (int i = 0; i < Sides; ++i) {
            const Vec3 a = rim(i), b = rim(i + 1);
            for (const float end : {0.5f, -0.5f}) {
                const Vec3 height(0, end, 0), out(0, end * 2, 0);
                const auto middle = addCorner(height, out);
                // Seen from above, the bottom runs the other way round, so a and b swap to keep
                // the triangle facing outwards at both ends.
                const auto first = addCorner((end > 0 ? b : a) + height, out);
                const auto second = addCorner((end > 0 ? a : b) + height, out);
                mesh->indices.insert(mesh->indices.end(), {middle, first, second});
            }
            const Vec3 top(0, 0.5f, 0);
            // The rim has radius 0.5, so doubling a rim point gives a normal of length 1.
            const auto lowA = addCorner(a - top, a * 2.0f), highA = addCorner(a + top, a * 2.0f);
            const auto lowB = addCorner(b - top, b * 2.0f), highB = addCorner(b + top, b * 2.0f);
            mesh->indices.insert(mesh->indices.end(), {lowA, highA, highB, lowA, highB, lowB});
        }
        mesh->parts = {{Engine::Shading::Solid, 0, static_cast<std::uint32_t>(mesh->indices.size())}};
        mesh->Finish();
        return mesh;
    }();
    return cylinder;
}

}  // namespace Velmora
