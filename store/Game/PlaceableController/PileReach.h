#pragma once

#include "engine/core/Math.h"
#include "framework/Interaction/SeenThrough.h"

namespace Velmora::Game {

class PlaceableInteractInfo;

/// For slots that stand free, one behind the other: the player aims at what lies or hangs there, and past it at the
/// next one. Where something hangs, all of an empty place is only meant by who has his hands full.
class PileReach : public Trekmont::SeenThrough {
public:
    bool IsOpen() const override;
    /// After something came or went.
    void Fit(const PlaceableInteractInfo& slot);
    void OnWake() override;

private:
    void FitPile(float height);

    Engine::Vec3 emptySize{0}, emptyCentre{0};
};

}  // namespace Velmora::Game
