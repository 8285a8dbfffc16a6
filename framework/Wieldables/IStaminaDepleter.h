#pragma once

#include "engine/core/Event.h"

namespace Trekmont::WieldableSystem {

/// A held item that tires its user.
class IStaminaDepleter {
public:
    virtual ~IStaminaDepleter() = default;
    /// Raised with the share of the stamina that it costs.
    Engine::Event<float> onDepleteStamina;
};

}  // namespace Trekmont::WieldableSystem
