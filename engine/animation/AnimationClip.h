#pragma once

#include <string>
#include <vector>

#include "engine/animation/Skeleton.h"

namespace Engine {

/// An animation of a skeleton, with the events that the game reacts to.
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
    float speed = 0;  // how fast the feet carry the body forward, in metres a second
    std::vector<Track> tracks;
    std::vector<Event> events;  // sorted by time

    /// Writes the bones that the clip moves and leaves the others as they are. Past its end a loop starts over; any
    /// other clip holds its last pose.
    void Sample(float time, std::vector<BonePose>& pose) const;
};

}  // namespace Engine
