#pragma once

#include <memory>
#include <vector>

#include "framework/Audio/SoundEffectHolder.h"
#include "framework/Utilities/Singleton.h"

namespace Engine {
class AudioSource;
}

namespace Trekmont {

/// The scene's sounds that come from no place in particular, and the maker of sources for all others.
class AudioManager : public Singleton<AudioManager> {
public:
    Engine::Ref<Engine::AudioSource> m_2DAudioSource;
    SoundEffectHolder soundEffectsHolder;
    std::vector<Engine::Ref<Engine::AudioSource>> effectAudioSources;  // take turns

    /// Cuts off what played on the source whose turn it is. A type that isn't in the table is silent.
    void PlayEffect2D(SoundEffectType effectType);
    void Play2D(std::shared_ptr<const Engine::AudioClip> clip, float volume);

    /// One that is heard from where the object is.
    static Engine::AudioSource& CreateAudioSource(Engine::SceneObject& object);

private:
    std::size_t effectAudioSourceIndex = 0;
};

}  // namespace Trekmont
