#pragma once

#include <string>

#include "framework/Events/TMQEvent.h"

namespace Trekmont {

/// Has events that are known by name.
class ITMQEventHandler {
public:
    virtual ~ITMQEventHandler() = default;

    /// Nothing happens when nobody declared it, or nobody listens.
    void TriggerAction(const TMQEventReference& eventReference, float value = 1) {
        if (const auto* event = TryGetEventWithName(eventReference.Name())) event->TriggerAction(value);
    }
    /// None for a name that isn't declared.
    virtual TMQEvent* TryGetEventWithName(const std::string& name) = 0;
};

}  // namespace Trekmont
