#pragma once

#include <memory>
#include <string>

#include "engine/scene/Component.h"

namespace Engine {

class AudioClip;

/// Plays a clip at its object's place. It keeps time even without a sound device: IsPlaying and Time are right.
class AudioSource : public Component {
public:
    std::shared_ptr<const AudioClip> clip;
    float volume = 1;
    float pitch = 1;
    bool loop = false;
    bool playOnWake = false;  // and whenever it is switched on again
    bool mute = false;
    float spatialBlend = 0;   // 0: the same everywhere, 1: from its place
    bool spatialize = false;  // what comes from behind is duller, as ears make it
    float treble = 1;         // share of the high notes that is heard; less through walls
    bool inUnison = false;    // one sound with all others that play the same clip, for loudspeakers
    float minDistance = 1;
    float maxDistance = 20;
    std::string group = "Effects";  // of the mixer

    /// Starts where Pause or SetTime left it, otherwise at the beginning. Without a clip nothing happens. While all
    /// sounds are paused, loops and music wait, and single sounds are dropped.
    void Play();
    void Pause();
    void Stop();
    bool IsPlaying() const;
    /// Seconds into the clip; its length when it has run out.
    float Time() const;
    void SetTime(float seconds);
    /// Plays another clip over the first, at a share of this source's volume.
    void PlayOneShot(std::shared_ptr<const AudioClip> extra, float volumeScale = 1);

    void OnEnable() override;
    void OnDisable() override;

private:
    friend class Mixer;
    bool CanPlay() const;
    int voice = 0;           // while it plays or is paused
    float position = 0;      // while there is no voice
    bool hasRunOut = false;  // the position is only the end of the last clip
};

}  // namespace Engine
