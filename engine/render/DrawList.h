#pragma once

#include <cstdint>
#include <vector>

#include "engine/core/Math.h"
#include "engine/render/Gpu.h"
#include "engine/render/GpuMesh.h"
#include "engine/render/Instance.h"

namespace Engine {

class Drawable;
class Material;
class ProgramVariants;

/// Collects what one pass draws, so that equal parts go to the graphics chip in one call.
class DrawList {
public:
    /// Lists that are filled at the same time need different lanes, 0..7.
    explicit DrawList(int lane) : lane(lane) {}
    void Clear();
    void Add(const GpuMesh& mesh, std::size_t part, const Drawable& drawable, const Material& material, GLuint picture,
             std::uint32_t bones);
    /// Groups equal parts. What is likely to hide others comes first, so that no light is computed for those.
    void SortFrontToBack(Vec3 eye);
    /// Farthest first, for see-through things; then only neighbours share a draw call.
    void SortBackToFront(Vec3 eye);
    void Upload();
    /// The program has the traits that each thing needs, plus `traits`.
    void Draw(ProgramVariants& programs, const Mat4& toClip, unsigned traits = 0) const;

    bool IsEmpty() const { return entries.empty(); }

private:
    struct Batch {
        const GpuMesh* mesh;
        const GpuMesh::Part* part;
        GLuint picture;
        bool isGlass;
        bool shines = false;
        std::uint32_t first = 0;
        std::uint32_t count = 0;
        float reach = 0;  // from the eye to its far end, on average
    };
    struct Entry {
        std::uint32_t batch;
        std::uint32_t bones;
        const Drawable* drawable;
        const Material* material;
    };
    std::uint32_t BatchOf(const GpuMesh& mesh, const GpuMesh::Part& part, GLuint picture);
    static unsigned TraitsOf(const Batch& batch);
    Instance Describe(const Entry& entry) const;

    int lane;
    std::uint32_t number = 0;
    std::vector<Batch> batches;
    std::vector<Entry> entries;
    std::vector<Instance> instances;
    GpuBuffer buffer;
};

}  // namespace Engine
