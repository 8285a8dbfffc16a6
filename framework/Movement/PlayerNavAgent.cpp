/*
 * Gives the player a navigation agent that doesn't move him but is told each frame where he
 * stands.
 */
#include "framework/Movement/PlayerNavAgent.h"

#include "engine/navigation/NavAgent.h"
#include "engine/scene/SceneObject.h"

namespace Trekmont {

void PlayerNavAgent::OnWake() {
    agent = Owner().Add<Engine::NavAgent>();
    agent->updatePosition = agent->updateRotation = false;
}

void PlayerNavAgent::OnFrame() { agent->SetNextPosition(Owner().Position()); }

}  // namespace Trekmont
