#pragma once

#include "engine/scene/Component.h"

namespace Velmora::Game {

/// The products on a display on the first morning. A saved game replaces them.
class StartingGoods : public Engine::Component {
public:
    int seed = 1;  // the same seed gives the same goods

    void OnStart() override;
};

}  // namespace Velmora::Game
