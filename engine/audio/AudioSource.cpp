/*
 * Turns the component's settings into voices of the Mixer. While the Mixer finds the main voice by
 * its number, that voice knows the time; otherwise position and hasRunOut do. One-shots are
 * separate voices whose numbers aren't kept, so Pause, Stop and Time concern the main sound alone.
 */
#include "engine/audio/AudioSource.h"

#include <algorithm>

#include "engine/audio/AudioClip.h"
#include "engine/audio/Mixer.h"
#include "engine/scene/SceneObject.h"

namespace Engine {

/// Other components may play a sound while they wake, before this one is enabled.
bool AudioSource::CanPlay() const { return Enabled() && Owner().IsActive(); }

void AudioSource::OnEnable() {
    if (playOnWake && !IsPlaying()) Play();
}

void AudioSource::OnDisable() {
    Stop();
    // Stop has ended only the main voice. One-shots hold a pointer to this component too.
    Mixer::Get().StopAllOf(*this);
}

void AudioSource::Play() {
    auto& mixer = Mixer::Get();
    const auto* old = mixer.Find(voice);
    // A voice that is still playing starts over, and a paused one goes on unless the clip was
    // exchanged. Without a voice, SetTime(3) on a clip of 5 seconds makes it start at 3.
    const bool goesOn = old ? old->paused && old->clip == clip : clip && !hasRunOut && position < clip->Length();
    const float start = goesOn ? Time() : 0;
    // Only after the start was read, because this sets position back to 0.
    Stop();
    if (!clip || !CanPlay()) return;
    Voice started;
    started.clip = clip;
    started.source = this;
    started.position = start;
    started.loop = loop;
    voice = mixer.Start(std::move(started));
}

void AudioSource::Pause() {
    if (auto* playing = Mixer::Get().Find(voice)) playing->paused = true;
}

void AudioSource::Stop() {
    Mixer::Get().Stop(voice);
    voice = 0;
    position = 0;
    hasRunOut = false;
}

bool AudioSource::IsPlaying() const {
    const auto* playing = Mixer::Get().Find(voice);
    return playing && !playing->paused;
}

float AudioSource::Time() const {
    const auto* playing = Mixer::Get().Find(voice);
    return playing ? playing->position : position;
}

void AudioSource::SetTime(float seconds) {
    auto& mixer = Mixer::Get();
    auto* playing = mixer.Find(voice);
    // The clip field may have changed since the voice started, so the voice's own clip sets the
    // limit.
    const auto& of = playing ? playing->clip : clip;
    const float place = std::clamp(seconds, 0.0f, of ? of->Length() : 0.0f);
    if (playing) {
        mixer.MoveTo(*playing, place);
    } else {
        position = place;
        hasRunOut = false;
    }
}

void AudioSource::PlayOneShot(std::shared_ptr<const AudioClip> extra, float volumeScale) {
    if (!extra || !CanPlay()) return;
    Voice started;
    started.clip = std::move(extra);
    started.source = this;
    started.isExtra = true;
    started.volume = volumeScale;
    Mixer::Get().Start(std::move(started));
}

}  // namespace Engine
