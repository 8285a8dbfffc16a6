#pragma once

#include <string>
#include <vector>

#include "engine/animation/Skeleton.h"

namespace Engine {

/// A movement of a skeleton, with what the game hangs on it.
class AnimationClip {
public:
    struct Track {
        int bone = 0;
        std::vector<float> times;
        std::vector<Vec3> positions;  // empty: not moved
        std::vector<Quat> rotations;  // empty: not turned
    };
    struct Event {
        float time = 0;
        std::string name;
    };

    std::string name;
    float length = 0;
    bool loop = false;
    float speed = 0;  // metres a second that the feet carry the body forward
    std::vector<Track> tracks;
    std::vector<Event> events;  // in the order of their times

    /// Writes the bones that it moves and leaves the others as they are. A loop goes on past its end; others stay.
    void Sample(float time, std::vector<BonePose>& pose) const;
};

}  // namespace Engine
