/*
 * Keeps a list of speakers playing one track in step. Starting, pausing and volume changes run
 * over the whole list, while the first speaker's time serves as the clock: it shows when the track
 * is over and where a newly added speaker has to come in. Starting and stopping also reaches the
 * Speaker component on the same object, which animates itself. Tracks are told apart by address,
 * so the track list must not be rebuilt while one of its tracks is current.
 */
#include "store/Game/Music/MusicManager.h"

#include <algorithm>

#include "engine/audio/AudioClip.h"
#include "engine/audio/AudioSource.h"
#include "engine/scene/SceneObject.h"
#include "store/Game/Music/Speaker.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/ScriptableObjects/Music/MusicDataScriptableObject.h"

namespace Velmora::Game::Music {

using Data::MusicData;
using Engine::AudioSource;

MusicManager* MusicManager::OfShop() {
    return VelmoraController::Instance ? VelmoraController::Instance->musicManager.Get() : nullptr;
}

void MusicManager::OnWake() {
    const auto& tracks = musicDataScriptableObject->musicList;
    if (!tracks.empty()) currentMusic = &tracks.front();
}

void MusicManager::OnFrame() {
    if (!musicPlaying || speakerAudioSources.empty() || !currentMusic || !currentMusic->musicClip) return;
    if (speakerAudioSources.front()->Time() >= currentMusic->musicClip->Length()) PlayNextMusic();
}

void MusicManager::PlayMusic(const MusicData& track) {
    // A time above 0 means that the track has begun, whether it is paused or still playing;
    // UnpauseMusic leaves running speakers alone. Without speakers this is false and the track
    // starts over.
    const bool wasPaused = !speakerAudioSources.empty() && speakerAudioSources.front()->Time() > 0;
    if (currentMusic == &track && wasPaused) UnpauseMusic();
    else Begin(track);
}

void MusicManager::Begin(const MusicData& track) {
    musicPlaying = true;
    currentMusic = &track;
    for (const auto& speaker : speakerAudioSources) {
        speaker->Stop();
        speaker->clip = track.musicClip;
        speaker->SetTime(0);
        speaker->Play();
        ShowPlaying(*speaker, true);
    }
}

void MusicManager::PlayNextMusic() {
    const auto& tracks = musicDataScriptableObject->musicList;
    if (tracks.empty()) return;
    const auto current = std::ranges::find(tracks, currentMusic, [](const auto& track) { return &track; });
    // In a list of three, index 1 leads to index 2, and index 2 back to index 0, as does a track
    // that isn't found.
    const bool isLast = current == tracks.end() || current + 1 == tracks.end();
    Begin(isLast ? tracks.front() : *(current + 1));
    OnNextMusicStarted();
}

void MusicManager::PauseMusic() {
    musicPlaying = false;
    for (const auto& speaker : speakerAudioSources) {
        speaker->Pause();
        ShowPlaying(*speaker, false);
    }
}

void MusicManager::UnpauseMusic() {
    musicPlaying = true;
    for (const auto& speaker : speakerAudioSources) {
        if (!speaker->IsPlaying()) speaker->Play();
        ShowPlaying(*speaker, true);
    }
}

void MusicManager::SetMusicVolume(float value) {
    speakerVolume = value;
    for (const auto& speaker : speakerAudioSources) speaker->volume = value;
}

void MusicManager::AddSpeaker(AudioSource& speaker) {
    if (std::ranges::find(speakerAudioSources, &speaker) == speakerAudioSources.end())
        speakerAudioSources.emplace_back(speaker);
    if (currentMusic) speaker.clip = currentMusic->musicClip;
    speaker.volume = speakerVolume;
    // A first speaker reads its own time here, as it was added above.
    speaker.SetTime(speakerAudioSources.front()->Time());
    if (!musicPlaying) return;
    speaker.Play();
    ShowPlaying(speaker, true);
}

void MusicManager::RemoveSpeaker(AudioSource& speaker) {
    std::erase(speakerAudioSources, &speaker);
    speaker.Stop();
    ShowPlaying(speaker, false);
}

void MusicManager::ShowPlaying(const AudioSource& speaker, bool playing) {
    if (auto* box = speaker.Owner().Get<Speaker>()) playing ? box->PlaySpeakerAnim() : box->StopSpeakerAnim();
}

}  // namespace Velmora::Game::Music
