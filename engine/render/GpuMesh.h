#pragma once

#include <array>
#include <cstdint>
#include <memory>
#include <vector>

#include "engine/render/Gpu.h"
#include "engine/render/Mesh.h"

namespace Engine {

/// A mesh as the graphics chip holds it. Meshes with blend shapes have one for each set of weights in use, so that a
/// hundred shirts that hang the same way are still drawn together.
class GpuMesh {
public:
    struct Part : Mesh::Part {
        /// Where a draw list that is being filled collects this part; a list has a new number each time.
        struct Place {
            std::uint32_t list = 0;
            std::uint32_t batch = 0;
        };
        mutable std::array<Place, 8> places;  // one for each list that is filled at the same time
    };

    /// Shared by all callers with the same arguments, for as long as one of them holds it.
    static std::shared_ptr<const GpuMesh> Of(const Mesh& mesh, const std::vector<float>& blendWeights);

    GpuMesh(const Mesh& mesh, const std::vector<float>& blendWeights);

    /// The lightest LOD that is off by at most `error` metres.
    const GpuMesh& LodWithin(float error, const Mesh& mesh) const;

    GpuVertexArray layout;
    std::vector<Part> parts;
    bool skinned;

private:
    GpuMesh(const GpuMesh& whole, const Mesh::Lod& lod);
    void Lay(const std::vector<Mesh::Part>& itsParts, const std::vector<std::uint32_t>& itsIndices);

    std::shared_ptr<const GpuBuffer> vertices;  // shared by all LODs
    GpuBuffer indices;
    mutable std::vector<std::unique_ptr<const GpuMesh>> lods;  // made when they are first needed
};

}  // namespace Engine
