/*
 * Walks an object by its animation's root motion while a navigation agent steers it.
 */
#include "framework/SceneHelpers/NavmeshMoveTest.h"

#include "engine/animation/Animator.h"
#include "engine/navigation/NavAgent.h"
#include "engine/scene/SceneObject.h"

namespace Trekmont {

void NavmeshMoveTest::OnStart() {
    animator = Owner().Get<Engine::Animator>();
    animator->OnMoved.Add(this, &NavmeshMoveTest::FollowLegs);
    agent->updateRotation = true;
    // The agent only turns the object; FollowLegs moves it.
    agent->updatePosition = false;
}

void NavmeshMoveTest::OnFrame() {
    if (target) agent->SetDestination(target->Position());
}

void NavmeshMoveTest::FollowLegs() {
    auto place = Owner().Position() + animator->RootStep();
    place.y = agent->NextPosition().y;
    Owner().SetPosition(place);
    // Handing the place back keeps the agent from running ahead of the body.
    agent->SetNextPosition(place);
}

}  // namespace Trekmont
