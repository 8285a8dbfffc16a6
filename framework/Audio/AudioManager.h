#pragma once

#include <memory>
#include <string>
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

    /// Cuts off whatever its source is still playing. A type that isn't in the table is silent.
    void PlayEffect2D(SoundEffectType effectType);
    void Play2D(std::shared_ptr<const Engine::AudioClip> clip, float volume);

    static Engine::AudioSource& CreateAudioSource(Engine::SceneObject& object, bool is2D = false, float startVolume = 1,
                                                  float minDistance = 1, const std::string& outputGroup = "Effects");
    /// On a new object.
    static Engine::AudioSource& CreateAudioSource(const std::string& name, Engine::SceneObject& parent,
                                                  Engine::Vec3 localPosition, bool is2D = false, float startVolume = 1,
                                                  float minDistance = 1, const std::string& outputGroup = "Effects");
    /// An unknown group is logged, and the source keeps the one it has.
    static void SetAudioSourceOutput(Engine::AudioSource& source, const std::string& outputGroupName);

    /// `speed` is per second. Replaces a fade under way on that source, and stops the source once it is silent.
    void LerpVolumeOverTime(Engine::AudioSource& source, float targetVolume, float speed);

    void OnFrame() override;

private:
    struct LevelSetter {
        Engine::Ref<Engine::AudioSource> source;
        float targetVolume;
        float speed;
        bool Step();
    };
    std::vector<LevelSetter> m_LevelSetters;  // one for each source that fades
    std::size_t effectAudioSourceIndex = 0;
};

}  // namespace Trekmont
