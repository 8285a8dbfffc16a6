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

/// Who touches whom, so that listeners hear of each beginning and each end once.
class ContactBook {
public:
    enum class Kind { Inside, Collision };
    /// In this step the two touch.
    void Note(PlacedShape& a, PlacedShape& b, Kind kind, const TouchDetails& details = {});
    /// After all notes of a step: finds what began, goes on or ended. Pairs that nobody looked at go on.
    void Settle(bool collisionsWereLookedAt);
    /// Tells everybody. Wherever listeners move things now, the next step looks at it.
    void TellAll();
    /// The collider goes: whoever touches it hears of the end now, while it can still be looked at.
    void Leave(PlacedShape& shape);

private:
    using Key = std::pair<int, int>;  // instance ids: the order of events mustn't hang on addresses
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
