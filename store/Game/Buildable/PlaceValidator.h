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

/// Tells why a piece of furniture can't stay at the place aimed at.
class PlaceValidator {
public:
    static constexpr const char* NotHere = "CannotStandHere";
    static constexpr float AboveGround = 0.1f;  // ignores rugs
    static constexpr float GivesWay = 1;        // kilograms: lighter things are pushed aside

    const Placeable& piece;
    const Engine::SceneObject* below;  // what the player aimed at
    const BuildableGround* ground;     // that object's; none if it isn't a ground
    Engine::LayerMask obstacles;
    bool isHidden = false;  // behind a usable object
    bool stoodHere = false;
    bool stoodSo = false;  // with the same rotation, too

    /// An entry of the refusals' texts; none if it can stay.
    const char* ReasonAgainst() const;

private:
    bool CheckHitObstacles() const;
    /// Whether it would stand in products on the table below, in hanging clothes, or in a pile that the player has set
    /// down.
    bool StandsInProducts(const Engine::BoxCollider& box) const;
    bool HasSpaceBehind() const;
    /// Whether it overlaps a place, such as a trigger, that has to stay free.
    bool ReachesInto(bool (*isSuch)(const Engine::Collider*)) const;
    /// What overlaps a box of the piece and doesn't belong to it, including triggers.
    std::vector<Engine::Collider*> ThingsIn(const Engine::BoxCollider& box, Engine::LayerMask layers,
                                            float from = AboveGround) const;
    bool IsTaken(const Engine::BoxCollider& box, Engine::LayerMask by) const;
};

}  // namespace Velmora::Game
