#pragma once

#include <memory>
#include <vector>

#include "framework/Audio/SoundEffectType.h"

namespace Engine {
class AudioClip;
}

namespace Trekmont {

struct SoundEffect {
    SoundEffectType effectType = SoundEffectType::None;
    std::shared_ptr<const Engine::AudioClip> audioClip;
    float volume = 1;
};

/// The game's sounds, looked up by type.
struct SoundEffectHolder {
    std::vector<SoundEffect> soundEffects;

    /// The first of that type, or none.
    const SoundEffect* GetEffectByID(SoundEffectType type) const;
};

}  // namespace Trekmont
