/*
 * Places a vending machine, four sorting bins and the points where rubbish can lie in the street.
 * The four types of TrashType join them: each product names the type it leaves, and the same
 * Rubbish templates are given to the manager that has the points in the street. Machine and bins
 * each get a device screen with a radial menu, and their lists are filled in step with the menu's
 * choices, so the order of the tables matters.
 */
#include "content/town/Recycling.h"

#include <array>
#include <vector>

#include "content/data/Palette.h"
#include "content/furniture/Points.h"
#include "content/furniture/Props.h"
#include "content/town/DeviceScreen.h"
#include "content/town/Prints.h"
#include "content/town/RadialMenuScreen.h"
#include "content/town/Rubbish.h"
#include "content/town/SolidNumber.h"
#include "content/town/TownMap.h"
#include "content/town/TownPlan.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/text/NumberFormat.h"
#include "legacy/Game/Automat/Automat.h"
#include "legacy/Game/Devices/RadialMenu.h"
#include "legacy/Game/Rycle/RycleInteract.h"
#include "legacy/Game/Rycle/RycleManager.h"
#include "legacy/Game/Rycle/TrashCreatManager.h"
#include "legacy/Game/Rycle/TrashPoint.h"
#include "legacy/Game/Rycle/TrashType.h"

namespace Velmora {
namespace {

using Engine::SceneObject;
using Engine::Vec3;
using Hollwick::TrashType;
using namespace TownPlan;

void AddVendingMachine(Engine::Scene& scene, Vec3 place, float yaw) {
    auto& object = AddStreetThing(scene, "vending machine", place, yaw, "pavement/vending_machine",
                                  Print("goods", "coral", "cream"));
    AddSolidWord(object, {"Houses", "Board snacks"}, {0, 1.64f, 0.395f}, 0.17f, "coral", 0.9f);
    auto& machine = object.Add<Hollwick::Automat>();
    const auto screen = AddDeviceScreen(machine, "vending screen");
    struct Goods {
        const char *name, *icon;
        int price;
        TrashType leaves;
    };
    using enum TrashType;
    // Name in the "Vending" table, icon, price in dollars, and the type of rubbish that is left
    // over.
    constexpr Goods Sold[] = {{"Water", "item-water", 2, Glass},
                              {"Apple", "item-apple", 3, Paper},
                              {"Bar", "item-bar", 5, Paper},
                              {"Crisps", "item-crisps", 10, Plastic},
                              {"Juice", "item-juice", 12, Metal},
                              {"Coffee", "item-coffee", 15, Plastic},
                              {"Sandwich", "item-sandwich", 20, Paper},
                              {"Salad", "item-salad", 25, Plastic}};
    std::vector<RadialMenuChoice> choices;
    for (const auto& [name, icon, price, leaves] : Sold) {
        // Choice and product are added in the same pass, so both lists have the same index: place
        // 0 is water, for 2 dollars, leaving glass. A product added to one list alone would shift
        // the rest against each other.
        choices.push_back({name, icon, Engine::FormatDollars(price)});
        machine.products.push_back({price, Rubbish(leaves)});
    }
    machine.automatWheelUI = AddRadialMenu(screen.page, "Vending", choices);
    auto& flap = object.AddChild("flap");
    // In front of the machine: the lettering is at 0.395 and this point at 0.62, so what comes out
    // does not start inside the front.
    flap.SetLocalPosition({0, 0.7f, 0.62f});
    machine.spawvPosition = flap;
}

void AddBins(Engine::Scene& scene, Vec3 place, float yaw) {
    constexpr float Apart = 0.74f, Deep = 0.69f;
    // Top rear edge of a bin. Its height also serves as the height of the bin's collider.
    constexpr Vec3 Hinge{0, 1, -0.3f};
    struct Look {
        const char *print, *colour, *name, *icon;
    };
    // The order sets three things at once: where a bin stands, its slot in the manager's lids, and
    // its place on the wheel. The third entry is a key of "RecycleTable", used for the bin's own
    // text and for its choice.
    constexpr std::array<Look, 4> Looks{{{"bin_accent", "accent", "Rycle Glass", "item-jar"},
                                         {"bin_coral", "coral", "Rycle Metal", "item-can"},
                                         {"bin_navy", "navy", "Rycle Paper", "item-paper"},
                                         {"bin_leaf_dark", "#6F9C6A", "Rycle Plastic", "item-plastic"}}};
    auto& object = scene.Add("recycling");
    object.SetPose(place, Engine::FromEuler({0, yaw, 0}));
    MarkOnMap(object, {"TownMap", "Recycling"}, "trash", "surfaceDarkControl");
    auto& bins = object.Add<Hollwick::RycleManager>();
    bins.playerSound = {"trash"};
    std::vector<RadialMenuChoice> choices;
    for (std::size_t i = 0; i < Looks.size(); ++i) {
        const auto& [print, colour, name, icon] = Looks[i];
        // Spreads the four evenly about the middle: x is 1.11, 0.37, -0.37 and -1.11. The
        // colliders are as wide as the spacing, so neighbours touch and leave no gap to slip into.
        auto& bin = AddModel(object, "pavement/recycling_bin", {(1.5f - static_cast<float>(i)) * Apart, 0, 0}, 0,
                             Print(print, colour, colour));
        auto& body = bin.Add<Engine::BoxCollider>();
        body.SetSize({Apart, Hinge.y, Deep});
        body.SetCentre({0, Hinge.y / 2, 0});
        MakeUsable(bin);
        auto& use = bin.Add<Hollwick::RycleInteract>();
        use.rycleManager = bins;
        use.SetInteractionText({"RecycleTable", "Sort"});
        use.SetDescriptionText({"RecycleTable", name});
        auto& lid = AddModel(bin, "pavement/bin_lid", Hinge, 0, Cloth(colour, colour));
        bins.lids[i] = lid;
        auto& reach = AddPoint(bin, "reach", Hinge);  // the player can look over its edge at the next bin
        reach.SetLayer(Engine::Layers::Display);
        // Uses the lid's mesh at the lid's place, but hangs on the bin, so it stays where it is
        // when the lid is turned.
        reach.Add<Engine::MeshCollider>().SetMesh(lid.Get<Engine::MeshRenderer>()->mesh);
        choices.push_back({name, icon, {"RecycleTable", name}});
    }
    const auto screen = AddDeviceScreen(bins, "sorting screen");
    bins.rycleWheelUI = AddRadialMenu(screen.page, "RecycleTable", choices);
    // Set after the menu exists, because AddRadialMenu knows nothing of a question.
    bins.rycleWheelUI->question = {"RecycleTable", "Where does it go?"};
}

}  // namespace

void AddRecycling(Engine::Scene& scene) {
    // The machine and the bins stand on opposite sides of Main Street, each turned towards the
    // road.
    AddVendingMachine(scene, {20.4f, 0, MainStreet + FrontAway - 0.4f}, FacingSouth);
    AddBins(scene, {4.5f, 0, MainStreet - FrontAway - 0.6f}, FacingNorth);
    auto& streets = scene.Add("rubbish").Add<Hollwick::TrashCreatManager>();
    for (const auto type : {TrashType::Glass, TrashType::Metal, TrashType::Paper, TrashType::Plastic})
        streets.kinds.emplace_back(Rubbish(type));
    // Twelve points from x -40 to 40.3, on alternate sides of the street, each turned 50 degrees
    // further than the one before. Point 3, for example, is at -18.1 on the lower side, turned by
    // 150.
    for (int i = 0; i < 12; ++i) {
        const auto step = static_cast<float>(i);
        const Vec3 place{-40 + step * 7.3f, 0.15f, MainStreet + (i % 2 ? -1.0f : 1.0f) * (Street - 0.5f)};
        streets.points.emplace_back(AddPoint(streets.Owner(), "point", place, step * 50).Add<Hollwick::TrashPoint>());
    }
}

}  // namespace Velmora
