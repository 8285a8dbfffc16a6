#pragma once

#include "engine/physics/IContactListener.h"
#include "engine/scene/Component.h"

namespace Hollwick {

/// Removes whatever falls below the town. Belongs on a trigger.
class BoxColliderUnderCity : public Engine::Component, public Engine::IContactListener {
public:
    /// Removes all but the player, who is brought back.
    void OnTriggerEnter(Engine::Collider& other) override;
};

}  // namespace Hollwick
