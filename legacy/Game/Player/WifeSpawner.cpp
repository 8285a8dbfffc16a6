#include "legacy/Game/Player/WifeSpawner.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/Player/PlayerCharacter.h"

namespace Hollwick {

void WifeSpawner::Spawn() {
    const auto* wife = PlayerCharacter::Instance->Wife();
    if (spawned || !wife) return;
    spawned = wife->prefab->Make(&Owner());
}

}  // namespace Hollwick
