#pragma once

#include "engine/scene/Component.h"
#include "framework/Events/TMQEventHandler.h"
#include "framework/Events/TMQEventListenerBehaviour.h"

namespace Trekmont {

/// Connects its listeners to the events of its object, or of the nearest one above that has any.
class TMQEventsListenerBehaviour : public Engine::Component {
public:
    void OnWake() override {
        for (auto* listener : GetEvents()) {
            for (const auto& name : listener->m_EventNames) {
                TMQEventHandler::Listen(*this, name, [listener](float value) { listener->OnActionTriggered(value); });
            }
        }
    }

protected:
    /// They must stay at their addresses for as long as this component lives.
    virtual std::vector<TMQEventListenerBehaviour*> GetEvents() = 0;
};

}  // namespace Trekmont
