#pragma once

#include <vector>

#include "engine/core/Math.h"
#include "engine/physics/Layers.h"

namespace Engine {
class BoxCollider;
class Collider;
class SceneObject;
}  // namespace Engine

namespace Velmora::Game {

class BuildableGround;
class Placeable;

/// Tells why a piece of furniture can't stay where it is meant to go.
class PlaceJudge {
public:
    static constexpr const char* NotHere = "CannotStandHere";
    static constexpr float AboveGround = 0.1f;  // and rugs

    const Placeable& piece;
    const Engine::SceneObject* below;  // what it was aimed at
    const BuildableGround* ground;     // which that is; none for other things
    Engine::LayerMask obstacles;
    bool isHidden = false;  // by something that one can use
    bool stoodHere = false;
    bool stoodSo = false;  // turned as it is now, too

    /// An entry of the refusals; none if it can.
    const char* ReasonAgainst() const;

private:
    bool CheckHitObstacles() const;
    bool HasRoomBehind() const;
    /// Places, triggers too, that are kept free of furniture.
    bool ReachesInto(bool (*isSuch)(const Engine::Collider*)) const;
    /// What is in a box of the piece and doesn't belong to it, triggers too.
    std::vector<Engine::Collider*> ThingsIn(const Engine::BoxCollider& box, Engine::LayerMask layers) const;
    bool IsTaken(const Engine::BoxCollider& box, Engine::LayerMask by) const;
};

}  // namespace Velmora::Game
