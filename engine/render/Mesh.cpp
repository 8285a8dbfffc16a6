/*
 * Copies, joins and checks meshes and supplies their LODs. After vertices or indices change,
 * `Finish` must run: it raises the version, drops old LODs, checks the indices that later code
 * uses unchecked, and recomputes the bounds. `Lods` then builds the lighter versions on demand, at
 * once or on another thread.
 */
#include "engine/render/Mesh.h"

#include <algorithm>
#include <atomic>
#include <glm/gtc/matrix_inverse.hpp>
#include <unordered_map>

#include "engine/core/Log.h"
#include "engine/render/MeshSimplifier.h"

namespace Engine {

// The version and the LODs stay behind: the copy starts at version 0.
std::shared_ptr<Mesh> Mesh::Copy() const {
    auto copy = std::make_shared<Mesh>();
    copy->name = name;
    copy->vertices = vertices;
    copy->indices = indices;
    copy->parts = parts;
    copy->blendShapes = blendShapes;
    copy->skinned = skinned;
    copy->bounds = bounds;
    copy->farMesh = farMesh;
    return copy;
}

// Triangles go to the end of `indices`, so the last part must exist and end there. Bounds and
// version wait for `Finish`.
void Mesh::Append(const Mesh& other, const Mat4& place, const Takes& takes) {
    // The inverse transpose keeps normals perpendicular to their faces when `place` scales the
    // axes unequally.
    const glm::mat3 turn = glm::inverseTranspose(glm::mat3(place));
    std::unordered_map<std::uint32_t, std::uint32_t> copies;
    const auto copy = [&](std::uint32_t index) {
        const auto [found, isNew] = copies.try_emplace(index, static_cast<std::uint32_t>(vertices.size()));
        if (isNew) {
            auto& vertex = vertices.emplace_back(other.vertices[index]);
            vertex.position = Vec3(place * Vec4(vertex.position, 1));
            vertex.normal = Normalized(turn * vertex.normal);
        }
        return found->second;
    };
    for (const auto& part : other.parts) {
        for (auto i = part.firstIndex; i < part.firstIndex + part.indexCount; i += 3) {
            if (!takes(part, other.vertices[other.indices[i]])) continue;
            for (int corner = 0; corner < 3; ++corner) indices.push_back(copy(other.indices[i + corner]));
            parts.back().indexCount += 3;
        }
    }
}

const std::vector<Mesh::Lod>& Mesh::Lods() const {
    using namespace std::chrono_literals;
    static const std::vector<Lod> None;
    // Only one mesh at a time: the others ask again in the next frame.
    static std::atomic<bool> isBusy = false;
    if (lods) return *lods;
    // Finished more than once, the mesh counts as changing and gets an empty list.
    if (version > 1) return lods.emplace();
    if (!BuildsLodsInBackground) return lods.emplace(MeshSimplifier::BuildLods(*this));
    if (coming.valid()) return coming.wait_for(0s) == std::future_status::ready ? lods.emplace(coming.get()) : None;
    if (!isBusy.exchange(true)) {
        // The thread works on a copy, as this mesh may change meanwhile.
        coming = std::async(std::launch::async, [copy = Copy()] {
            auto made = MeshSimplifier::BuildLods(*copy);
            isBusy = false;
            return made;
        });
    }
    return None;
}

void Mesh::Finish() {
    ++version;
    lods.reset();
    // Letting go of a future from `std::async` waits for its task to end; the outdated LODs are
    // dropped with it.
    coming = {};
    bounds = {};
    if (parts.empty() && !indices.empty()) parts = {{Shading::Solid, 0, static_cast<std::uint32_t>(indices.size())}};
    const bool indicesFit = std::all_of(indices.begin(), indices.end(), [&](auto i) { return i < vertices.size(); });
    const bool partsFit = std::all_of(parts.begin(), parts.end(), [&](const Part& part) {
        // In 64 bits the sum can't wrap: 4294967295 + 2 would be 1 in 32 bits and pass.
        return std::uint64_t{part.firstIndex} + part.indexCount <= indices.size();
    });
    const bool shapesFit = std::all_of(blendShapes.begin(), blendShapes.end(), [&](const BlendShape& shape) {
        return shape.positions.size() == vertices.size() && shape.normals.size() == vertices.size();
    });
    if (!indicesFit || !partsFit || !shapesFit) {
        Log::Error("mesh " + name + " refers to vertices that it doesn't have; it stays empty");
        vertices.clear();
        indices.clear();
        parts.clear();
        blendShapes.clear();
        return;
    }
    if (vertices.empty()) return;
    vertices.shrink_to_fit();  // joined from others, they have grown with room to spare
    indices.shrink_to_fit();
    // Starting at a vertex keeps the box to what the mesh covers.
    bounds = {vertices[0].position, vertices[0].position};
    for (const Vertex& vertex : vertices) bounds.Include(vertex.position);
}

}  // namespace Engine
