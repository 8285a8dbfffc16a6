#pragma once

#include "engine/scene/Component.h"

namespace Trekmont {

/// Gives its scene a saved game of its own, beside the shop's. Who starts the program there goes on where he left it.
class SeparateGame : public Engine::Component {
public:
    int slot = 1;

    void OnWake() override;
    void OnStart() override;
    void OnDestroy() override;
};

}  // namespace Trekmont
