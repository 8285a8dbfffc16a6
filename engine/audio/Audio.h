#pragma once

#include <memory>
#include <string>

#include "engine/core/Math.h"

namespace Engine {

class AudioClip;

/// The listener (the main camera's place), and the mixer: groups with a volume each, below "Master".
class Audio {
public:
    static constexpr const char* Groups[] = {"Master", "Effects", "Music", "Ambience", "Interface"};

    /// Opens the device; without one the game is silent and goes on. Hooks into the Loop.
    static void Start(bool silent = false);
    static void Stop();

    /// Plays a clip without an AudioSource.
    static void PlayOnceAt(std::shared_ptr<const AudioClip> clip, Vec3 position, float volume = 1, float pitch = 1,
                           const std::string& group = "Effects");

    static float Volume();
    static void SetVolume(float volume);
    /// Whether all sounds are paused, as during an advertisement: true while a silent Standstill is held.
    static bool IsPaused();
    /// Freezes the sound device while the game is in the background. Game code doesn't notice, and all sounds continue
    /// exactly where they were.
    static void Hold(bool held);

    /// Decibels; -80 is silence.
    static void SetGroupLevel(const std::string& group, float decibels);
    static float GroupLevel(const std::string& group);
    /// Fades to a named set of levels: "Default", "Muffled".
    static void TransitionTo(const std::string& snapshot, float seconds);
    /// How many voices are audible now.
    static int VoiceCount();
};

}  // namespace Engine
