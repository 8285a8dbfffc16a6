#pragma once

#include <cstdint>
#include <memory>
#include <vector>

#include "engine/render/Gpu.h"
#include "engine/render/Mesh.h"

namespace Engine {

/// A mesh as the graphics chip holds it. Meshes with blend shapes have one for each set of weights in use, so that a
/// hundred shirts hanging alike are still drawn together.
class GpuMesh {
public:
    struct Part : Mesh::Part {
        // Where the draw list that is being filled collects this part; a list has a new number each time.
        mutable std::uint32_t list = 0;
        mutable std::uint32_t batch = 0;
    };

    /// The same one for everybody who asks alike, for as long as somebody holds it.
    static std::shared_ptr<const GpuMesh> Of(const Mesh& mesh, const std::vector<float>& blendWeights);

    explicit GpuMesh(const Mesh& mesh, const std::vector<float>& blendWeights);

    GpuVertexArray layout;
    std::vector<Part> parts;
    bool skinned;

private:
    GpuBuffer vertices;
    GpuBuffer indices;
};

}  // namespace Engine
