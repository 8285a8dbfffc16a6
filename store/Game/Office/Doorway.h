#pragma once

#include "engine/physics/IContactListener.h"
#include "engine/scene/Component.h"

namespace Velmora::Game {

/// Where people come through a wall, as a trigger. Boxes that lie there stop nobody: who finds no way round them steps
/// over.
class Doorway : public Engine::Component, public Engine::IContactListener {
public:
    bool isEntrance = false;  // from the street: no furniture is put there

    void OnTriggerEnter(Engine::Collider& thing) override;
    void OnTriggerExit(Engine::Collider& thing) override;
};

}  // namespace Velmora::Game
