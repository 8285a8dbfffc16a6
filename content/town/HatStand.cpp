/*
 * Builds the hat stand: a shelf with three boards of three spots, and two places where somebody
 * can stand to take a hat. AddHatStand puts a ShelfStorage on the stand before it adds ShowsHats
 * and NamesHats, because both look for the shelf on their own owner. At the start ShowsHats fills
 * that shelf from the product catalogue. While a player looks at the stand, NamesHats shows its
 * wording and passes the hover on to the same shelf.
 */
#include "content/town/HatStand.h"

#include "content/data/Palette.h"
#include "content/furniture/Props.h"
#include "content/scenes/PlayMode.h"
#include "content/town/TownPlan.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/SolidText.h"
#include "engine/scene/SceneObject.h"
#include "framework/Interaction/Interactable.h"
#include "store/Game/ShelfStorage/ShelfStorage.h"
#include "store/Game/ShelfStorage/ShelfTakeItemPoints.h"
#include "store/Managers/ContainerManager.h"
#include "store/ScriptableObjects/Products/BaseProductsScriptableObjects.h"
#include "store/ScriptableObjects/Products/ProductScriptableObjects.h"

namespace Velmora {
namespace {

using Engine::SceneObject;
using Engine::Vec3;

/// A place on the shelf, with a tag for its price on the board's edge.
SceneObject& AddSpot(SceneObject& stand, Vec3 place) {
    constexpr Vec3 TagPlace{0, -0.025f, 0.208f};
    auto& spot = stand.AddChild("spot");
    spot.SetLocalPosition(place);
    auto& tag = AddModel(spot, "sign/box", TagPlace);
    tag.SetLocalScale({0.95f, 0.75f, 1});
    tag.Get<Engine::MeshRenderer>()->SetSharedMaterials({Cloth("cream"), Cloth("cream")});
    auto& price = spot.AddChild("price");
    // Sits 0.008 in front of the tag, so that the text doesn't sink into the cream board.
    price.SetLocalPosition(TagPlace + Vec3(0, -0.02f, 0.008f));
    price.SetLocalScale({1, 1, 0.15f});  // thick ones would run into each other, seen from the side
    price.Add<Engine::SolidText>().SetFontSize(0.06f);
    price.Require<Engine::MeshRenderer>().SetSharedMaterial(Cloth("charcoal", "charcoal"));
    return spot;
}

/// The first hats of the catalogue.
class ShowsHats : public Engine::Component {
public:
    void OnStart() override {
        auto& shelf = *Owner().Get<Game::ShelfStorage>();
        // ContainerManager::Instance and its product list must be set before the stand starts.
        const auto& products = *ContainerManager::Instance->baseProductsScriptableObjects;
        for (const auto& product : products.allProductsDataList) {
            // Asked again before every spawn, since the last one may have filled the shelf.
            // Further hats in the catalogue are then passed over.
            const auto& data = product->productData;
            if (!shelf.StorageIsMax() && data.productsLocation == Game::ProductsLocation::Hat)
                shelf.SpawnItem(data.specialId);
        }
    }
};

/// Tells a player who looks at the hats what they are.
class NamesHats : public Trekmont::Interactable {
public:
    NamesHats() { hasFirstButton = false; }
    void OnStart() override {
        Interactable::OnStart();
        SetInteractionText({"ProductsCategoryTypeTable", "Hat"});
        SetDescriptionText({"TownMap", "Clothes shop"});
    }
    void OnHoverStart(Trekmont::ICharacter& character) override {
        Interactable::OnHoverStart(character);
        // The shelf hears of the hover through this call, and OnHoverEnd makes the matching one.
        Owner().Get<Game::ShelfStorage>()->OnHoverStart();
    }
    void OnHoverEnd(Trekmont::ICharacter& character) override {
        Interactable::OnHoverEnd(character);
        Owner().Get<Game::ShelfStorage>()->OnHoverEnd();
    }
};

void AddTakePoints(SceneObject& stand) {
    auto& places = stand.Add<Game::ShelfTakeItemPoints>();
    for (const float x : {-0.45f, 0.45f}) {
        auto& place = stand.AddChild("take point");
        place.SetLocalPosition({x, 0, 0.9f});
        // Half a turn, so that whoever stands 0.9 in front looks back at the hats.
        place.SetLocalRotation(Engine::FromEuler({0, 180, 0}));
        places.takeItemPoints.emplace_back(place);
    }
}

}  // namespace

void AddHatStand(Engine::Scene& scene) {
    constexpr float BetweenPlants = -10.65f, Away = 0.46f;
    auto& stand = AddSaved(scene, "hat stand");
    stand.SetPose(TownPlan::Shops.At(BetweenPlants, -Away), Engine::FromEuler({0, TownPlan::Shops.yaw, 0}));
    AddModel(stand, "hat_shelf");
    MakeSolid(stand);
    MakeUsable(stand);
    AddTakePoints(stand);
    auto& shelf = stand.Add<Game::ShelfStorage>();
    // Nine spots, from the lowest board up, with 0.348 between boards. The board's height is the
    // spot's y, and AddSpot hangs the tag a little below it.
    for (const float board : {0.478f, 0.826f, 1.174f})
        for (const float x : {-0.37f, 0.0f, 0.37f})
            shelf.itemPoints.spawnPoints.emplace_back(AddSpot(stand, {x, board, 0}));
    stand.Add<ShowsHats>();
    stand.Add<NamesHats>();
}

}  // namespace Velmora
