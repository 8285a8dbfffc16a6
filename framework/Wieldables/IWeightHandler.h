#pragma once

#include "engine/core/Event.h"

namespace Trekmont::WieldableSystem {

/// A held item as the legs know it.
class IWeightHandler {
public:
    virtual ~IWeightHandler() = default;

    Engine::Event<> onWeightChanged;
    /// What it is with all that was added to it.
    virtual float TotalWeight() const = 0;
    virtual void AddWeight(float weight) = 0;
    virtual void RemoveWeight(float weight) = 0;
};

}  // namespace Trekmont::WieldableSystem
