/*
 * Gives its object a navigation agent that doesn't steer it, and reports the object's position to
 * that agent each frame.
 */
#include "framework/Movement/PlaceAmongPeople.h"

#include "engine/navigation/NavAgent.h"
#include "engine/scene/SceneObject.h"

namespace Trekmont {

void PlaceAmongPeople::OnWake() {
    agent = Owner().Add<Engine::NavAgent>();
    agent->updatePosition = agent->updateRotation = false;
}

void PlaceAmongPeople::OnFrame() { agent->SetNextPosition(Owner().Position()); }

}  // namespace Trekmont
