/*
 * Records each renderer's materials along with highlighted copies of them, and switches between
 * the two lists. SetupMaterials must run before a look is set, or there are no renderers to
 * change. SetupFor asks a shared map first, so objects with the same highlight and materials use
 * the same copies.
 */
#include "framework/Interaction/MaterialChanger.h"

#include <algorithm>
#include <map>
#include <utility>

#include "engine/core/Static.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "framework/Interaction/MaterialChangerInfo.h"
#include "framework/Surfaces/SurfaceIdentity.h"
#include "framework/Surfaces/SurfaceManager.h"

namespace Trekmont {

void MaterialChanger::SetupMaterials() {
    // Once only: a later pass could read highlighted materials from the renderers and record them
    // as the default look.
    if (std::exchange(awakeInitiliaded, true)) return;
    for (auto* renderer : GetAllRenderers()) m_Renderers.push_back({renderer, SetupFor(renderer->SharedMaterials())});
}

MaterialChanger::Renderers MaterialChanger::GetAllRenderers() const {
    return Owner().GetAllInChildren<Engine::MeshRenderer>(Engine::Inactive::Include);
}

std::shared_ptr<const MaterialChanger::MaterialSetup> MaterialChanger::SetupFor(const MaterialList& materials) const {
    // By the highlight and the materials in their order. The entries keep them all alive, so no address is reused.
    using Key = std::pair<std::shared_ptr<const MaterialChangerInfo>, MaterialList>;
    static Engine::Static<std::map<Key, std::shared_ptr<const MaterialSetup>>> m_Materials;

    // A missing entry is created empty here and filled through the reference at the end. Keys
    // compare by pointer, so two infos with equal values still get separate copies.
    auto& setup = (*m_Materials)[{m_Info, materials}];
    if (setup) return setup;
    MaterialSetup made{materials, materials};
    if (materials.empty())
        made.MaterialsWithEffects = {std::make_shared<Engine::Material>()};  // the mesh's own colours
    for (auto& material : made.MaterialsWithEffects) {
        // An empty slot is kept, so that the others stay at their index.
        if (!material || !m_Info) continue;
        material = material->Copy();
        material->name += "_WithEffects";
        for (const auto& [name, value] : m_Info->m_ColorProperties) material->Set(name, value);
        for (const auto& [name, value] : m_Info->m_FloatProperties) material->Set(name, value);
        for (const auto& [name, value] : m_Info->m_IntProperties) material->Set(name, static_cast<float>(value));
    }
    return setup = std::make_shared<const MaterialSetup>(std::move(made));
}

void MaterialChanger::SetMaterials(bool withEffects) {
    for (const auto& [renderer, setup] : m_Renderers) {
        if (renderer) renderer->SetSharedMaterials(withEffects ? setup->MaterialsWithEffects : setup->DefaultMaterials);
    }
}

void MaterialChanger::AssignSurfaceIdentityToGameobject() {
    if (m_Renderers.empty() || Owner().Get<Surfaces::SurfaceIdentity>()) return;
    // Taken from the default look of the first renderer, so a highlight or an override doesn't
    // decide the sound.
    const auto& materials = m_Renderers.front().Setup->DefaultMaterials;
    const auto* surface = materials.empty() ? nullptr : Surfaces::SurfaceManager::GetSurfaceInfo(materials[0].get());
    if (surface) Owner().Add<Surfaces::SurfaceIdentity>().m_Surface = surface->name;
}

void MaterialChanger::SetOverrideMaterial(std::shared_ptr<Engine::Material> material) {
    SetupMaterials();
    for (const auto& [renderer, setup] : m_Renderers) {
        // One that has none is drawn in the colours of its mesh.
        const auto count = std::max<std::size_t>(setup->DefaultMaterials.size(), 1);
        // One entry for each slot: three materials give the same one three times, and none gives
        // it once. The recorded setup isn't touched, so SetDefaultMaterial brings the old look
        // back.
        if (renderer) renderer->SetSharedMaterials(MaterialList(count, material));
    }
}

}  // namespace Trekmont
