/*
 * Passes trigger callbacks on to events together with the other collider, so listeners can tell
 * who came, stays or left. It keeps no list of those inside.
 */
#pragma once

#include "engine/core/Event.h"
#include "engine/physics/IContactListener.h"
#include "engine/scene/Component.h"

namespace Trekmont {

/// Tells others who is inside its trigger.
class TriggerEventHandler : public Engine::Component, public Engine::IContactListener {
public:
    using ColliderEvent = Engine::Event<Engine::Collider&>;
    ColliderEvent onTriggerEnter, onTriggerStay, onTriggerExit;

    void OnTriggerEnter(Engine::Collider& other) override { onTriggerEnter(other); }
    void OnTriggerStay(Engine::Collider& other) override { onTriggerStay(other); }
    void OnTriggerExit(Engine::Collider& other) override { onTriggerExit(other); }
};

}  // namespace Trekmont
