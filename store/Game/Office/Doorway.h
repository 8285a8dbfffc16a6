#pragma once

#include "engine/physics/IContactListener.h"
#include "engine/scene/Component.h"

namespace Velmora::Game {

/// A trigger where people walk through a wall. Boxes lying there stop nobody: people step over them if there is no way
/// round.
class Doorway : public Engine::Component, public Engine::IContactListener {
public:
    bool isEntrance = false;  // from the street: no furniture may stand here

    void OnTriggerEnter(Engine::Collider& thing) override;
    void OnTriggerExit(Engine::Collider& thing) override;
};

}  // namespace Velmora::Game
