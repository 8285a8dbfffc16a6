#pragma once

#include "engine/core/Event.h"
#include "engine/physics/IContactListener.h"
#include "engine/scene/Component.h"

namespace Hollwick {

/// A banknote that turns in the air until somebody walks into it. Belongs on a trigger, with its model below.
class Dollar : public Engine::Component, public Engine::IContactListener {
public:
    float dolarValue = 20;
    Engine::Event<> onCompletedCollect;  // just before it disappears

    bool IsCollected() const { return collected; }

    void OnStart() override;
    void OnTriggerEnter(Engine::Collider& other) override;

private:
    void Collect();
    Engine::Sequence DestroyAndPlayEventTime();

    bool collected = false;
};

}  // namespace Hollwick
