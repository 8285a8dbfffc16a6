#pragma once

#include <string>
#include <vector>

#include "engine/core/Event.h"

namespace Trekmont {

/// Answers named events, whichever of its names is raised.
class TMQEventListenerBehaviour {
public:
    std::vector<std::string> m_EventNames;

    virtual ~TMQEventListenerBehaviour() = default;
    virtual void OnActionTriggered(float value) = 0;
};

/// For listeners that don't need the number.
class TMQActionEventsListener : public TMQEventListenerBehaviour {
public:
    Engine::Event<> onActionTriggered;

    void OnActionTriggered(float) override { onActionTriggered(); }
};

}  // namespace Trekmont
