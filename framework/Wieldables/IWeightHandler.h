#pragma once

#include "engine/core/Event.h"

namespace Trekmont::WieldableSystem {

/// A held item as something to carry.
class IWeightHandler {
public:
    virtual ~IWeightHandler() = default;

    Engine::Event<> onWeightChanged;
    /// With all that was added to it.
    virtual float TotalWeight() const = 0;
    virtual void AddWeight(float weight) = 0;
    virtual void RemoveWeight(float weight) = 0;
};

}  // namespace Trekmont::WieldableSystem
