#include "content/Game.h"

#include "content/scenes/CampScene.h"
#include "content/scenes/GalleryScene.h"
#include "content/scenes/MainMenuScene.h"
#include "content/scenes/SceneServices.h"
#include "content/scenes/SplashScene.h"
#include "content/scenes/StoreScene.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Scenes.h"
#include "framework/RegisterTypes.h"
#include "store/RegisterTypes.h"

namespace Velmora {

void PrepareGame() {
    // A slot is there to be aimed at. What lies in it or falls on it meets the board below.
    for (int layer = 0; layer < 32; ++layer) Engine::Physics::IgnoreLayers(Engine::Layers::Display, layer);
    // People walk around things. Whom the crowd pushes aside is only the player; boxes stay where he put them.
    for (const int layer : {Engine::Layers::Furniture, Engine::Layers::Product})
        Engine::Physics::IgnoreLayers(Engine::Layers::People, layer);

    Trekmont::RegisterTypes();
    RegisterTypes();
    // Their order counts: the store is number 2.
    Engine::Scenes::Register("Splash", BuildSplash);
    Engine::Scenes::Register("MainMenu", BuildMainMenu);
    Engine::Scenes::Register("Store", [](Engine::Scene& scene) {
        AddRunServices(scene);
        BuildStore(scene);
    });
    Engine::Scenes::Register("Gallery", BuildGallery);
    Engine::Scenes::Register("Camp", BuildCamp);
}

}  // namespace Velmora
