#pragma once

#include "engine/core/Math.h"

namespace Hollwick {

/// The ground that a picture from above shows: the world's x and z at two of its corners.
struct MapArea {
    Engine::Vec2 bottomLeft{0}, upperRight{0};

    Engine::Vec2 Size() const { return upperRight - bottomLeft; }
    /// 0,0 is the picture's bottom left, 1,1 its top right.
    Engine::Vec2 ShareOf(Engine::Vec3 world) const { return (Engine::Vec2(world.x, world.z) - bottomLeft) / Size(); }
    Engine::Vec3 WorldAt(Engine::Vec2 share) const {
        const auto place = bottomLeft + share * Size();
        return {place.x, 0, place.y};
    }
};

}  // namespace Hollwick
