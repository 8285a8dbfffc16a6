#pragma once

#include <optional>

#include "engine/core/Math.h"
#include "engine/physics/Physics.h"

namespace Velmora::Game {

class Placeable;

/// Finds the right place for a piece of furniture where the player looks. If he aims at a wall, and the piece belongs
/// on the floor, it goes to the foot of the wall.
class PlaceFinder {
public:
    struct Place {
        Engine::RayHit hit;
        bool isHidden = false;  // behind a usable object, where nobody would find the piece again
    };

    const Placeable& piece;
    Engine::Quat aim;  // its final rotation there
    Engine::Vec3 eye;
    float reach;
    Engine::LayerMask grounds;

    /// None if nothing is in reach.
    std::optional<Place> Find(Engine::Vec3 way) const;
    /// Whether the surface is upright like a wall.
    static bool IsUpright(const Engine::RayHit& hit);

private:
    bool IsHidden(const Engine::RayHit& hit) const;
    bool StandsBelow(const Engine::RayHit& hit) const;
    std::optional<Engine::RayHit> FootOf(const Engine::RayHit& wall) const;
    /// How far the piece extends from its middle to that side.
    float DepthTowards(Engine::Vec3 side) const;
};

}  // namespace Velmora::Game
