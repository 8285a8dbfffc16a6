#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class NavAgent;
}
namespace Trekmont {
class Walker;
}

namespace Hollwick {

/// Keeps somebody beside his target, while there is one.
class WifeNavmesh : public Engine::Component {
public:
    Engine::Ref<const Engine::SceneObject> movePositionTransform;

    void OnWake() override;
    void OnFrame() override;

private:
    /// Puts him behind the player, out of view, as soon as there is ground.
    void CatchUp();

    Engine::Ref<Engine::NavAgent> navMeshAgent;
    Engine::Ref<Trekmont::Walker> walker;
};

}  // namespace Hollwick
