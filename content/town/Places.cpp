/*
 * Lays invisible trigger boxes over the town and sets one flag on each GeneralTrigger, which tells
 * what entering that box means. All boxes hang below one object, "places". The suitcase of money
 * is a thing of its own in the scene, and a wide box deep below the ground has its own component
 * instead of a flag.
 */
#include "content/town/Places.h"

#include "content/furniture/Props.h"
#include "content/town/Houses.h"
#include "content/town/TownPlan.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/scene/Scenes.h"
#include "legacy/Game/City/BoxColliderUnderCity.h"
#include "legacy/Game/City/GeneralTrigger.h"
#include "legacy/Game/City/MoneyBag.h"
#include "legacy/Game/City/MoneyBagMoneys.h"

namespace Velmora {
namespace {

using Engine::SceneObject;
using Engine::Vec3;
using Hollwick::GeneralTrigger;
using namespace TownPlan;

SceneObject& AddVolume(SceneObject& parent, const char* name, Vec3 middle, Vec3 size) {
    auto& place = parent.AddChild(name);
    place.SetPosition(middle);
    // The box is there to notice bodies. On this layer rays that are cast for aiming do not stop
    // at it, and as a trigger it blocks nobody.
    place.SetLayer(Engine::Layers::IgnoreRaycast);
    auto& volume = place.Add<Engine::BoxCollider>();
    volume.SetSize(size);
    volume.SetTrigger(true);
    return place;
}

/// At the corner of his own house.
void AddSuitcase(Engine::Scene& scene, Vec3 place) {
    // The lid is placed at the rear upper edge of the case, which puts its pivot where a hinge
    // would be.
    constexpr float Edge = 0.21f, Top = 0.13f;
    auto& object = scene.Add("suitcase");
    object.SetPose(place, Engine::FromEuler({0, FacingSouth + 20, 0}));
    AddModel(object, "money/case");
    auto& lid = AddModel(object, "money/case_lid", {0, Top, -Edge});
    auto& money = AddModel(object, "money/bundles");
    // Case and bundles are both solid and usable, because each has its own component to answer:
    // MoneyBag on the case, MoneyBagMoneys on the money.
    for (auto* thing : {&object, &money}) {
        MakeSolid(*thing, false);
        MakeUsable(*thing);
    }
    auto& bag = object.Add<Hollwick::MoneyBag>();
    bag.lid = lid;
    auto& inside = money.Add<Hollwick::MoneyBagMoneys>();
    inside.sound = {"money_in"};
    bag.moneyBagMoneys = inside;
}

}  // namespace

void AddPlaces(Engine::Scene& scene) {
    auto& places = scene.Add("places");
    // Callers give a point on the ground. Half the height is added, so a box 3 high has its centre
    // at 1.5 and stands on the ground.
    const auto add = [&places](const char* name, Vec3 middle, Vec3 size) -> GeneralTrigger& {
        return AddVolume(places, name, middle + Vec3(0, size.y / 2, 0), size).Add<GeneralTrigger>();
    };
    // The middle of the first plot, which is the player's own.
    constexpr float Home = HousesForSale.from + HousePlan::Wide / 2;
    add("home", HousesForSale.At(Home, 3), {4, 3, 5}).playerHomeEnterTrigger = true;
    add("office", Office.At(Office.Middle(), 3), {9, 3, 5}).playerOfficeEnterTrigger = true;
    // Leaves out the player's plot: the middle moves by half a plot and the length loses a whole
    // one. With plots from 0 to 40, each 10 wide, the box is centred on 25, is 30 long and covers
    // 10 to 40.
    add("houses for sale", HousesForSale.At(HousesForSale.Middle() + HousePlan::Wide / 2, -1.4f),
        {HousesForSale.to - HousesForSale.from - HousePlan::Wide, 3, 2.8f})
        .housesForSale = true;
    add("furniture store", Shops.At(-1.5f, -1), {3, 3, 2}).furnitureStoreEnter = true;
    add("casino", Casino.At(Casino.Middle(), 9), {12, 3, 8}).repairCityAI = true;  // as far as the back wall

    AddSuitcase(scene, HousesForSale.At(Home + 2, -0.9f));

    constexpr float Deep = 30;
    // Goes past the helper above, which would lift the box and add a GeneralTrigger. Its 2 units
    // of height lie between -31 and -29.
    AddVolume(places, "under the town", {0, -Deep, BackStreet / 2}, {400, 2, 400})
        .Add<Hollwick::BoxColliderUnderCity>();
}

}  // namespace Velmora
