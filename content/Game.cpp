#include "content/Game.h"

#include "content/StoreScene.h"
#include "engine/scene/Scenes.h"

namespace Velmora {

void PrepareGame() {
    Engine::Scenes::Register("Store", BuildStore);
}

}  // namespace Velmora
