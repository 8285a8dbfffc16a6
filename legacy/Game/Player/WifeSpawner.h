#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Hollwick {

/// Where somebody who lives with the player waits for him at home: somewhere else whenever he comes or wakes up.
class WifeSpawner : public Engine::Component {
public:
    std::vector<Engine::Ref<const Engine::SceneObject>> places;

    void OnEnable() override;
    void OnFrame() override;

private:
    /// Unless the player has put furniture everywhere else.
    void ChangePlace();
    /// Somebody lives with the player, and isn't on a walk with him.
    bool IsMissing() const;
    void Spawn();

    Engine::Ref<Engine::SceneObject> spawned;
};

}  // namespace Hollwick
