#pragma once

#include <initializer_list>
#include <string_view>

#include "engine/core/Math.h"
#include "framework/Audio/AudioClipList.h"
#include "framework/Utilities/ItemSelection.h"

namespace Engine {
class AudioSource;
}

namespace Trekmont {

/// Some recordings of one sound, with their volume and pitch. Each play picks one and varies it a little, so that it
/// doesn't tire the ear:
///
///     SoundPlayer fold{"fold", "place_soft"};
///     fold.Play2D();
class SoundPlayer {
public:
    SoundPlayer() = default;
    /// By the names of the sounds, with all recordings of each.
    SoundPlayer(std::initializer_list<std::string_view> clips);

    /// For the owner: whether to play it at its own position, or equally loud everywhere.
    bool soundByDistance = false;
    AudioClipList m_Clips;
    float m_Volume = 0.65f;
    float m_Pitch = 1;
    float m_VolumeJitter = 0.1f;
    float m_PitchJitter = 0.1f;

    /// Without clips, or without a source, these are silent.
    void Play(Engine::AudioSource* source, float volumeFactor = 1,
              SelectionType selectionMethod = SelectionType::RandomExcludeLast);
    void PlayAtPosition(Engine::Vec3 position, float volumeFactor = 1,
                        SelectionType selectionMethod = SelectionType::RandomExcludeLast);
    /// For the interface; the scene needs an AudioManager.
    void Play2D(float volumeFactor = 1, SelectionType selectionMethod = SelectionType::RandomExcludeLast);

    void Adjust(AudioClipList clips, float volume, float pitch);

private:
    std::shared_ptr<const Engine::AudioClip> Pick(SelectionType selectionMethod);
    float VariedVolume(float factor) const;

    int m_LastClipPlayed = -1;
};

}  // namespace Trekmont
