#pragma once

#include "engine/scene/Component.h"

namespace Velmora::Game {

class PlaceableInteractInfo;

/// For slots that stand free, one behind the other: the player aims at what lies there, and past it at the next pile.
class PileReach : public Engine::Component {
public:
    /// After the pile grew or shrank.
    void Fit(const PlaceableInteractInfo& slot);
};

}  // namespace Velmora::Game
