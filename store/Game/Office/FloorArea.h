#pragma once

#include "engine/core/Math.h"

namespace Velmora::Game {

/// A rectangle seen from above (x and z). Its far edges are exclusive.
struct FloorArea {
    Engine::Vec2 from{0}, to{0};

    bool Contains(Engine::Vec3 place) const {
        return place.x >= from.x && place.x < to.x && place.z >= from.y && place.z < to.y;
    }
};

}  // namespace Velmora::Game
