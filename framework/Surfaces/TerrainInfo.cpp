/*
 * Finds what the ground is made of by looking straight down on a stack of layers. Five points
 * around the place each go to the topmost layer that covers them, and their shares add up to the
 * mix. The largest share gives an index, which can then be turned into a name.
 */
#include "framework/Surfaces/TerrainInfo.h"

#include <algorithm>

#include "engine/render/Mesh.h"
#include "engine/scene/SceneObject.h"

namespace Trekmont::Surfaces {
namespace {

using Engine::Vec2;
using Engine::Vec3;

/// Whether one of its triangles lies above or below the place.
bool Covers(const Engine::Mesh& mesh, Vec3 place) {
    const auto corner = [&](std::size_t index) {
        const Vec3& at = mesh.vertices[mesh.indices[index]].position;
        return Vec2(at.x - place.x, at.z - place.z);
    };
    // Equal signs for all three edges mean the place is inside, whichever way the triangle winds;
    // zero is on an edge.
    const auto turn = [](Vec2 a, Vec2 b) { return a.x * b.y - a.y * b.x; };
    for (std::size_t i = 0; i + 2 < mesh.indices.size(); i += 3) {
        const Vec2 a = corner(i), b = corner(i + 1), c = corner(i + 2);
        const float ab = turn(a, b), bc = turn(b, c), ca = turn(c, a);
        if ((ab >= 0 && bc >= 0 && ca >= 0) || (ab <= 0 && bc <= 0 && ca <= 0)) return true;
    }
    return false;
}

}  // namespace

std::vector<float> TerrainInfo::GetTerrainTextureMix(Vec3 place) const {
    // A step is wider than a point: at an edge it touches both.
    constexpr float Foot = 0.12f;
    constexpr Vec2 Touched[] = {{0, 0}, {-Foot, 0}, {Foot, 0}, {0, -Foot}, {0, Foot}};
    std::vector<float> mix(m_Layers.size());
    for (const Vec2 beside : Touched) {
        const Vec3 at = Owner().PointToLocal(place + Vec3(beside.x, 0, beside.y));
        const auto isThere = [at](const Layer& layer) { return !layer.lies || Covers(*layer.lies, at); };
        // Later layers lie on earlier ones, so the search runs from the back. With three layers, a
        // find in the last gives index 3 - 0 - 1 = 2.
        const auto top = std::find_if(m_Layers.rbegin(), m_Layers.rend(), isThere);
        if (top != m_Layers.rend()) mix[m_Layers.rend() - top - 1] += 1.0f / std::size(Touched);
    }
    return mix;
}

int TerrainInfo::GetTerrainLayerIndex(Vec3 place) const {
    const auto mix = GetTerrainTextureMix(place);
    // In a tie the lower layer wins; without layers this is 0, whose name is empty.
    return static_cast<int>(std::ranges::max_element(mix) - mix.begin());
}

std::string TerrainInfo::GetSplatmapPrototypeId(int index) const {
    return index >= 0 && index < static_cast<int>(m_Layers.size()) ? m_Layers[index].name : "";
}

}  // namespace Trekmont::Surfaces
