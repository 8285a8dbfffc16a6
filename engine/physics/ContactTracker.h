#pragma once

#include <map>
#include <utility>

#include "engine/core/Math.h"

namespace Engine {

class PlacedShape;

struct TouchDetails {
    Vec3 point{0};
    Vec3 normal{0};            // from b to a
    Vec3 relativeVelocity{0};  // of a, seen from b
};

/// Keeps track of what touches what, so that listeners are told of each beginning and each end once.
class ContactTracker {
public:
    enum class Kind { Inside, Collision };
    /// Records that the two touch in this step.
    void Note(PlacedShape& a, PlacedShape& b, Kind kind, const TouchDetails& details = {});
    /// After all notes of a step: finds which contacts began, continue or ended. Pairs that weren't checked continue.
    void Settle(bool collisionsWereLookedAt);
    /// Calls all listeners. What they move now is checked in the next step.
    void TellAll();
    /// The collider is about to go: what touches it hears of the end now, while the collider still exists.
    void Leave(PlacedShape& shape);

private:
    using Key = std::pair<int, int>;  // instance ids: the order of events mustn't depend on addresses
    enum class Phase { None, Enter, Stay, Exit };
    struct Touch {
        PlacedShape* a;
        PlacedShape* b;
        Kind kind;
        TouchDetails details;
        bool noted = true;
        bool told = false;         // that it began
        Phase news = Phase::None;  // of this step
    };
    void End(std::map<Key, Touch>::iterator touch);
    static void Tell(Touch touch, Phase phase);

    std::map<Key, Touch> touches;
};

}  // namespace Engine
