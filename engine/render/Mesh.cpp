#include "engine/render/Mesh.h"

#include <algorithm>

#include "engine/core/Log.h"

namespace Engine {

void Mesh::Finish() {
    ++version;
    bounds = {};
    if (parts.empty() && !indices.empty()) parts = {{Shading::Solid, 0, static_cast<std::uint32_t>(indices.size())}};
    const bool indicesFit = std::all_of(indices.begin(), indices.end(), [&](auto i) { return i < vertices.size(); });
    const bool partsFit = std::all_of(parts.begin(), parts.end(), [&](const Part& part) {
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
    bounds = {vertices[0].position, vertices[0].position};
    for (const Vertex& vertex : vertices) bounds.Include(vertex.position);
}

}  // namespace Engine
