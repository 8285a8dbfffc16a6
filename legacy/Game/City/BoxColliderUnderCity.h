#pragma once

#include "engine/physics/IContactListener.h"
#include "engine/scene/Component.h"

namespace Hollwick {

/// Below the town: what falls so deep is gone. Belongs on a trigger.
class BoxColliderUnderCity : public Engine::Component, public Engine::IContactListener {
public:
    /// All but the player, who is brought back.
    void OnTriggerEnter(Engine::Collider& other) override;
};

}  // namespace Hollwick
