#pragma once

#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Trekmont {

/// Tells when its object appears and disappears.
class OnEnableDisableEvent : public Engine::Component {
public:
    Engine::Event<> onEnableEvent, onDisableEvent;

    void OnEnable() override { onEnableEvent(); }
    void OnDisable() override { onDisableEvent(); }
};

}  // namespace Trekmont
