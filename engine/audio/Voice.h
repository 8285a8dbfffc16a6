#pragma once

#include <memory>

#include "engine/core/Math.h"
#include "engine/core/Ref.h"

namespace Engine {

class AudioClip;
class AudioSource;

/// A sound that is playing. It keeps time whether it is heard or not.
struct Voice {
    int id = 0;  // never 0 while it lives
    std::shared_ptr<const AudioClip> clip;
    Ref<AudioSource> source;  // provides its settings; none if it was played without a source
    bool isExtra = false;     // a one-shot over the source's own
    float volume = 1;         // a factor on the source's, if there is one
    float pitch = 1;
    bool loop = false;
    bool paused = false;
    bool begins = false;    // a single sound that starts in this frame
    bool inUnison = false;  // one sound with all others that play the same clip
    int group = 0;          // index into Audio::Groups
    Vec3 place{0};
    float spatialBlend = 0;
    float minDistance = 1;
    float maxDistance = 20;
    float position = 0;  // seconds into the clip

    // Worked out in every frame:
    float level = 0;  // the volumes of its source, its group and the whole game
    float gain = 0;   // how loud it is: its level, its clip's volume and the distance
    bool heard = false;
    float treble = 1;
    Vec3 direction = Forward;  // from the listener

    // The device's:
    unsigned channel = 0;  // none while louder voices use them all
    float fadedIn = 1;     // a share of the gain
    float filtered = 1;    // moves towards `treble`
};

}  // namespace Engine
