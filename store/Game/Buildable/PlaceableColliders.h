#pragma once

#include "engine/physics/IContactListener.h"
#include "engine/scene/Component.h"

namespace Velmora::Game {

/// A trigger below a placeable that must touch something, such as the wall behind a mirror.
class PlaceableColliders : public Engine::Component, public Engine::IContactListener {
public:
    bool HasTrigger() const { return triggerCount > 0; }
    void ResetCollider() { triggerCount = 0; }

    void OnTriggerEnter(Engine::Collider& other) override;
    void OnTriggerExit(Engine::Collider& other) override;

private:
    bool IsForeign(const Engine::Collider& other) const;

    int triggerCount = 0;
};

}  // namespace Velmora::Game
