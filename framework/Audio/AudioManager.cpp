#include "framework/Audio/AudioManager.h"

#include <utility>

#include "engine/audio/AudioSource.h"
#include "engine/scene/SceneObject.h"

namespace Trekmont {

using Engine::AudioSource;

void AudioManager::PlayEffect2D(SoundEffectType effectType) {
    const auto* effect = soundEffectsHolder.GetEffectByID(effectType);
    if (!effect || effectAudioSources.empty()) return;
    auto& source = *effectAudioSources[effectAudioSourceIndex];
    effectAudioSourceIndex = (effectAudioSourceIndex + 1) % effectAudioSources.size();
    source.clip = effect->audioClip;
    source.volume = effect->volume;
    source.Play();
}

void AudioManager::Play2D(std::shared_ptr<const Engine::AudioClip> clip, float volume) {
    if (m_2DAudioSource) m_2DAudioSource->PlayOneShot(std::move(clip), volume);
}

AudioSource& AudioManager::CreateAudioSource(Engine::SceneObject& object) {
    auto& source = object.Add<AudioSource>();
    source.spatialBlend = 1;
    return source;
}

}  // namespace Trekmont
