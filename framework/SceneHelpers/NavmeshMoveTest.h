#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Animator;
class NavAgent;
}  // namespace Engine

namespace Trekmont {

/// Tries out a walk: the legs decide how fast it goes, the agent where to.
class NavmeshMoveTest : public Engine::Component {
public:
    Engine::Ref<Engine::NavAgent> agent;
    Engine::Ref<Engine::SceneObject> target;
    Engine::Ref<Engine::Animator> animator;  // the one on its object

    void OnStart() override;
    void OnFrame() override;

private:
    void FollowLegs();
};

}  // namespace Trekmont
