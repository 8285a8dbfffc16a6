#pragma once

#include <optional>

#include "engine/core/Math.h"
#include "engine/physics/Physics.h"

namespace Velmora::Game {

class Placeable;

/// Finds the place that is meant for a piece of furniture where the player looks. What is aimed at a wall, but belongs
/// on the floor, goes to the wall's foot.
class PlaceFinder {
public:
    struct Place {
        Engine::RayHit hit;
        bool isHidden = false;  // by something that one can use, so that nobody would find the piece again
    };

    const Placeable& piece;
    Engine::Quat aim;  // as it will stand there
    Engine::Vec3 eye;
    float reach;
    Engine::LayerMask grounds;

    /// None where nothing is in reach.
    std::optional<Place> Find(Engine::Vec3 way) const;
    /// As a wall is.
    static bool IsUpright(const Engine::RayHit& hit);

private:
    bool IsHidden(const Engine::RayHit& hit) const;
    bool StandsBelow(const Engine::RayHit& hit) const;
    std::optional<Engine::RayHit> FootOf(const Engine::RayHit& wall) const;
    /// How far the piece reaches to that side of its middle.
    float DepthTowards(Engine::Vec3 side) const;
};

}  // namespace Velmora::Game
