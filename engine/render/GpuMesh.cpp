/*
 * Packs a mesh into a compact vertex layout, uploads it and lets callers with the same mesh,
 * version and blend weights share one upload. `Of` looks in a map of weak pointers and builds on a
 * miss; the constructor bakes the weights into the vertices, then `Lay` uploads the indices and
 * records the layout. LODs add their own indices and layout to the same vertex buffer.
 */
#include "engine/render/GpuMesh.h"

#include <algorithm>
#include <cstddef>
#include <glm/gtc/packing.hpp>
#include <map>

#include "engine/render/Instance.h"

namespace Engine {
namespace {

/// 40 bytes instead of 76: bandwidth is what phones run short of first.
struct PackedVertex {
    Vec3 position;
    std::uint32_t normal;
    std::uint16_t colour[4];
    std::uint32_t uv;
    std::uint8_t slot[4];
    std::uint8_t joints[4];
    std::uint8_t weights[4];
};

PackedVertex Pack(const Vertex& vertex, Vec3 position, Vec3 normal) {
    PackedVertex packed{};
    packed.position = position;
    // Blending changes the length, and the packing takes -1..1 an axis.
    packed.normal = glm::packSnorm3x10_1x2(Vec4(Normalized(normal), 0));
    // Clamped because more than 1 would overflow 16 bits; adding 0.5 rounds, so 0.5 becomes 32768.
    for (int i = 0; i < 4; ++i) packed.colour[i] = static_cast<std::uint16_t>(Clamp01(vertex.colour[i]) * 65535 + 0.5f);
    packed.uv = glm::packHalf2x16(vertex.uv);
    packed.slot[0] = static_cast<std::uint8_t>(vertex.slot);
    std::copy_n(vertex.joints, 4, packed.joints);
    std::copy_n(vertex.weights, 4, packed.weights);
    return packed;
}

std::vector<PackedVertex> Packed(const Mesh& mesh, const std::vector<float>& weights) {
    std::vector<PackedVertex> packed;
    packed.reserve(mesh.vertices.size());
    for (std::size_t i = 0; i < mesh.vertices.size(); ++i) {
        const Vertex& vertex = mesh.vertices[i];
        Vec3 position = vertex.position, normal = vertex.normal;
        for (std::size_t shape = 0; shape < std::min(weights.size(), mesh.blendShapes.size()); ++shape) {
            // Weights run from 0 to 100: 50 adds half of the shape.
            const float share = weights[shape] * 0.01f;
            if (share == 0) continue;
            position += mesh.blendShapes[shape].positions[i] * share;
            normal += mesh.blendShapes[shape].normals[i] * share;
        }
        packed.push_back(Pack(vertex, position, normal));
    }
    return packed;
}

// Needs the vertex array and the vertex buffer bound: the offset counts from the start of the
// bound buffer.
void Floats(unsigned attribute, int size, GLenum type, bool normalized, std::size_t offset) {
    glEnableVertexAttribArray(attribute);
    glVertexAttribPointer(attribute, size, type, normalized, sizeof(PackedVertex), reinterpret_cast<void*>(offset));
}

// `Mesh::Finish` raises the version, so a changed mesh gets a new entry instead of its old
// vertices.
struct Key {
    int mesh;
    unsigned version;
    std::vector<float> weights;
    auto operator<=>(const Key&) const = default;
};

std::map<Key, std::weak_ptr<const GpuMesh>>& Known() {
    // Not destroyed at exit, so a mesh that some other static releases late can still look itself
    // up.
    static auto* known = new std::map<Key, std::weak_ptr<const GpuMesh>>;
    return *known;
}

}  // namespace

std::shared_ptr<const GpuMesh> GpuMesh::Of(const Mesh& mesh, const std::vector<float>& blendWeights) {
    const bool plain = std::all_of(blendWeights.begin(), blendWeights.end(), [](float weight) { return weight == 0; });
    // Weights that are all 0 look like none at all, so both cases share one entry.
    Key key{mesh.InstanceId(), mesh.Version(), plain ? std::vector<float>{} : blendWeights};
    auto& known = Known()[key];
    if (auto made = known.lock()) return made;
    const auto forget = [key](const GpuMesh* gone) {
        delete gone;
        const auto entry = Known().find(key);
        // Erases a dead entry, but not one that has since been filled anew for the same key.
        if (entry != Known().end() && entry->second.expired()) Known().erase(entry);
    };
    std::shared_ptr<const GpuMesh> made(new GpuMesh(mesh, key.weights), forget);
    known = made;
    return made;
}

GpuMesh::GpuMesh(const Mesh& mesh, const std::vector<float>& blendWeights)
    : skinned(mesh.skinned), vertices(std::make_shared<GpuBuffer>(MakeName(glGenBuffers))) {
    const auto packed = Packed(mesh, blendWeights);
    glBindBuffer(GL_ARRAY_BUFFER, *vertices);
    glBufferData(GL_ARRAY_BUFFER, packed.size() * sizeof(PackedVertex), packed.data(), GL_STATIC_DRAW);
    Lay(mesh.parts, mesh.indices);
}

GpuMesh::GpuMesh(const GpuMesh& whole, const Mesh::Lod& lod) : skinned(whole.skinned), vertices(whole.vertices) {
    Lay(lod.parts, lod.indices);
}

void GpuMesh::Lay(const std::vector<Mesh::Part>& itsParts, const std::vector<std::uint32_t>& itsIndices) {
    for (const auto& part : itsParts) parts.push_back({part, {}});
    layout = GpuVertexArray(MakeName(glGenVertexArrays));
    indices = GpuBuffer(MakeName(glGenBuffers));
    // Bound before the index buffer, as the vertex array records that binding. It is unbound at
    // the end so that later index bindings don't change it.
    glBindVertexArray(layout);
    glBindBuffer(GL_ARRAY_BUFFER, *vertices);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indices);
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, itsIndices.size() * sizeof(std::uint32_t), itsIndices.data(), GL_STATIC_DRAW);

    Floats(Position, 3, GL_FLOAT, false, offsetof(PackedVertex, position));
    Floats(Normal, 4, GL_INT_2_10_10_10_REV, true, offsetof(PackedVertex, normal));
    Floats(VertexColour, 4, GL_UNSIGNED_SHORT, true, offsetof(PackedVertex, colour));
    Floats(PictureAt, 2, GL_HALF_FLOAT, false, offsetof(PackedVertex, uv));
    Floats(SlotAt, 1, GL_UNSIGNED_BYTE, false, offsetof(PackedVertex, slot));
    Floats(Joints, 4, GL_UNSIGNED_BYTE, false, offsetof(PackedVertex, joints));
    Floats(Weights, 4, GL_UNSIGNED_BYTE, true, offsetof(PackedVertex, weights));
    // The divisor moves these on once an instance instead of once a vertex. Their pointers aren't
    // set here and must be before a draw.
    for (unsigned attribute = Rows; attribute <= UvTransform; ++attribute) {
        glEnableVertexAttribArray(attribute);
        glVertexAttribDivisor(attribute, 1);
    }
    glBindVertexArray(0);
}

const GpuMesh& GpuMesh::LodWithin(float error, const Mesh& mesh) const {
    const auto& lighter = mesh.Lods();
    // LODs come with rising errors, so the count of those that pass leads to the last of them:
    // with errors 0.01, 0.03 and 0.08 and a limit of 0.05 it is 2, thus `lods[1]`. An empty list
    // leads to the whole mesh.
    std::size_t count = 0;
    while (count < lighter.size() && lighter[count].error <= error) ++count;
    if (count == 0) return *this;
    lods.resize(lighter.size());
    auto& lod = lods[count - 1];
    if (!lod) lod.reset(new GpuMesh(*this, lighter[count - 1]));
    return *lod;
}

}  // namespace Engine
