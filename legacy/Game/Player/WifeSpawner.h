#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Hollwick {

/// Places the player's partner at home, somewhere else each time the player comes home or wakes up.
class WifeSpawner : public Engine::Component {
public:
    std::vector<Engine::Ref<const Engine::SceneObject>> places;

    void OnEnable() override;
    void OnFrame() override;

private:
    /// Stays if the player's furniture blocks all other places.
    void ChangePlace();
    /// The player has a partner who is neither here nor on a walk with him.
    bool IsMissing() const;
    void Spawn();

    Engine::Ref<Engine::SceneObject> spawned;
};

}  // namespace Hollwick
