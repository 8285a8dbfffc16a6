/*
 * Destroys the owner of a collider that enters the trigger, unless a Player is found on it or
 * above it.
 */
#include "legacy/Game/City/BoxColliderUnderCity.h"

#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "framework/_Core/Player.h"

namespace Hollwick {

void BoxColliderUnderCity::OnTriggerEnter(Engine::Collider& other) {
    if (!other.Owner().GetInParents<Trekmont::Player>()) other.Owner().Destroy();
}

}  // namespace Hollwick
