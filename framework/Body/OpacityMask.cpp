/*
 * Makes a copy of a body's mesh without the triangles that a mask covers. Uncovered tests each
 * triangle with IsDark and rebuilds the index list part by part, leaving the vertices as they are.
 */
#include "framework/Body/OpacityMask.h"

#include <algorithm>

#include "engine/render/Mesh.h"
#include "engine/render/Texture.h"

namespace Trekmont::BodySystem {
namespace {

bool IsDark(const Engine::Texture& mask, Engine::Vec2 uv) {
    constexpr int Half = 128;
    // A coordinate of 1 would land one past the end: 1 * 256 gives 256, which is clamped to 255.
    const auto along = [](float share, int size) { return std::clamp(Engine::ToInt(share * size), 0, size - 1); };
    const int texel = along(uv.y, mask.Height()) * mask.Width() + along(uv.x, mask.Width());
    return mask.Pixels()[static_cast<std::size_t>(texel) * 4] < Half;
}

}  // namespace

std::shared_ptr<const Engine::Mesh> Uncovered(const Engine::Mesh& body, const OpacityMaskList& masks) {
    const auto isCovered = [&](const std::uint32_t* corners) {
        // One mask must be dark at all three corners; corners that are dark in different masks
        // don't count.
        return std::ranges::any_of(masks, [&](const auto& mask) {
            return std::all_of(corners, corners + 3,
                               [&](std::uint32_t corner) { return IsDark(*mask, body.vertices[corner].uv); });
        });
    };
    auto bare = body.Copy();
    bare->indices.clear();
    bare->farMesh.reset();
    for (auto& part : bare->parts) {
        // Reads from the uncut body, since firstIndex in the copy is overwritten below. If the
        // first part shrinks from 12 indices to 6, the second starts at 6 instead of 12.
        const auto* from = body.indices.data() + part.firstIndex;
        const auto* end = from + part.indexCount;
        part.firstIndex = static_cast<std::uint32_t>(bare->indices.size());
        for (; from != end; from += 3) {
            if (!isCovered(from)) bare->indices.insert(bare->indices.end(), from, from + 3);
        }
        part.indexCount = static_cast<std::uint32_t>(bare->indices.size()) - part.firstIndex;
    }
    return bare;
}

}  // namespace Trekmont::BodySystem
