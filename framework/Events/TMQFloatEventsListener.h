#pragma once

#include <string>
#include <vector>

#include "engine/core/Event.h"
#include "framework/Events/NamedEvents.h"

namespace Trekmont {

/// Answers named events for components that know nothing of names.
class TMQFloatEventsListener : public Engine::Component {
public:
    struct TMQFloatEventListener {
        std::vector<std::string> m_EventNames;
        Engine::Event<float> m_Event;
    };
    std::vector<TMQFloatEventListener> m_Events;  // complete before it wakes

    void OnWake() override {
        for (auto& listener : m_Events) {
            for (const auto& name : listener.m_EventNames) {
                NamedEvents::Hear(*this, name, [&listener](float value) { listener.m_Event(value); });
            }
        }
    }
};

}  // namespace Trekmont
