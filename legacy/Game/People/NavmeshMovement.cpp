/*
 * Steers a navigation agent after a target whose position is read again in each frame of the run.
 * MoveTarget starts the run, and OnFrame ends it within StopDistance and raises
 * OnDestinationComplete.
 */
#include "legacy/Game/People/NavmeshMovement.h"

#include "engine/animation/Animator.h"
#include "engine/navigation/NavAgent.h"
#include "engine/scene/SceneObject.h"

namespace Hollwick {

void NavmeshMovement::OnWake() {
    navmesh = Owner().Get<Engine::NavAgent>();
    animator = Owner().Get<Engine::Animator>();
}

void NavmeshMovement::MoveTarget(const Engine::SceneObject& newTarget, float stopDistance) {
    Target = newTarget;
    StopDistance = stopDistance;
    status = NavmeshMoveStatus::Movement;
}

void NavmeshMovement::OnFrame() {
    if (status == NavmeshMoveStatus::Idle) return;
    const auto pace = navmesh->Velocity();
    // Divided by the scale: a figure of scale 2 moving at 4 m/s animates like one of scale 1 at 2.
    if (animator)
        animator->SetFloat("NormalizedSpeed", glm::length(Engine::Vec2(pace.x, pace.z)) / Owner().WorldScale().x);
    if (!Target) return;
    navmesh->SetDestination(Target->Position());
    if (glm::distance(Target->Position(), Owner().Position()) > StopDistance) return;
    navmesh->Stop();
    if (animator) animator->SetFloat("NormalizedSpeed", 0);
    // Idle before the event, so that a listener which calls MoveTarget keeps its new status.
    status = NavmeshMoveStatus::Idle;
    OnDestinationComplete();
}

}  // namespace Hollwick
