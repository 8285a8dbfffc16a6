/*
 * Tells which effects a surface has for a kind of contact, and whether a material or terrain layer
 * belongs to it.
 */
#include "framework/Surfaces/SurfaceInfo.h"

#include <algorithm>

#include "engine/render/Material.h"

namespace Trekmont::Surfaces {

const EffectPair* SurfaceInfo::Effect(SurfaceEffects type) const {
    switch (type) {
        case SurfaceEffects::SoftFootstep: return &SoftFootstepEffect;
        case SurfaceEffects::HardFootstep: return &HardFootstepEffect;
        case SurfaceEffects::FallImpact: return &FallImpactEffect;
        case SurfaceEffects::BulletHit: return &BulletHitEffect;
        case SurfaceEffects::Slash: return &SlashEffect;
        case SurfaceEffects::Stab: return &StabEffect;
        // SurfaceManager counts up from 0 until it meets this null, so the cases above must leave
        // no gap in the values.
        default: return nullptr;
    }
}

bool SurfaceInfo::HasMaterial(const Engine::Material& material) const {
    // Compares addresses, not contents: a copy of a registered material doesn't match.
    return std::ranges::any_of(RegisteredMaterials, [&](const auto& own) { return own.get() == &material; });
}

bool SurfaceInfo::HasTerrainLayer(const std::string& layer) const {
    return std::ranges::find(RegisteredTerrainLayers, layer) != RegisteredTerrainLayers.end();
}

}  // namespace Trekmont::Surfaces
