#include "engine/render/Drawable.h"

#include <algorithm>
#include <glm/gtc/matrix_access.hpp>

#include "engine/animation/Animator.h"
#include "engine/render/Material.h"
#include "engine/render/MeshRenderer.h"

namespace Engine {
namespace {

constexpr float FarThings = 6;
constexpr float FarPeople = 9;
constexpr float LayerGap = 0.0062f;   // share of a garment's size, for each metre of distance
constexpr float LongestLayer = 0.5f;  // a longer dress hangs no further off the legs
constexpr int Many = 40;              // of one kind: goods and leaves, which cost the most and are looked at the least
constexpr float InReach = 2;          // metres; nearer ones are looked at closely
constexpr float Alone = 0.15f;        // share of that roughness for things that aren't one of many

const Material& Plain() {
    static const auto* plain = new Material("plain");
    return *plain;
}

}  // namespace

Drawable::Drawable(MeshRenderer& renderer) : renderer(renderer) { renderer.Owner().Watch(*this); }
Drawable::~Drawable() { renderer.Owner().Unwatch(*this); }

void Drawable::Prefetch(const std::vector<Drawable*>& all, std::size_t now) {
    const auto fetch = [](const void* object, std::size_t size) {
        for (std::size_t at = 0; at < size; at += 64) __builtin_prefetch(static_cast<const char*>(object) + at);
    };
    if (now + 16 < all.size()) fetch(all[now + 16], sizeof(Drawable));
    if (now + 8 < all.size()) fetch(&all[now + 8]->renderer, sizeof(MeshRenderer));
}

bool Drawable::Refresh() {
    if (!renderer.mesh || renderer.mesh->indices.empty()) return false;
    const bool otherMesh = mesh != renderer.mesh || meshVersion != mesh->Version();
    if (otherMesh || blendWeights != renderer.blendWeights) {
        mesh = renderer.mesh;
        meshVersion = mesh->Version();
        blendWeights = renderer.blendWeights;
        near = GpuMesh::Of(*mesh, blendWeights);
        if (otherMesh) far.reset();
    }
    if (mesh->skinned) FollowAnimator();
    if (!moved && !otherMesh) return true;
    const Mat4& matrix = renderer.Owner().ToWorld();
    SetRows(matrix);
    scale = std::max({glm::length(Vec3(matrix[0])), glm::length(Vec3(matrix[1])), glm::length(Vec3(matrix[2])), 1e-3f});
    bounds = mesh->bounds.Transformed(matrix);
    const Vec3 sides = bounds.Size();
    size = std::max({sides.x, sides.y, sides.z});
    if (mesh->skinned) {
        // Arms reach further than the mesh at rest.
        bounds.min -= Vec3(0.4f);
        bounds.max += Vec3(0.4f);
    }
    moved = false;
    return true;
}

void Drawable::BringClose(const Mat4& worldToHands) {
    SetRows(worldToHands * renderer.Owner().ToWorld());
    moved = true;
}

void Drawable::SetRows(const Mat4& matrix) {
    for (int i = 0; i < 3; ++i) rows[i] = glm::row(matrix, i);
}

void Drawable::Release() {
    mesh.reset();
    near.reset();
    far.reset();
}

void Drawable::FollowAnimator() {
    const auto& object = renderer.Owner();
    const auto* current = animator.Get();
    if (current && (&current->Owner() == &object || object.IsBelow(current->Owner()))) return;
    // An object that gets another parent has moved, so a search in each frame isn't needed.
    if (moved) animator = object.GetInParents<Animator>();
}

float Drawable::DistanceTo(Vec3 eye) const { return glm::distance(glm::clamp(eye, bounds.min, bounds.max), eye); }

const GpuMesh& Drawable::MeshAt(Vec3 eye, float roughness) {
    const float away = DistanceTo(eye);
    const bool isOneOfMany = mesh->skinned || (near.use_count() > Many && away > InReach);
    float error = away * (isOneOfMany ? roughness : roughness * Alone) / scale;
    // Hair lies on heads and shirts on trousers: what is below mustn't show through.
    if (mesh->skinned) error = std::min(error, LayerGap * away * std::min(size, LongestLayer) / scale);
    return LodAt(away, error);
}

const GpuMesh& Drawable::LightMesh(Vec3 eye) {
    constexpr float Blur = 0.02f;  // metres that soft edges swallow
    // People are round, but the corners of a far model of furniture would stick out of the near one and darken it.
    return LodAt(mesh->skinned ? FarPeople + 1 : DistanceTo(eye), Blur / scale);
}

const GpuMesh& Drawable::LodAt(float away, float error) {
    const float limit = mesh->skinned ? FarPeople : FarThings;
    if (!mesh->farMesh || away <= limit) return near->LodWithin(error, *mesh);
    if (!far) far = GpuMesh::Of(*mesh->farMesh, {});
    return far->LodWithin(error, *mesh->farMesh);
}

const Material* Drawable::MaterialOf(std::size_t part) const {
    const auto& materials = renderer.materials;
    if (materials.empty()) return &Plain();
    if (materials.size() == 1) return materials[0].get();
    return part < materials.size() ? materials[part].get() : nullptr;
}

Instance Drawable::Describe(const Material& material, std::uint32_t bones) const {
    auto& packed = material.packed;
    if (packed.frame != frame) {
        packed.frame = frame;
        for (int i = 0; i < 4; ++i) packed.slots[i] = material.slots[i].ToRgba8();
        packed.tint = material.tint.ToRgba8();
        packed.emission = material.emission.ToRgba8();
        const auto byte = [](float share) { return static_cast<std::uint32_t>(Clamp01(share) * 255); };
        packed.finish = byte(material.flat) | byte(material.smoothness) << 16 | byte(material.metallic) << 24;
    }
    Instance instance;
    std::copy_n(rows, 3, instance.rows);
    std::copy_n(packed.slots, 4, instance.slots);
    const auto solidity = static_cast<std::uint32_t>(static_cast<float>(packed.tint >> 24) * renderer.opacity);
    instance.tint = (packed.tint & 0xffffff) | solidity << 24;
    instance.emission = packed.emission;
    instance.finish = packed.finish | (renderer.receivesFog ? 0u : 256u);
    instance.bones = bones;
    instance.picture = {material.textureOffset, material.textureScale};
    return instance;
}

}  // namespace Engine
