/*
 * Finds out what was hit, by ray hit, material or id, and plays the matching effect there from a
 * pool. CacheSurfaceEffects makes a pool for each surface and kind of effect that has something to
 * play. The spawning functions later build the same PoolId to fetch a copy, so caching has to come
 * first. The static lookups go through the one manager and give null without it.
 */
#include "framework/Surfaces/SurfaceManager.h"

#include <algorithm>

#include "engine/physics/Physics.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "framework/Pooling/PoolingManager.h"
#include "framework/Surfaces/SurfaceEffect.h"
#include "framework/Surfaces/SurfaceIdentity.h"
#include "framework/Surfaces/TerrainInfo.h"

namespace Trekmont::Surfaces {

using Engine::Quat;
using Engine::RayHit;
using Engine::Vec3;

void SurfaceManager::CacheSurfaceEffects() {
    auto* pools = PoolingManager::Instance();
    if (!pools) return;
    for (const auto& surface : m_Surfaces) {
        // Effect returns null at Hit, which is 6, so the kinds 0 to 5 are tried for each surface.
        for (int i = 0; const auto* pair = surface.Effect(static_cast<SurfaceEffects>(i)); ++i) {
            if (pair->AudioEffect.m_Clips.empty() && !pair->VisualEffect) continue;
            // The function stored in the template holds this copy, and all objects of the pool
            // share it.
            const auto effect = std::make_shared<EffectPair>(*pair);
            const auto id = PoolId(surface, static_cast<SurfaceEffects>(i));
            const auto& source = m_EffectTemplates.emplace_back(
                id, [effect, spatialize = m_SpatializeAudio](Engine::SceneObject& object) {
                    auto& made = object.Add<SurfaceEffect>();
                    made.m_Effect = effect;
                    made.m_SpatializeAudio = spatialize;
                });
            pools->CreatePool(&source, m_MinPoolSize, m_MaxPoolSize, id, m_AutoReleaseDelay);
        }
    }
}

std::string SurfaceManager::PoolId(const SurfaceInfo& surface, SurfaceEffects effectType) const {
    constexpr const char* Names[] = {"SoftFootstep", "HardFootstep", "FallImpact", "BulletHit", "Slash", "Stab", "Hit"};
    // The surface must be an element of m_Surfaces, not a copy, since its address yields the
    // number. Two surfaces named Wood at 1 and 4 give Wood_Slash and Wood#4_Slash, so they don't
    // share a pool.
    const bool isFirst = FindSurface(surface.name) == &surface;  // others may have the same name, or none
    const auto number = isFirst ? "" : '#' + std::to_string(&surface - m_Surfaces.data());
    // The names are picked by the effect's value, so their order has to follow the enum.
    return surface.name + number + '_' + Names[static_cast<int>(effectType)];
}

const SurfaceInfo* SurfaceManager::GetSurfaceWithId(int id) const {
    return id >= 0 && id < static_cast<int>(m_Surfaces.size()) ? &m_Surfaces[id] : nullptr;
}

const SurfaceInfo* SurfaceManager::FindSurface(const std::string& name) const {
    const auto found = std::ranges::find(m_Surfaces, name, &SurfaceInfo::name);
    return found == m_Surfaces.end() ? nullptr : &*found;
}

const SurfaceInfo* SurfaceManager::GetSurfaceInfo(const RayHit& hit) {
    auto* manager = Instance();
    if (!manager || !hit.object) return nullptr;
    if (const auto* identity = hit.object->Get<SurfaceIdentity>()) {
        const auto& name = identity->m_Surface.empty() ? manager->m_DefaultSurface : identity->m_Surface;
        // An explicit identity goes before looks, but a name that no surface has lets the search
        // go on below.
        if (const auto* surface = manager->FindSurface(name)) return surface;
    }
    if (const auto* terrain = hit.object->GetInParents<TerrainInfo>()) {
        const int layer = terrain->GetTerrainLayerIndex(hit.point);
        // On terrain the layer decides alone; the renderer is not asked, even if this gives null.
        return manager->GetSurfaceInfoWithTerrainLayer(terrain->GetSplatmapPrototypeId(layer));
    }
    const auto* renderer = hit.object->Get<Engine::MeshRenderer>();
    return renderer ? GetSurfaceInfo(GetMaterialFromTriangle(*renderer, hit.triangle)) : nullptr;
}

const SurfaceInfo* SurfaceManager::GetSurfaceInfo(const Engine::Material* material) {
    auto* manager = Instance();
    return manager && material ? manager->GetSurfaceInfoWithMaterial(*material) : nullptr;
}

const SurfaceInfo* SurfaceManager::GetSurfaceInfoWithMaterial(const Engine::Material& material) const {
    const auto found = std::ranges::find_if(m_Surfaces, [&](auto& surface) { return surface.HasMaterial(material); });
    // An unregistered material counts as the default surface, and gives null if that isn't found
    // either.
    return found == m_Surfaces.end() ? FindSurface(m_DefaultSurface) : &*found;
}

const SurfaceInfo* SurfaceManager::GetSurfaceInfoWithTerrainLayer(const std::string& layer) const {
    // No layer gives no surface, while an unknown layer falls back to the default.
    if (layer.empty()) return nullptr;
    const auto found = std::ranges::find_if(m_Surfaces, [&](auto& surface) { return surface.HasTerrainLayer(layer); });
    return found == m_Surfaces.end() ? FindSurface(m_DefaultSurface) : &*found;
}

const Engine::Material* SurfaceManager::GetMaterialFromTriangle(const Engine::MeshRenderer& renderer, int triangle) {
    const auto& materials = renderer.SharedMaterials();
    if (materials.empty()) return nullptr;
    // With one material, no known triangle or no mesh there is nothing to tell apart, so the first
    // one serves.
    if (materials.size() == 1 || triangle < 0 || !renderer.mesh) return materials.front().get();
    // Three indices make a triangle, so triangle 10 starts at index 30.
    const auto index = static_cast<std::uint32_t>(triangle) * 3;
    const auto& parts = renderer.mesh->parts;
    for (std::size_t i = 0; i < std::min(parts.size(), materials.size()); ++i) {
        // The unsigned subtraction checks both bounds at once. For index 30, a part from 0 with 24
        // indices gives 30 and fails, one from 24 with 36 gives 6 and fits, and one from 60 wraps
        // round to a huge number and fails.
        if (index - parts[i].firstIndex < parts[i].indexCount) return materials[i].get();
    }
    return nullptr;
}

void SurfaceManager::SpawnEffect(const RayHit& hit, SurfaceEffects effectType, float audioVolume, bool parentEffect) {
    // Without a pose of its own the effect sits at the hit point and faces along the normal.
    SpawnEffect(hit, effectType, audioVolume, hit.point, Engine::LookRotation(hit.normal), parentEffect);
}

void SurfaceManager::SpawnEffect(const RayHit& hit, SurfaceEffects effectType, float audioVolume, Vec3 position,
                                 Quat rotation, bool parentEffect) {
    Spawn(GetSurfaceInfo(hit), effectType, audioVolume, position, rotation, parentEffect ? hit.object : nullptr);
}

void SurfaceManager::SpawnEffect(int surfaceId, SurfaceEffects effectType, float audioVolume, Vec3 position,
                                 Quat rotation) {
    auto* manager = Instance();
    const auto* surface = manager ? manager->GetSurfaceWithId(surfaceId) : nullptr;
    Spawn(surface, effectType, audioVolume, position, rotation, nullptr);
}

void SurfaceManager::Spawn(const SurfaceInfo* surface, SurfaceEffects effectType, float audioVolume, Vec3 position,
                           Quat rotation, Engine::SceneObject* parent) {
    auto* manager = Instance();
    auto* pools = PoolingManager::Instance();
    // The manager needs no check of its own: the callers only get a surface if there is one.
    if (!surface || !pools || !manager->Owner().IsActive()) return;
    auto* copy = pools->GetObject(manager->PoolId(*surface, effectType));
    if (!copy) return;
    copy->Owner().SetPose(position, rotation);
    // Under the object that was hit, the effect moves along with it.
    if (parent) copy->Owner().SetParent(parent);
    // Played last, when the copy is already in its place.
    copy->Owner().Get<SurfaceEffect>()->Play(audioVolume);
}

}  // namespace Trekmont::Surfaces
