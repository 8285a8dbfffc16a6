#include "store/Game/Buildable/PlaceableColliders.h"

#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"

namespace Velmora::Game {

bool PlaceableColliders::IsForeign(const Engine::Collider& other) const {
    return &other.Owner().Root() != &Owner().Root();
}

void PlaceableColliders::OnTriggerEnter(Engine::Collider& other) {
    if (IsForeign(other)) ++triggerCount;
}

void PlaceableColliders::OnTriggerExit(Engine::Collider& other) {
    if (IsForeign(other)) --triggerCount;
}

}  // namespace Velmora::Game
