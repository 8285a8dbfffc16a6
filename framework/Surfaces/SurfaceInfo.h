#pragma once

#include <memory>
#include <string>
#include <vector>

#include "framework/Audio/SoundPlayer.h"
#include "framework/Surfaces/SurfaceEffects.h"

namespace Engine {
class Material;
class Template;
}  // namespace Engine

namespace Trekmont::Surfaces {

/// What happens where a surface is stepped on or hit. Either may be missing.
struct EffectPair {
    SoundPlayer AudioEffect;
    const Engine::Template* VisualEffect = nullptr;
};

/// Something that the world is made of: wood, cloth, stone.
struct SurfaceInfo {
    std::string name;
    std::vector<std::shared_ptr<Engine::Material>> RegisteredMaterials;
    std::vector<std::string> RegisteredTerrainLayers;
    EffectPair SoftFootstepEffect;
    EffectPair HardFootstepEffect;
    EffectPair FallImpactEffect;
    EffectPair BulletHitEffect;
    EffectPair SlashEffect;
    EffectPair StabEffect;

    /// None for one that no surface has.
    const EffectPair* Effect(SurfaceEffects type) const;

    bool HasMaterial(const Engine::Material& material) const;
    bool HasTerrainLayer(const std::string& layer) const;
};

}  // namespace Trekmont::Surfaces
