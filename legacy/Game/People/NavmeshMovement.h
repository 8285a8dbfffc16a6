#pragma once

#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Engine {
class Animator;
class NavAgent;
}  // namespace Engine

namespace Hollwick {

/// Runs after its target, even if that moves, and stops beside it. People have a Walker instead, which fits their steps
/// to the speed.
class NavmeshMovement : public Engine::Component {
public:
    enum class NavmeshMoveStatus { Idle, Movement };

    Engine::Ref<const Engine::SceneObject> Target;
    float StopDistance = 0;  // metres from the target
    Engine::Event<> OnDestinationComplete;

    void MoveTarget(const Engine::SceneObject& newTarget, float stopDistance);
    NavmeshMoveStatus Status() const { return status; }

    void OnWake() override;
    void OnFrame() override;

private:
    Engine::Ref<Engine::NavAgent> navmesh;
    Engine::Ref<Engine::Animator> animator;  // may be none
    NavmeshMoveStatus status = NavmeshMoveStatus::Idle;
};

}  // namespace Hollwick
