#pragma once

#include <memory>
#include <string>

#include "engine/scene/Component.h"

namespace Engine {

class AudioClip;

/// A voice at its object's place. Without a sound device it keeps time all the same: IsPlaying and Time are right.
class AudioSource : public Component {
public:
    std::shared_ptr<const AudioClip> clip;
    float volume = 1;
    float pitch = 1;
    bool loop = false;
    bool playOnWake = false;
    bool mute = false;
    float spatialBlend = 0;  // 0: the same everywhere, 1: from its place
    float minDistance = 1;
    float maxDistance = 20;
    std::string group = "Effects";  // of the mixer

    void Play();
    void Pause();
    void Unpause();
    void Stop();
    bool IsPlaying() const;
    /// Seconds into the clip; its length when it has run out.
    float Time() const;
    void SetTime(float seconds);
    /// Another voice over the first, at a share of this source's volume.
    void PlayOneShot(std::shared_ptr<const AudioClip> extra, float volumeScale = 1);

    void OnWake() override;
    void OnDisable() override;
    void OnDestroy() override;

private:
    friend class Audio;
    int voice = 0;
    float position = 0;
    bool playing = false;
    bool paused = false;
};

}  // namespace Engine
