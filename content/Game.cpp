#include "content/Game.h"

#include "content/StoreScene.h"
#include "engine/scene/Scenes.h"
#include "framework/RegisterTypes.h"
#include "store/RegisterTypes.h"

namespace Velmora {

void PrepareGame() {
    Trekmont::RegisterTypes();
    RegisterTypes();
    Engine::Scenes::Register("Store", BuildStore);
}

}  // namespace Velmora
