/*
 * Holds a renderer's materials and blend weights and keeps its `Drawable` in the render world from
 * `OnEnable` to `OnDisable`. Materials are shared until `OwnMaterial` replaces an entry with a
 * copy, which `owned` remembers.
 */
#include "engine/render/MeshRenderer.h"

#include <algorithm>

#include "engine/render/Drawable.h"
#include "engine/render/RenderWorld.h"
#include "engine/scene/SceneObject.h"

namespace Engine {

void MeshRenderer::SetSharedMaterials(std::vector<std::shared_ptr<Material>> value) {
    materials = std::move(value);
    // The new materials may be shared, so the next `OwnMaterial` must copy again.
    owned.assign(materials.size(), false);
}

Material& MeshRenderer::OwnMaterial(std::size_t index) {
    if (index >= materials.size()) {
        // One material stands for all parts; from here on each part has its own entry.
        const auto count = std::max(index + 1, mesh ? mesh->parts.size() : 0);
        // With one material, three parts and index 2, three entries share it and the third is then
        // copied. From two materials on, added entries start out empty.
        const auto all = materials.empty()       ? std::make_shared<Material>()
                         : materials.size() == 1 ? materials[0]
                                                 : nullptr;
        materials.resize(count, all);
        // Entries may now share one material, so an earlier copy no longer counts as owned.
        owned.assign(count, false);
    }
    if (!owned[index]) {
        materials[index] = materials[index] ? materials[index]->Copy() : std::make_shared<Material>();
        owned[index] = true;
    }
    return *materials[index];
}

void MeshRenderer::SetBlendWeight(int index, float weight) {
    if (index < 0 || index >= BlendShapeCount()) return;
    blendWeights.resize(BlendShapeCount());
    blendWeights[index] = std::clamp(weight, 0.0f, 100.0f);
}

float MeshRenderer::BlendWeight(int index) const {
    return index >= 0 && index < static_cast<int>(blendWeights.size()) ? blendWeights[index] : 0;
}

int MeshRenderer::BlendShapeCount() const { return mesh ? static_cast<int>(mesh->blendShapes.size()) : 0; }

int MeshRenderer::BlendShapeIndex(std::string_view name) const {
    for (int i = 0; i < BlendShapeCount(); ++i) {
        if (mesh->blendShapes[i].name == name) return i;
    }
    return -1;
}

Bounds MeshRenderer::WorldBounds() const {
    return mesh ? mesh->bounds.Transformed(Owner().ToWorld()) : Bounds{Owner().Position(), Owner().Position()};
}

void MeshRenderer::OnEnable() {
    drawable = std::make_shared<Drawable>(*this);
    RenderWorld::Get().Add(*drawable);
}

void MeshRenderer::OnDisable() {
    // The render world was given a reference, so the drawable must leave it before it is released.
    RenderWorld::Get().Remove(*drawable);
    drawable.reset();
}

}  // namespace Engine
