#pragma once

#include <memory>
#include <string>

namespace Engine {
class AudioClip;
class AudioSource;
}  // namespace Engine

namespace Casino {

/// A sound, and how it is played.
struct AudioEvent {
    std::shared_ptr<const Engine::AudioClip> clip;
    float volume = 1;
    float pitch = 1;
    bool loop = false;
    std::string mixerGroup = "Effects";

    /// Plays it at a share of its volume. Without a clip the source goes on with its current sound.
    void PlayIn(Engine::AudioSource& source, float share = 1) const;
};

}  // namespace Casino
