#pragma once

#include <string>

#include "engine/core/Event.h"

namespace Trekmont {

using FloatEvent = Engine::Event<float>;

/// An event that is known by its name. The number says how strongly, or how fast.
class TMQEvent {
public:
    explicit TMQEvent(std::string name) : m_EventName(std::move(name)) {}

    const std::string& EventName() const { return m_EventName; }
    FloatEvent onActionTriggered;
    void TriggerAction(float value = 1) const { onActionTriggered(value); }

private:
    std::string m_EventName;
};

/// Names an event in authored data.
struct TMQEventReference {
    TMQEventReference(const char* name = "") : m_EventName(name) {}

    std::string m_EventName;
    const std::string& Name() const { return m_EventName; }
};

}  // namespace Trekmont
