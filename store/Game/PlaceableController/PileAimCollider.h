#pragma once

#include "engine/core/Math.h"
#include "framework/Interaction/AimPassThrough.h"

namespace Velmora::Game {

class PlaceableInteractInfo;

/// For free-standing slots, one behind the other: the player aims at the products there, and past them at the next
/// slot. An empty place for hanging clothes can only be aimed at as a whole with full hands.
class PileAimCollider : public Trekmont::AimPassThrough {
public:
    bool IsOpen() const override;
    /// Call it when products are added or removed.
    void Fit(const PlaceableInteractInfo& slot);
    void OnWake() override;

private:
    void FitPile(float height);

    Engine::Vec3 emptySize{0}, emptyCentre{0};
};

}  // namespace Velmora::Game
