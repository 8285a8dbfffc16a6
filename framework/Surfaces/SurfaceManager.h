#pragma once

#include <deque>
#include <string>
#include <vector>

#include "engine/core/Math.h"
#include "engine/scene/Template.h"
#include "framework/Surfaces/SurfaceEffects.h"
#include "framework/Surfaces/SurfaceInfo.h"
#include "framework/Utilities/Singleton.h"

namespace Engine {
class MeshRenderer;
struct RayHit;
}  // namespace Engine

namespace Trekmont::Surfaces {

/// Knows what the ground and the things on it are made of, and plays the sounds and effects for it. These come from the
/// scene's PoolingManager.
class SurfaceManager : public Singleton<SurfaceManager> {
public:
    std::vector<SurfaceInfo> m_Surfaces;
    std::string m_DefaultSurface;
    int m_MinPoolSize = 1;
    int m_MaxPoolSize = 8;
    float m_AutoReleaseDelay = 3;
    bool m_SpatializeAudio = false;  // so that it can be heard whether it was in front or behind

    /// At the hit, facing along its normal. Without a manager nothing happens.
    static void SpawnEffect(const Engine::RayHit& hit, SurfaceEffects effectType, float audioVolume,
                            bool parentEffect = false);
    static void SpawnEffect(const Engine::RayHit& hit, SurfaceEffects effectType, float audioVolume,
                            Engine::Vec3 position, Engine::Quat rotation, bool parentEffect = false);
    /// By the surface's place in the list.
    static void SpawnEffect(int surfaceId, SurfaceEffects effectType, float audioVolume, Engine::Vec3 position,
                            Engine::Quat rotation);

    /// By what the collider says, else by what lies there on the ground, else by the material that was hit; none when
    /// all of these fail.
    static const SurfaceInfo* GetSurfaceInfo(const Engine::RayHit& hit);
    static const SurfaceInfo* GetSurfaceInfo(const Engine::Material* material);
    const SurfaceInfo* GetSurfaceInfoWithMaterial(const Engine::Material& material) const;
    /// None for an empty name.
    const SurfaceInfo* GetSurfaceInfoWithTerrainLayer(const std::string& layer) const;
    const SurfaceInfo* GetSurfaceWithId(int id) const;

protected:
    void OnAwake() override { CacheSurfaceEffects(); }

private:
    /// One pool for each that is heard or seen.
    void CacheSurfaceEffects();
    const SurfaceInfo* FindSurface(const std::string& name) const;
    static const Engine::Material* GetMaterialFromTriangle(const Engine::MeshRenderer& renderer, int triangle);
    std::string PoolId(const SurfaceInfo& surface, SurfaceEffects effectType) const;
    static void Spawn(const SurfaceInfo* surface, SurfaceEffects effectType, float audioVolume, Engine::Vec3 position,
                      Engine::Quat rotation, Engine::SceneObject* parent);

    std::deque<Engine::Template> m_EffectTemplates;  // stay where they are: the pools point at them
};

}  // namespace Trekmont::Surfaces
