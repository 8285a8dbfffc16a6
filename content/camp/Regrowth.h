#pragma once

#include "engine/scene/Component.h"

namespace Velmora {

/// Every dawn one felled tree has grown again: the one farthest from the player, so that he doesn't see it.
class Regrowth : public Engine::Component {
public:
    void OnEnable() override;

private:
    void GrowOne();
};

}  // namespace Velmora
