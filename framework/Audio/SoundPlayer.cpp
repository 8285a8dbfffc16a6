/*
 * Picks one of several clips, varies its volume and plays it on a given source, at a point in
 * space or through the scene's AudioManager. Only Play varies the pitch as well. All three go
 * through Pick, which hands the selection the index of the last clip.
 */
#include "framework/Audio/SoundPlayer.h"

#include <algorithm>
#include <string>
#include <utility>

#include "engine/audio/Audio.h"
#include "engine/audio/AudioClip.h"
#include "engine/audio/AudioSource.h"
#include "framework/Audio/AudioManager.h"
#include "framework/Utilities/GenericExtensions.h"

namespace Trekmont {

SoundPlayer::SoundPlayer(std::initializer_list<std::string_view> clips) {
    for (const auto name : clips) {
        const auto takes = Engine::AudioClip::LoadTakes(std::string(name));
        // The recordings of all names end up in one list, so a pick may come from any of them.
        m_Clips.insert(m_Clips.end(), takes.begin(), takes.end());
    }
}

std::shared_ptr<const Engine::AudioClip> SoundPlayer::Pick(SelectionType selectionMethod) {
    const auto* clip = ItemSelection::Select(m_Clips, m_LastClipPlayed, selectionMethod);
    return clip ? *clip : nullptr;
}

// The factor comes after the jitter, so it scales the variation too, and a factor of 0 is silent.
float SoundPlayer::VariedVolume(float factor) const { return Jitter(m_Volume, m_VolumeJitter) * factor; }

void SoundPlayer::Play(Engine::AudioSource* source, float volumeFactor, SelectionType selectionMethod) {
    if (!source || m_Clips.empty()) return;
    auto clip = Pick(selectionMethod);
    // Pitch belongs to the source and not to the single shot, so it is set first and stays there
    // afterwards.
    source->pitch = Jitter(m_Pitch, m_PitchJitter);
    source->PlayOneShot(std::move(clip), VariedVolume(volumeFactor));
}

void SoundPlayer::PlayAtPosition(Engine::Vec3 position, float volumeFactor, SelectionType selectionMethod) {
    Engine::Audio::PlayOnceAt(Pick(selectionMethod), position, VariedVolume(volumeFactor));
}

void SoundPlayer::Play2D(float volumeFactor, SelectionType selectionMethod) {
    auto* manager = AudioManager::Instance();
    if (manager && !m_Clips.empty()) manager->Play2D(Pick(selectionMethod), VariedVolume(volumeFactor));
}

void SoundPlayer::Adjust(AudioClipList clips, float volume, float pitch) {
    m_Clips = std::move(clips);
    m_Volume = volume;
    m_Pitch = pitch;
    // Keeps the remembered index within the new list: 5 becomes 2 when there are three clips, and
    // -1, meaning none, when there are no clips.
    m_LastClipPlayed = std::min(m_LastClipPlayed, static_cast<int>(m_Clips.size()) - 1);
}

}  // namespace Trekmont
