#pragma once

#include "framework/Events/TMQEventsListenerBehaviour.h"

namespace Trekmont {

/// Answers named events for components that know nothing of names.
class TMQFloatEventsListener : public TMQEventsListenerBehaviour {
public:
    struct TMQFloatEventListener : TMQEventListenerBehaviour {
        FloatEvent m_Event;
        void OnActionTriggered(float value) override { m_Event(value); }
    };
    std::vector<TMQFloatEventListener> m_Events;  // complete before it wakes

protected:
    std::vector<TMQEventListenerBehaviour*> GetEvents() override {
        std::vector<TMQEventListenerBehaviour*> all;
        for (auto& listener : m_Events) all.push_back(&listener);
        return all;
    }
};

}  // namespace Trekmont
