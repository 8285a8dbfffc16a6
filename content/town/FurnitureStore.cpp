#include "content/town/FurnitureStore.h"

#include <deque>
#include <string>

#include "content/data/Palette.h"
#include "content/furniture/Movable.h"
#include "content/furniture/Props.h"
#include "content/town/Talks.h"
#include "content/town/TownPlan.h"
#include "engine/render/Texture.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "legacy/Game/Dialogue/DialogueSystemTrigger.h"
#include "legacy/Game/FurnitureStore/FurnitureStore_ItemSpawnManager.h"
#include "legacy/Game/House/HouseFurniturePortable.h"
#include "legacy/Game/People/FurnitureStoreGirl.h"
#include "store/Game/Buildable/Placeable.h"

namespace Velmora {

Hollwick::HouseFurnitureHolder HouseFurniture() {
    using enum Hollwick::ListHouseFurnitureItemTypes;
    struct Piece {
        int id;
        const char *picture, *model, *colour;
        int price, rent;
        Hollwick::ListHouseFurnitureItemTypes kind;
    };
    static constexpr Piece Pieces[] = {
        {1, "chair", "chair/chair", "coral", 70, 2, Chair},
        {2, "lamp", "home/floor_lamp", "cream", 85, 2, Others},
        {3, "plant", "plant/plant_0", "accent", 95, 2, Plants},
        {4, "palm", "plant/plant_1", "accent", 110, 3, Plants},
        {5, "rug", "rug/rug", "coral", 140, 4, Decoration},
        {6, "table", "table/table", "accent", 160, 4, Table},
        {7, "armchair", "home/armchair", "coral", 240, 6, Armchair},
        {8, "sideboard", "tv/shelf", "accent", 320, 8, Decoration},
        {9, "television", "tv/television", "accent", 390, 10, Others},
        {10, "doublebed", "home/bed", "navy", 480, 12, Bed},
        {11, "sofa", "home/sofa", "accent", 520, 13, Armchair},
    };
    static std::deque<Engine::Template> templates;
    if (templates.empty()) {
        for (const auto& piece : Pieces) {
            templates.emplace_back("House " + std::string(piece.picture), [&piece](Engine::SceneObject& object) {
                AddModel(object, piece.model, {}, 0, Cloth(piece.colour, "cream"));
                MakeSolid(object);
                auto& placeable = object.Add<Game::Placeable>();
                MakeMovable(placeable);
                placeable.buildArea = Game::BuildArea::All;
                object.Add<Hollwick::HouseFurniturePortable>().furnitureID = piece.id;
            });
        }
    }
    Hollwick::HouseFurnitureHolder holder;
    for (std::size_t i = 0; i < templates.size(); ++i) {
        const auto& piece = Pieces[i];
        Data::Picture picture;
        picture.texture = Engine::Texture::Load("ui/home/" + std::string(piece.picture) + ".png");
        holder.furnitures.push_back({picture, piece.id, piece.price, piece.rent, templates[i], piece.kind});
    }
    return holder;
}

void AddFurnitureStore(Engine::Scene& scene) {
    const float front = TownPlan::Shops.front;
    auto& store = scene.Add("furniture store");
    auto& girl = store.AddChild("assistant");
    AddTalkingPerson(girl, 16);
    girl.SetPose({-0.2f, 0, front - 0.9f}, Engine::FromEuler({0, TownPlan::Shops.yaw, 0}));
    girl.Add<Hollwick::FurnitureStoreGirl>();
    girl.Get<Hollwick::DialogueSystemTrigger>()->conversation = "FurnitureStore";

    auto& handedOut = store.AddChild("hand-out");
    handedOut.SetPose({-3.5f, 0, TownPlan::MainStreet + 3.6f}, Engine::FromEuler({0, TownPlan::Shops.yaw, 0}));
    store.Add<Hollwick::FurnitureStore_ItemSpawnManager>().purchasedItemSpawnPoint = handedOut;
}

}  // namespace Velmora
