#pragma once

#include "engine/scene/Component.h"

namespace Velmora::Game {

class PlaceableInteractInfo;

/// For slots that stand free, one behind the other: the player aims at what lies or hangs there, and past it at the
/// next one.
class PileReach : public Engine::Component {
public:
    /// After something came or went.
    void Fit(const PlaceableInteractInfo& slot);
    void OnWake() override;

private:
    void FitPile(float height);

    Engine::Vec3 emptySize{0}, emptyCentre{0};
};

}  // namespace Velmora::Game
