/*
 * Plays the scene's one-off sounds through sources it has been given, creates sources for others
 * and fades volumes over time. Effects rotate through a ring of sources, while Play2D lays its
 * clips over one another on a single source. Fades wait in a list that OnFrame steps through once
 * per frame, dropping those that report they are over.
 */
#include "framework/Audio/AudioManager.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/audio/Audio.h"
#include "engine/audio/AudioSource.h"
#include "engine/core/Log.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"

namespace Trekmont {

using Engine::AudioSource;

void AudioManager::PlayEffect2D(SoundEffectType effectType) {
    const auto* effect = soundEffectsHolder.GetEffectByID(effectType);
    // Without sources there is nothing to index, and the modulo below would divide by 0.
    if (!effect || effectAudioSources.empty()) return;
    auto& source = *effectAudioSources[effectAudioSourceIndex];
    // With three sources the index runs 0, 1, 2, 0, so a source comes round again only after the
    // others have had their turn.
    effectAudioSourceIndex = (effectAudioSourceIndex + 1) % effectAudioSources.size();
    source.clip = effect->audioClip;
    source.volume = effect->volume;
    source.Play();
}

void AudioManager::Play2D(std::shared_ptr<const Engine::AudioClip> clip, float volume) {
    if (m_2DAudioSource) m_2DAudioSource->PlayOneShot(std::move(clip), volume);
}

AudioSource& AudioManager::CreateAudioSource(Engine::SceneObject& object, bool is2D, float startVolume,
                                             float minDistance, const std::string& outputGroup) {
    auto& source = object.Add<AudioSource>();
    source.volume = startVolume;
    source.spatialBlend = is2D ? 0 : 1;
    source.minDistance = minDistance;
    SetAudioSourceOutput(source, outputGroup);
    return source;
}

AudioSource& AudioManager::CreateAudioSource(const std::string& name, Engine::SceneObject& parent,
                                             Engine::Vec3 localPosition, bool is2D, float startVolume,
                                             float minDistance, const std::string& outputGroup) {
    auto& object = parent.AddChild(name);
    object.SetLocalPosition(localPosition);
    return CreateAudioSource(object, is2D, startVolume, minDistance, outputGroup);
}

void AudioManager::SetAudioSourceOutput(AudioSource& source, const std::string& outputGroupName) {
    if (std::ranges::find(Engine::Audio::Groups, outputGroupName) != std::end(Engine::Audio::Groups)) {
        source.group = outputGroupName;
    } else {
        Engine::Log::Error("The audio mixer group ''" + outputGroupName + "'' could not be found in the mixer!",
                           &source);
    }
}

void AudioManager::LerpVolumeOverTime(AudioSource& source, float targetVolume, float speed) {
    // Two setters on one source would both move its volume in the same frame, perhaps in opposite
    // directions, so the older one goes before the new one is added.
    std::erase_if(m_LevelSetters, [&](const auto& setter) { return setter.source == &source; });
    m_LevelSetters.push_back({source, targetVolume, speed});
}

void AudioManager::OnFrame() {
    // The predicate does the work as well as the test: each fade moves once per frame and is
    // erased when Step returns false.
    std::erase_if(m_LevelSetters, [](auto& setter) { return !setter.Step(); });
}

bool AudioManager::LevelSetter::Step() {
    constexpr float CloseEnough = 0.01f;
    if (!source) return false;
    if (std::abs(source->volume - targetVolume) > CloseEnough) {
        // The step grows with the length of the frame: at speed 0.5, a frame of 0.02 seconds moves
        // the volume by 0.01.
        source->volume = Engine::MoveTowards(source->volume, targetVolume, speed * Engine::Time::Delta());
        return true;
    }
    if (source->volume == 0) source->Stop();
    return false;
}

}  // namespace Trekmont
