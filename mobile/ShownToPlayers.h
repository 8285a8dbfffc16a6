#pragma once

#include "engine/scene/Component.h"

namespace Velmora {

/// Hides its buttons where there is no profile: in the menu nobody has gems to exchange.
class ShownToPlayers : public Engine::Component {
public:
    void OnWake() override { OnFrame(); }
    void OnFrame() override;
};

}  // namespace Velmora
