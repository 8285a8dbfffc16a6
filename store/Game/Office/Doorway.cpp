#include "store/Game/Office/Doorway.h"

#include "engine/navigation/NavObstacle.h"
#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "store/Game/Carryable/Carryable.h"

namespace Velmora::Game {
namespace {

/// None unless it can be thrown.
Engine::NavObstacle* LooseObstacle(const Engine::Collider& thing) {
    const auto* carryable = thing.Owner().Get<Carryable>();
    return carryable && carryable->canBeThrow ? thing.Owner().Get<Engine::NavObstacle>() : nullptr;
}

}  // namespace

void Doorway::OnTriggerEnter(Engine::Collider& thing) {
    auto* obstacle = LooseObstacle(thing);
    if (!obstacle) return;
    obstacle->isPassable = true;
    obstacle->SetEnabled(false);  // applies this even if the thing already lies still, for example after a load
    obstacle->SetEnabled(true);
}

void Doorway::OnTriggerExit(Engine::Collider& thing) {
    if (auto* obstacle = LooseObstacle(thing)) obstacle->isPassable = false;
}

}  // namespace Velmora::Game
