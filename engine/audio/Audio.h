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

    /// A voice of its own.
    static void PlayOnceAt(std::shared_ptr<const AudioClip> clip, Vec3 position, float volume = 1, float pitch = 1,
                           const std::string& group = "Effects");

    static float Volume();
    static void SetVolume(float volume);
    /// Everything holds its breath, as during an advertisement: somebody holds a Standstill that is silent.
    static bool IsPaused();
    /// For a game that isn't running: nobody in it notices. All sounds go on exactly where they were.
    static void Hold(bool held);

    /// Decibels; -80 is silence.
    static void SetGroupLevel(const std::string& group, float decibels);
    static float GroupLevel(const std::string& group);
    /// A named set of levels, moved to over some seconds: "Default", "Muffled".
    static void TransitionTo(const std::string& snapshot, float seconds);
    /// How many voices sound now.
    static int VoiceCount();
};

}  // namespace Engine
