#include "content/town/Recycling.h"

#include <deque>
#include <string>

#include "content/data/Palette.h"
#include "content/furniture/Points.h"
#include "content/furniture/Props.h"
#include "content/town/DeviceScreen.h"
#include "content/town/Prints.h"
#include "content/town/RingScreen.h"
#include "content/town/TownPlan.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "legacy/Game/Automat/Automat.h"
#include "legacy/Game/Devices/RadialMenu.h"
#include "legacy/Game/Rycle/RycleInteract.h"
#include "legacy/Game/Rycle/Trash.h"
#include "legacy/Game/Rycle/TrashCreatManager.h"

namespace Velmora {
namespace {

using Engine::SceneObject;
using Engine::Template;
using Engine::Vec3;
using Hollwick::TrashType;
using namespace TownPlan;

struct Kind {
    const char* model;
    TrashType type;
};
constexpr Kind Kinds[] = {{"rubbish/bottle", TrashType::Glass},
                          {"rubbish/can", TrashType::Metal},
                          {"rubbish/paper", TrashType::Paper},
                          {"rubbish/cup", TrashType::Plastic}};

const Template& Rubbish(TrashType type) {
    static const auto made = [] {
        std::deque<Template> all;
        for (const auto& [model, kind] : Kinds) {
            all.emplace_back(std::string("Rubbish ") + model, [model, kind](SceneObject& object) {
                AddModel(object, model);
                MakeSolid(object, false);
                object.Add<Engine::Rigidbody>().SetMass(0.2f);
                MakeUsable(object);
                auto& trash = object.Add<Hollwick::Trash>();
                trash.trashType = kind;
                trash.SetInteractionText({"General1", "Trash"});
            });
        }
        return all;
    }();
    return made[static_cast<std::size_t>(type)];
}

void AddVendingMachine(Engine::Scene& scene, Vec3 place, float yaw) {
    auto& object = AddStreetThing(scene, "vending machine", place, yaw, "pavement/vending_machine",
                                  Print("goods", "coral", "cream"));
    auto& machine = object.Add<Hollwick::Automat>();
    machine.SetInteractionText({"General1", "Automat"});
    const auto screen = AddDeviceScreen(machine, "vending screen");
    const std::vector<RingChoice> choices{
        {"Water", "item-water", "2$"},        {"Apple", "item-apple", "3$"},       {"Bar", "item-bar", "5$"},
        {"Crisps", "item-crisps", "10$"},     {"Juice", "item-juice", "12$"},      {"Coffee", "item-coffee", "15$"},
        {"Sandwich", "item-sandwich", "20$"}, {"Umbrella", "item-umbrella", "25$"}};
    machine.automatWheelUI = AddRing(screen.page, "Vending", choices);
    using enum TrashType;
    const std::pair<int, TrashType> sold[] = {{2, Glass},  {3, Paper},    {5, Paper},  {10, Plastic},
                                              {12, Metal}, {15, Plastic}, {20, Paper}, {25, Plastic}};
    for (const auto& [price, leaves] : sold) machine.products.push_back({price, Rubbish(leaves)});
    auto& flap = object.AddChild("flap");
    flap.SetLocalPosition({0, 0.7f, 0.62f});
    machine.spawvPosition = flap;
}

void AddBins(Engine::Scene& scene, Vec3 place, float yaw) {
    constexpr float Apart = 0.74f;
    const std::pair<const char*, const char*> looks[] = {
        {"bin_accent", "accent"}, {"bin_coral", "coral"}, {"bin_navy", "navy"}, {"bin_leaf_dark", "#6F9C6A"}};
    auto& object = scene.Add("recycling");
    object.SetPose(place, Engine::FromEuler({0, yaw, 0}));
    auto& reach = object.Add<Engine::BoxCollider>();
    reach.SetSize({Apart * 4, 1.15f, 0.75f});
    reach.SetCentre({0, 0.575f, 0});
    MakeUsable(object);
    auto& bins = object.Add<Hollwick::RycleInteract>();
    bins.SetInteractionText({"RecycleTable", "Sort"});
    bins.playerSound = {"trash"};
    for (std::size_t i = 0; i < 4; ++i) {
        const auto& [print, colour] = looks[i];
        auto& bin = AddModel(object, "pavement/recycling_bin", {(1.5f - static_cast<float>(i)) * Apart, 0, 0}, 0,
                             Print(print, colour, colour));
        bins.lids[i] = AddModel(bin, "pavement/bin_lid", {0, 1, -0.3f}, 0, Cloth(colour, colour));
    }
    const auto screen = AddDeviceScreen(bins, "sorting screen");
    bins.menu = AddRing(screen.page, "RecycleTable",
                        {{"Rycle Glass", "item-jar"},
                         {"Rycle Metal", "item-can"},
                         {"Rycle Paper", "item-paper"},
                         {"Rycle Plastic", "item-plastic"}});
}

}  // namespace

void AddRecycling(Engine::Scene& scene) {
    AddVendingMachine(scene, {20.4f, 0, MainStreet + FrontAway - 0.4f}, FacingSouth);
    AddBins(scene, {4.5f, 0, MainStreet - FrontAway - 0.6f}, FacingNorth);
    auto& streets = scene.Add("rubbish").Add<Hollwick::TrashCreatManager>();
    for (const auto type : {TrashType::Glass, TrashType::Metal, TrashType::Paper, TrashType::Plastic})
        streets.kinds.emplace_back(Rubbish(type));
    for (int i = 0; i < 12; ++i) {
        const auto step = static_cast<float>(i);
        const Vec3 place{-40 + step * 7.3f, 0.15f, MainStreet + (i % 2 ? -1.0f : 1.0f) * (Street - 0.5f)};
        streets.points.emplace_back(AddPoint(streets.Owner(), "point", place, step * 50));
    }
}

}  // namespace Velmora
