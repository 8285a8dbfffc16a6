/*
 * Groups what a pass draws into batches of one mesh part and one picture, each drawn with a single
 * instanced call. The order is Clear, Add for each thing, one of the two sorts, Upload, then Draw.
 * The sorts are what fills `instances`, so without one Upload and Draw do nothing. They also
 * reorder the batches that entries refer to by index, so a list can't be added to or sorted again
 * before the next Clear.
 */
#include "engine/render/DrawList.h"

#include <algorithm>
#include <cstddef>
#include <utility>

#include "engine/render/DrawCount.h"
#include "engine/render/Drawable.h"
#include "engine/render/Material.h"
#include "engine/render/ProgramVariants.h"

namespace Engine {
namespace {

/// OpenGL ES 3 can't start at a later instance, so each call points the attributes to its first one.
void PointTo(std::uint32_t first) {
    // Offsets count from the start of the buffer bound to GL_ARRAY_BUFFER, and the bound vertex
    // array records them, so both must be bound before this is called.
    const auto at = [first](std::size_t offset) { return reinterpret_cast<void*>(first * sizeof(Instance) + offset); };
    constexpr GLsizei Stride = sizeof(Instance);
    for (unsigned row = 0; row < 3; ++row) {
        glVertexAttribPointer(Rows + row, 4, GL_FLOAT, GL_FALSE, Stride,
                              at(offsetof(Instance, rows) + row * sizeof(Vec4)));
    }
    glVertexAttribIPointer(Slots, 4, GL_UNSIGNED_INT, Stride, at(offsetof(Instance, slots)));
    // Reads `tint` and the three 32-bit values behind it, so their order in Instance matters.
    glVertexAttribIPointer(Look, 4, GL_UNSIGNED_INT, Stride, at(offsetof(Instance, tint)));
    glVertexAttribPointer(UvTransform, 4, GL_FLOAT, GL_FALSE, Stride, at(offsetof(Instance, picture)));
}

}  // namespace

void DrawList::Clear() {
    // Shared by all lists, so a number names one filling of one list. Places that mesh parts
    // remember from earlier fillings then no longer match and needn't be reset.
    static std::uint32_t lastNumber = 0;
    number = ++lastNumber;
    batches.clear();
    entries.clear();
    instances.clear();
}

// Each part remembers its latest batch for each lane, which mostly saves a search. With pictures
// A, B, A on one part, A opens batch 0, B opens batch 1, and the third finds 0 again by the loop.
// Two lists filled in turn on the same lane would overwrite each other's places and open needless
// batches.
std::uint32_t DrawList::BatchOf(const GpuMesh& mesh, const GpuMesh::Part& part, GLuint picture) {
    auto& place = part.places[lane];
    if (place.list == number) {
        if (batches[place.batch].picture == picture) return place.batch;
        // Only things with different pictures on one mesh get here.
        for (std::uint32_t i = 0; i < batches.size(); ++i) {
            if (batches[i].part == &part && batches[i].picture == picture) return place.batch = i;
        }
    }
    place = {number, static_cast<std::uint32_t>(batches.size())};
    batches.push_back({&mesh, &part, picture, part.shading == Shading::Glass});
    return place.batch;
}

// Keeps only pointers: drawable and material must live until the sort, the mesh until the last
// Draw.
void DrawList::Add(const GpuMesh& mesh, std::size_t part, const Drawable& drawable, const Material& material,
                   GLuint picture, std::uint32_t bones) {
    const auto batch = BatchOf(mesh, mesh.parts[part], picture);
    ++batches[batch].count;
    // A batch has one program, so a single smooth material makes the whole batch shiny.
    batches[batch].shines |= material.smoothness > 0;
    entries.push_back({batch, bones, &drawable, &material});
}

void DrawList::SortFrontToBack(Vec3 eye) {
    // Large things reach far back, floors and walls most of all.
    for (const auto& entry : entries) {
        const Bounds& bounds = entry.drawable->bounds;
        // A wall 10 m long with its centre 4 m away counts as 9, a chair of 1 m at 6 m as 6.5, so
        // the chair is drawn first.
        batches[entry.batch].reach += glm::distance(eye, bounds.Centre()) + entry.drawable->size * 0.5f;
    }
    std::uint32_t next = 0;
    for (auto& batch : batches) {
        batch.reach /= static_cast<float>(batch.count);
        batch.first = next;
        // Counts of 3 and 2 give first instances 0 and 3. The count restarts at zero to serve as
        // the write position below, and ends where it was.
        next += std::exchange(batch.count, 0);
    }
    instances.resize(entries.size());
    for (const auto& entry : entries) {
        auto& batch = batches[entry.batch];
        instances[batch.first + batch.count++] = Describe(entry);
    }
    // Must come last, as Describe and the loop above find batches by their old index.
    std::ranges::sort(batches, {}, &Batch::reach);
}

void DrawList::SortBackToFront(Vec3 eye) {
    const auto distance = [eye](const Entry& entry) {
        const Vec3 way = entry.drawable->bounds.Centre() - eye;
        // The square sorts the same way and saves the root.
        return glm::dot(way, way);
    };
    std::stable_sort(entries.begin(), entries.end(),
                     [&](const Entry& a, const Entry& b) { return distance(a) > distance(b); });
    std::vector<Batch> runs;
    for (const auto& entry : entries) {
        const auto& wanted = batches[entry.batch];
        // Things sorted as A, A, B, A become three runs of 2, 1 and 1: joining the last A to the
        // first would draw it before B.
        if (runs.empty() || runs.back().part != wanted.part || runs.back().picture != wanted.picture) {
            runs.push_back(wanted);
            runs.back().first = static_cast<std::uint32_t>(instances.size());
            runs.back().count = 0;
        }
        ++runs.back().count;
        instances.push_back(Describe(entry));
    }
    // Only now, since Describe still looks up the old batches.
    batches = std::move(runs);
}

void DrawList::Upload() {
    if (instances.empty()) return;
    if (!buffer) buffer = GpuBuffer(MakeName(glGenBuffers));
    glBindBuffer(GL_ARRAY_BUFFER, buffer);
    // New storage each time, so the driver needn't wait for draws that still read the old data.
    glBufferData(GL_ARRAY_BUFFER, instances.size() * sizeof(Instance), instances.data(), GL_STREAM_DRAW);
}

void DrawList::Draw(ProgramVariants& programs, const Mat4& toClip, unsigned traits) const {
    if (instances.empty()) return;
    // Once is enough for the loop: this binding isn't part of a vertex array.
    glBindBuffer(GL_ARRAY_BUFFER, buffer);
    const Program* program = nullptr;
    for (const auto& batch : batches) {
        unsigned own = TraitsOf(batch);
        if (!(traits & (Shaded | HardShadows))) own &= ~Shiny;  // weak phones go without
        const auto& needed = programs.With(traits | own);
        if (program != &needed) {
            program = &needed;
            program->Use();
            // Uniforms belong to a program, so toClip is set again after each switch.
            program->Set("toClip", toClip);
        }
        glBindVertexArray(batch.mesh->layout);
        if (batch.picture) BindTexture(ImageUnit, batch.picture);
        PointTo(batch.first);
        // The offset is in bytes: index 300 starts at 1200.
        const std::size_t start = batch.part->firstIndex * sizeof(std::uint32_t);
        glDrawElementsInstanced(GL_TRIANGLES, static_cast<GLsizei>(batch.part->indexCount), GL_UNSIGNED_INT,
                                reinterpret_cast<void*>(start), static_cast<GLsizei>(batch.count));
        DrawCount::Add(batch.count, batch.part->indexCount / 3);
    }
    // Otherwise an index buffer bound later would end up in the last mesh's layout.
    glBindVertexArray(0);
}

unsigned DrawList::TraitsOf(const Batch& batch) {
    unsigned traits = 0;
    if (batch.mesh->skinned) traits |= Skinned;
    if (batch.picture) traits |= Pictured;
    if (batch.part->shading == Shading::Glow) traits |= Glowing;
    if (batch.part->shading == Shading::Halo) traits |= Haloed;
    if (batch.part->shading == Shading::Shade) traits |= Darkening;
    if (batch.part->shading == Shading::Print) traits |= Printed;
    if (batch.shines) traits |= Shiny;
    return traits;
}

Instance DrawList::Describe(const Entry& entry) const {
    Instance instance = entry.drawable->Describe(*entry.material, entry.bones);
    if (!batches[entry.batch].isGlass) return instance;
    constexpr std::uint32_t Quarter = 2;  // as a shift: glass hides at most a quarter of what is behind it
    // The top byte of tint is its solidity: 255 becomes 63, and the colour below it stays.
    const std::uint32_t solidity = instance.tint >> 24 >> Quarter;
    instance.tint = (instance.tint & 0xffffff) | solidity << 24;
    return instance;
}

}  // namespace Engine
