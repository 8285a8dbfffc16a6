/*
 * Makes a source play one sound: stops it, overwrites its settings with the event's own, scales
 * the volume by the share, and starts it.
 */
#include "casino-kits/roulette/AudioEvent.h"

#include "engine/audio/AudioSource.h"

namespace Casino {

void AudioEvent::PlayIn(Engine::AudioSource& source, float share) const {
    if (!clip) return;
    source.Stop();
    source.clip = clip;
    source.volume = volume * share;
    source.pitch = pitch;
    source.loop = loop;
    source.group = mixerGroup;
    source.Play();
}

}  // namespace Casino
