#pragma once

#include "engine/core/Event.h"

namespace Trekmont::WieldableSystem {

/// A held item that tires who uses it.
class IStaminaDepleter {
public:
    virtual ~IStaminaDepleter() = default;
    /// With how much of the stamina that costs.
    Engine::Event<float> onDepleteStamina;
};

}  // namespace Trekmont::WieldableSystem
