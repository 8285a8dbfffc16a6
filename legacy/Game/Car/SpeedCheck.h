#pragma once

#include "engine/physics/IContactListener.h"
#include "engine/scene/Component.h"

namespace Hollwick {

class PoliceCar;

/// A speed trap. Belongs on a trigger across the road.
class SpeedCheck : public Engine::Component, public Engine::IContactListener {
public:
    Engine::Ref<PoliceCar> Police;  // switched off until somebody is too fast
    float SpeedLimit = 50;          // km/h

    void OnTriggerEnter(Engine::Collider& other) override;
};

}  // namespace Hollwick
