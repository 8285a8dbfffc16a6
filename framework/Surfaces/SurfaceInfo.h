#pragma once

#include <array>
#include <memory>
#include <string>
#include <vector>

#include "framework/Audio/SoundPlayer.h"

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
    std::array<EffectPair, 6> Effects;  // in the order of SurfaceEffects

    bool HasMaterial(const Engine::Material& material) const;
};

}  // namespace Trekmont::Surfaces
