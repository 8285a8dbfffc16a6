#pragma once

#include "engine/scene/Component.h"

namespace Velmora {

/// Hides its buttons away from the shop's goods: in the menu and in the wood nobody has gems to exchange.
class ShownToPlayers : public Engine::Component {
public:
    void OnWake() override { OnFrame(); }
    void OnFrame() override;
};

}  // namespace Velmora
