/*
 * Builds the two kinds of cardboard box and the basket of shopping bags. Both boxes start from
 * BuildCardboard, which lays out body, flaps, collider and obstacle for a given size; each builder
 * then adds weight and behaviour. The furniture box is closed, carries a picture and can be
 * carried, thrown and placed, while the cargo box stands open, is frozen in place and has signs on
 * one flap. MakeLoose has to run before the cargo box can fetch its body.
 */
#include "content/furniture/Boxes.h"

#include <array>

#include "content/data/Palette.h"
#include "content/furniture/DisplayParts.h"
#include "content/furniture/Movable.h"
#include "content/furniture/Props.h"
#include "engine/navigation/NavObstacle.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Rigidbody.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/Cargo/ProductCargoBox.h"
#include "store/Game/Carryable/Carryable.h"
#include "store/Game/Furniture/CardboardBoxInteract.h"
#include "store/Game/Office/Cashier/MetalBasket.h"
#include "store/Game/Opener/CardboardOpener.h"
#include "store/Game/PlaceableController/CargoBoxSign.h"
#include "store/Game/PlaceableController/SignController.h"

namespace Velmora::Boxes {
namespace {

using Engine::SceneObject;
using Engine::Vec3;

constexpr Vec3 ModelSize{0.6f, 0.38f, 0.44f};

void BuildCardboard(SceneObject& object, Vec3 size, bool open) {
    // The scale that stretches the model to the wanted size: a width of 0.9 gives 0.9 / 0.6 = 1.5,
    // and ModelSize itself gives 1.
    const Vec3 wider = size / ModelSize;
    AddModel(object, "cargo_box/body").SetLocalScale(wider);
    struct Flap {
        const char* model;
        Vec3 hinge, openEuler;
    };
    // A closed flap lies inwards, so 180 would be flat outwards and 270 straight down: 266 hangs 4
    // degrees short of the wall, and 140 still slopes upwards.
    constexpr float Down = 266, Aside = 140;  // degrees from closed; boxes stand side by side
    const std::array<Flap, 4> flaps{{
        {"cargo_box/flap_0", {size.x / 2, size.y, 0}, {0, 0, -Down}},
        {"cargo_box/flap_1", {-size.x / 2, size.y, 0}, {0, 0, Down}},
        {"cargo_box/flap_2", {0, size.y, size.z / 2}, {Aside, 0, 0}},
        {"cargo_box/flap_3", {0, size.y, -size.z / 2}, {-Aside, 0, 0}},
    }};
    // The hinges are worked out from the real size already, so only the flap's own shape needs the
    // scale.
    for (const auto& [model, hinge, openEuler] : flaps) {
        auto& flap = AddModel(object, model, hinge);
        flap.SetLocalScale(wider);
        if (open) flap.SetLocalEuler(openEuler);
    }
    object.SetLayer(Engine::Layers::Furniture);
    auto& box = object.Add<Engine::BoxCollider>();
    box.SetSize(size);
    // The origin is at the foot of the box, so the collider's centre, like the obstacle's, sits
    // half the height up.
    box.SetCentre({0, size.y / 2, 0});
    auto& obstacle = object.Add<Engine::NavObstacle>();
    obstacle.size = size;
    obstacle.centre = {0, size.y / 2, 0};
}

/// A picture on both long sides: one of them faces the player while he carries the box.
std::shared_ptr<const Engine::Mesh> Label() {
    // Built at the first call and shared by every box after that. Its depth comes from ModelSize,
    // so it fits only boxes of that size.
    static const auto label = [] {
        constexpr float Half = 0.13f;
        auto mesh = std::make_shared<Engine::Mesh>();
        mesh->name = "box label";
        for (const float side : {1.0f, -1.0f}) {
            const auto first = static_cast<std::uint32_t>(mesh->vertices.size());
            for (const auto& [x, y] : {std::pair{-1, -1}, {1, -1}, {1, 1}, {-1, 1}}) {
                Engine::Vertex corner;
                // Side 1 lies at z = -(0.22 + 0.002) = -0.222, just clear of the cardboard, and
                // side -1 at +0.222. Multiplying x by the side as well turns the second picture
                // round instead of mirroring it, and keeps its triangles facing outwards.
                corner.position = {x * Half * side, y * Half, -side * (ModelSize.z / 2 + 0.002f)};
                corner.normal = -Engine::Forward * side;
                corner.uv = {x < 0 ? 0 : 1, y < 0 ? 1 : 0};
                mesh->vertices.push_back(corner);
            }
            for (const auto corner : {0u, 2u, 1u, 0u, 3u, 2u}) mesh->indices.push_back(first + corner);
        }
        // Two sides of six indices each; another side would need a higher count here.
        mesh->parts = {{Engine::Shading::Solid, 0, 12}};
        mesh->Finish();
        return mesh;
    }();
    return label;
}

void BuildFurnitureBox(SceneObject& object) {
    BuildCardboard(object, ModelSize, false);
    auto& label = object.AddChild("label");
    // The mesh is centred on its own origin, so it is lifted to the middle of the wall.
    label.SetLocalPosition({0, ModelSize.y / 2, 0});
    auto& icon = label.Add<Engine::MeshRenderer>();
    icon.mesh = Label();
    icon.castsShadow = false;

    constexpr float Weight = 2;
    MakeLoose(object, Weight);
    auto& opener = object.Add<Game::CardboardOpener>();
    opener.cardboardIconMeshRenderer = icon;
    auto& carryable = object.Add<Game::Carryable>();
    carryable.canBeThrow = true;
    carryable.scaleInCarry = true;  // or it would hide half the shop
    carryable.carryScale = Vec3(0.7f);
    carryable.carryScaleModel = object;
    PrepareCarrying(carryable);
    auto& placeable = object.Add<Game::Placeable>();
    placeable.buildArea = Game::BuildArea::All;
    PreparePlacing(placeable);
    object.Add<Game::CardboardBoxInteract>().carryOnInteract = true;
}

/// Stays where the truck put it down.
void BuildCargoBox(SceneObject& object) {
    BuildCardboard(object, CargoBoxSize, true);
    constexpr float Weight = 8;
    MakeLoose(object, Weight);
    object.Get<Engine::Rigidbody>()->SetConstraints(Engine::FreezeAll);

    // On the flap that hangs open, so that it can be read from above.
    const auto addLabel = [&object](float aside, float size) -> SceneObject& {
        // The flap must already exist, so BuildCardboard comes first. As its child, the label
        // follows its tilt and stretch. The small negative y puts it on the inner face, which
        // turns upwards when the flap is open, and the negative z moves it away from the hinge.
        auto& label = AddModel(*object.Find("flap_2"), "sign/box", {aside, -0.004f, -0.1f});
        label.SetLocalEuler({90, 0, 0});
        label.SetLocalScale(size);
        // Both calls return the same shared cloth, so recolouring it here would recolour other
        // things too.
        label.Get<Engine::MeshRenderer>()->SetSharedMaterials({Cloth("cream"), Cloth("cream")});
        return label;
    };
    // The large label in the middle holds the sign itself; the smaller ones on either side are its
    // person and brand pictures.
    auto& sign = addLabel(0, 1.8f).Add<Game::CargoBoxSign>();
    sign.person = addLabel(0.2f, 1).Get<Engine::MeshRenderer>();
    sign.brand = addLabel(-0.2f, 1).Get<Engine::MeshRenderer>();
    auto& signs = object.Add<Game::SignController>();
    signs.cargoBoxSign.push_back(sign);

    auto& box = object.Add<Game::Cargo::ProductCargoBox>();
    box.interactType = Trekmont::InteractionType::Collectable;
    constexpr float Reach = 0.8f;
    // One point on each side, 0.8 from the centre, so the box can be reached from any of four
    // directions.
    box.itemTakePoints = AddStandingPoints(object, {{0, 0, Reach}, {0, 0, -Reach}, {Reach, 0, 0}, {-Reach, 0, 0}});
}

Engine::MeshRenderer& AddBag(SceneObject& parent, const char* model) {
    return *AddModel(parent, model, {}, 0, Cloth("cream", "accent")).Get<Engine::MeshRenderer>();
}

}  // namespace

Game::MetalBasket& AddMetalBasket(SceneObject& parent) {
    auto& object = parent.AddChild("bags");
    object.SetActive(false);  // it picks a bag when it is switched on
    auto& basket = object.Add<Game::MetalBasket>();
    basket.firstBag = {AddBag(object, "goods_paper_bag")};
    for (const auto* model : {"goods_paper_bag", "goods_paper_bag_small", "goods_paper_bag_wide"}) {
        // Each of these bags gets a parent of its own, unlike the first bag, which hangs directly
        // under "bags".
        basket.shoppingBagList.push_back(AddBag(object.AddChild("designed bag"), model));
    }
    // Only now are both lists full, so the choice made on switching on has bags to pick from.
    object.SetActive(true);
    return basket;
}

const Engine::Template FurnitureBox("FurnitureBox", BuildFurnitureBox);
const Engine::Template CargoBox("CargoBox", BuildCargoBox);

}  // namespace Velmora::Boxes
