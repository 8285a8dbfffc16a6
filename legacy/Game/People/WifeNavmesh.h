#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class NavAgent;
}
namespace Trekmont {
class Walker;
}

namespace Hollwick {

/// Keeps somebody beside whatever he is to follow, for as long as there is something.
class WifeNavmesh : public Engine::Component {
public:
    Engine::Ref<const Engine::SceneObject> movePositionTransform;

    void OnWake() override;
    void OnFrame() override;

private:
    /// Behind him, where he doesn't see it, and as soon as there is ground.
    void CatchUp();

    Engine::Ref<Engine::NavAgent> navMeshAgent;
    Engine::Ref<Trekmont::Walker> walker;
};

}  // namespace Hollwick
