/*
 * Lays a soft patch of shade on the floor below a piece. A single mesh, one metre across, is built
 * on first use and shared by all shades; AddGroundShade hangs it in a child object and stretches
 * that to the footprint.
 */
#include "content/furniture/GroundShade.h"

#include <cmath>
#include <numbers>

#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"

namespace Velmora {
namespace {

using Engine::Vec3;

/// A metre across, darker towards its middle.
std::shared_ptr<const Engine::Mesh> Patch() {
    static const auto patch = [] {
        auto mesh = std::make_shared<Engine::Mesh>();
        mesh->name = "shade";
        // Corners 0 to 15 are the outer ring, 16 to 31 the inner one, and 32 is the middle.
        constexpr std::uint32_t Sides = 16, Middle = 2 * Sides;
        constexpr std::pair<float, float> Rings[] = {{0.5f, 1}, {0.38f, 0.78f}};  // radius and openness
        for (const auto& [radius, open] : Rings) {
            for (std::uint32_t side = 0; side < Sides; ++side) {
                const float angle = static_cast<float>(side) * 2 * std::numbers::pi_v<float> / Sides;
                // Between a circle and a square, as footprints are.
                const auto along = [](float way) { return std::copysign(std::sqrt(std::abs(way)), way); };
                auto& corner = mesh->vertices.emplace_back();
                corner.position = Vec3(along(std::cos(angle)), 0, along(std::sin(angle))) * radius;
                corner.colour.a = open;
            }
        }
        mesh->vertices.emplace_back().colour.a = 0.68f;
        for (std::uint32_t a = 0; a < Sides; ++a) {
            // The last side wraps round to the first: for a = 15, b is 0 and innerB is 16.
            const auto b = (a + 1) % Sides, innerA = a + Sides, innerB = b + Sides;
            // Two triangles join the rings and a third runs to the middle.
            mesh->indices.insert(mesh->indices.end(), {a, innerB, b, a, innerA, innerB, innerA, Middle, innerB});
        }
        mesh->parts = {{Engine::Shading::Shade, 0, static_cast<std::uint32_t>(mesh->indices.size())}};
        mesh->Finish();
        return mesh;
    }();
    return patch;
}

}  // namespace

void AddGroundShade(Engine::SceneObject& object, Vec3 centre, Vec3 size) {
    constexpr float Above = 0.014f;  // a rug
    constexpr float Around = 0.16f;
    auto& shade = object.AddChild("shade");
    shade.SetLocalPosition({centre.x, Above, centre.z});
    // The margin is for both sides together: a shelf of 1.2 by 0.44 gets a shade of 1.36 by 0.6.
    shade.SetLocalScale({size.x + Around, 1, size.z + Around});
    auto& renderer = shade.Add<Engine::MeshRenderer>();
    renderer.mesh = Patch();
    renderer.castsShadow = false;
    renderer.takesOutline = false;
}

}  // namespace Velmora
