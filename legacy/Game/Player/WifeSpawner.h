#pragma once

#include "engine/scene/Component.h"

namespace Hollwick {

/// Where somebody who lives with the player waits for him at home.
class WifeSpawner : public Engine::Component {
public:
    void OnEnable() override { Spawn(); }

private:
    void Spawn();

    Engine::Ref<Engine::SceneObject> spawned;
};

}  // namespace Hollwick
