#pragma once

#include "engine/scene/Component.h"

namespace Velmora {

/// Stands beside the hour in the shop's top bar, which is as wide as the language writes it.
class BesideClock : public Engine::Component {
public:
    void OnLateFrame() override;
};

}  // namespace Velmora
