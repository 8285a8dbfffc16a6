/*
 * Gives game code static calls to the shared Mixer and keeps no state of its own. Group names are
 * turned into indexes by MixLevels, which answers -1 for an unknown one.
 */
#include "engine/audio/Audio.h"

#include <algorithm>
#include <utility>

#include "engine/audio/Mixer.h"
#include "engine/scene/Standstill.h"

namespace Engine {

void Audio::Start(bool silent) { Mixer::Get().Open(silent); }
void Audio::Stop() { Mixer::Get().Close(); }

void Audio::PlayOnceAt(std::shared_ptr<const AudioClip> clip, Vec3 position, float volume, float pitch,
                       const std::string& group) {
    if (!clip) return;
    Voice voice;
    voice.clip = std::move(clip);
    voice.volume = volume;
    voice.pitch = pitch;
    voice.group = MixLevels::IndexOf(group);
    // The place is copied once, so the sound stays there even if whatever made it moves on.
    voice.place = position;
    voice.spatialBlend = 1;
    Mixer::Get().Start(std::move(voice));
}

float Audio::Volume() { return Mixer::Get().volume; }
void Audio::SetVolume(float volume) { Mixer::Get().volume = Clamp01(volume); }
bool Audio::IsPaused() { return Standstill::IsSilent(); }
void Audio::Hold(bool held) { Mixer::Get().Hold(held); }

void Audio::SetGroupLevel(const std::string& group, float decibels) {
    const int index = MixLevels::IndexOf(group);
    // 20 dB is ten times the amplitude. At the lower end MixLevels::Gain returns exactly 0.
    if (index >= 0) Mixer::Get().levels.Level(index) = std::clamp(decibels, MixLevels::Silence, 20.0f);
}
float Audio::GroupLevel(const std::string& group) {
    const int index = MixLevels::IndexOf(group);
    // 0 dB is also the level of a group that was never changed.
    return index >= 0 ? Mixer::Get().levels.Level(index) : 0;
}
void Audio::TransitionTo(const std::string& snapshot, float seconds) {
    Mixer::Get().levels.TransitionTo(snapshot, seconds);
}
int Audio::VoiceCount() { return Mixer::Get().HeardCount(); }

}  // namespace Engine
