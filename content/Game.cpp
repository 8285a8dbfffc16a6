#include "content/Game.h"

#include "content/camp/OnceADay.h"
#include "content/scenes/CampScene.h"
#include "content/scenes/GalleryScene.h"
#include "content/scenes/MainMenuScene.h"
#include "content/scenes/SceneServices.h"
#include "content/scenes/SplashScene.h"
#include "content/scenes/StoreScene.h"
#include "content/scenes/TownScene.h"
#include "engine/physics/Physics.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Scenes.h"
#include "framework/RegisterTypes.h"
#include "legacy/Game/RegisterTypes.h"
#include "store/RegisterTypes.h"

namespace Velmora {

void RegisterScenes() {
    // Their order counts: the store is number 2.
    Engine::Scenes::Register("Splash", BuildSplash);
    Engine::Scenes::Register("MainMenu", BuildMainMenu);
    Engine::Scenes::Register("Store", [](Engine::Scene& scene) {
        AddRunServices(scene);
        BuildStore(scene);
    });
    Engine::Scenes::Register("Gallery", BuildGallery);
    Engine::Scenes::Register("Camp", BuildCamp);
    Engine::Scenes::Register("Town", BuildTown);
}

void PrepareGame() {
    // Slots are only there to be aimed at: goods lying in them or falling on them meet the board below.
    using namespace Engine::Layers;
    // And space that is only kept free can be walked through, like pieces that aren't built yet.
    for (int layer = 0; layer < 32; ++layer) {
        Engine::Physics::IgnoreLayers(Display, layer);
        Engine::Physics::IgnoreLayers(TransparentFx, layer);
    }
    // People walk around boxes. If they pushed them, the boxes would end up blocking the doors.
    for (const int layer : {Furniture, Product}) Engine::Physics::IgnoreLayers(People, layer);

    Trekmont::RegisterTypes();
    RegisterTypes();
    Hollwick::RegisterTypes();
    Engine::ComponentType::Register<OnceADay>("Velmora.OnceADay");
    RegisterScenes();
}

}  // namespace Velmora
