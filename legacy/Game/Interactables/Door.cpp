#include "legacy/Game/Interactables/Door.h"

#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"

namespace Quorvex::Game::Interactables {

Door::Door() { m_InteractionThreshold = 0.3f; }

void Door::OnWake() {
    m_AnimationSpeed = smooth;
    m_Leaves = {{Owner(), Owner().Get<Engine::Collider>(), {0, DoorOpenAngle, 0}}};
    Trekmont::Door::OnWake();
}

void Door::OpenDoor() {
    if (!IsLocked() && !IsOpen()) Begin(C_DoAnimation(Owner().Forward()));
}

}  // namespace Quorvex::Game::Interactables
