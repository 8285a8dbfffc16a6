/*
 * Sets up the tables where small models of houses are handed out as boxes to carry and place.
 * HouseBoxTemplates makes one template for each entry of HouseModels, and AddHouseBoxes gives them
 * to a HouseBoxSpawner together with the area it may use. A box made from a template is complete:
 * model, number, collider, body and the components for carrying and placing.
 */
#include "content/town/HouseBoxes.h"

#include <deque>
#include <string>

#include "content/data/Palette.h"
#include "content/furniture/Movable.h"
#include "content/furniture/Props.h"
#include "content/scenes/PlayMode.h"
#include "content/town/HouseModels.h"
#include "content/town/SolidNumber.h"
#include "content/town/TownPlan.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Rigidbody.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/SolidText.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "legacy/Game/House/HouseBoxControllerr.h"
#include "legacy/Game/House/HouseBoxPortableObject.h"
#include "legacy/Game/House/HouseBoxSpawner.h"
#include "legacy/Utility/OutlinableZumo.h"
#include "store/Game/Buildable/Placeable.h"

namespace Velmora {
namespace {

using Engine::Vec3;

void BuildHouseBox(Engine::SceneObject& object, const HousePlan& plan) {
    constexpr Vec3 Size{0.34f, 0.5f, 0.4f};
    constexpr float Plinth = 0.07f, Scale = 0.05f;
    AddModel(object, "cargo_box/closed", {}, 180).SetLocalScale({0.56f, 0.18f, 0.9f});  // its label looks away
    auto& house = object.AddChild("house");
    // Half the scaled depth forward, which centres the house on the box. At this scale 1 unit of
    // the plan becomes 0.05.
    house.SetLocalPosition({0, Plinth, HousePlan::Deep / 2 * Scale});
    house.SetLocalScale(Scale);
    AddHouseModels(house, plan);

    auto& digits = AddSolidNumber(object, {0, 0.015f, Size.z / 2}, 0.07f, "#3A2E39");
    digits.Owner().SetLocalScale({1, 1, 0.3f});

    object.SetLayer(Engine::Layers::Furniture);
    auto& body = object.Add<Engine::BoxCollider>();
    body.SetSize(Size);
    // Half the height up, so the collider reaches from 0 to 0.5 and the box's origin is at its
    // foot.
    body.SetCentre({0, Size.y / 2, 0});
    // Physics must neither push nor tip the box.
    object.Add<Engine::Rigidbody>().SetConstraints(Engine::FreezeAll);
    object.Add<OutlinableZumo>();
    auto& placeable = object.Add<Game::Placeable>();
    placeable.buildArea = Game::BuildArea::All;
    PreparePlacing(placeable);
    object.Add<Hollwick::HouseBoxPortableObject>();
    object.Add<Hollwick::HouseBoxControllerr>().houseNumberText = digits;
}

// Built at the first call and kept until the program ends, since spawners refer to these
// templates. A deque doesn't move its elements as it grows.
const std::deque<Engine::Template>& HouseBoxTemplates() {
    static const auto made = [] {
        std::deque<Engine::Template> all;
        for (const auto& model : HouseModels()) {
            // The number is the size before adding, so names start at "HouseBox 0". The plan is
            // captured by reference: the list from HouseModels must outlive the templates.
            all.emplace_back("HouseBox " + std::to_string(all.size()),
                             [&plan = model.plan](Engine::SceneObject& object) { BuildHouseBox(object, plan); });
        }
        return all;
    }();
    return made;
}

}  // namespace

void AddHouseBoxes(Engine::Scene& scene) {
    constexpr int Tables = 3;
    constexpr float Wide = 1.5f, Deep = 0.86f, High = 0.8f;
    const auto& lot = TownPlan::ModelHouses;
    auto& top = AddSaved(scene, "house boxes");
    // The origin is at the height of the table tops, so the spawner works at y 0 and the tables go
    // down by High.
    top.SetPose(lot.At(lot.Middle(), -0.55f) + Vec3(0, High, 0), Engine::FromEuler({0, lot.yaw, 0}));
    for (int i = 0; i < Tables; ++i)
        MakeSolid(AddModel(top, "table/table", {Wide * static_cast<float>(i - 1), -High, 0}, 0, Cloth("accent")));
    auto& boxes = top.Add<Hollwick::HouseBoxSpawner>();
    // The tops of three tables side by side: 4.5 by 0.86.
    boxes.area = {Wide * Tables, Deep};
    for (const auto& made : HouseBoxTemplates()) boxes.houseBoxPrefab.emplace_back(made);
}

}  // namespace Velmora
