/*
 * Sets up the framework's door with one leaf and decides which way it swings: Swing(1) opens,
 * Swing(0) closes.
 */
#include "legacy/Game/Interactables/Door.h"

#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"

namespace Quorvex::Game::Interactables {

Door::Door() { m_InteractionThreshold = 0.3f; }

void Door::OnWake() {
    // Speed and angle are copied here, before the base class wakes, so later changes to the two
    // settings don't reach the door.
    m_AnimationSpeed = smooth;
    m_Leaves = {{Owner(), Owner().Get<Engine::Collider>(), {0, DoorOpenAngle, 0}}};
    Trekmont::Door::OnWake();
}

void Door::OpenDoor() {
    if (!IsLocked() && !opens) Begin(Swing(1));
}

void Door::OnInteract(Trekmont::ICharacter& character) {
    if (IsOnCooldown() || IsShutFor(character)) return Trekmont::Door::OnInteract(character);
    Begin(Swing(opens ? 0 : 1));
}

}  // namespace Quorvex::Game::Interactables
