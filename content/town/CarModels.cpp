/*
 * Turns a small table of car shapes into cars. BuildPlayerCar joins body, plates, wheels, lamps,
 * engine and seat into one object, and PlayerCarTemplate keeps a ready template for each shape.
 * MakeCarSettings then lists the dealer's cars, each with the template of its shape, and the
 * wheels and stickers on offer. A shape's name ties this together: it picks the row in Shapes, the
 * body's model and the template, so a new kind of car needs a row and a matching body.
 */
#include "content/town/CarModels.h"

#include <algorithm>
#include <deque>
#include <string>

#include "content/data/Palette.h"
#include "content/furniture/Points.h"
#include "content/furniture/Props.h"
#include "content/furniture/Slender.h"
#include "content/town/DriverFigure.h"
#include "content/town/Hours.h"
#include "content/town/SolidNumber.h"
#include "content/town/Storage.h"
#include "engine/audio/AudioClip.h"
#include "engine/audio/AudioSource.h"
#include "engine/navigation/NavObstacle.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Rigidbody.h"
#include "engine/render/Light.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Model.h"
#include "engine/render/SolidText.h"
#include "engine/render/Texture.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "legacy/Game/Car/CarController.h"
#include "legacy/Game/Car/CarLamps.h"
#include "legacy/Game/Car/CarLook.h"
#include "legacy/Game/Car/CarSettings.h"
#include "legacy/Game/Car/Headlights.h"
#include "legacy/Game/Car/Plate.h"
#include "legacy/Game/Car/PlayerCar.h"
#include "legacy/Game/Car/PlayerCarData.h"
#include "legacy/Game/City/DayNightLight.h"

namespace Velmora {
namespace {

using Engine::Material;
using Engine::MeshRenderer;
using Engine::SceneObject;
using Engine::Template;

// Each row gives name, half the distance between left and right wheels, z of the front and back
// axles, size, seat and roof. Forwards is positive z: the city car's axles at 1.08 and -1.10 are
// 2.18 apart. Pickup and farm leave out the roof and so get 0.
constexpr CarShape Shapes[] = {
    {"city", 0.70f, 1.08f, -1.10f, {1.6f, 1.5f, 3.58f}, {-0.33f, 0.27f, -0.30f}, -0.51f},
    {"saloon", 0.76f, 1.34f, -1.32f, {1.72f, 1.46f, 4.42f}, {-0.33f, 0.23f, 0.02f}, -0.29f},
    {"taxi", 0.76f, 1.34f, -1.32f, {1.72f, 1.46f, 4.42f}, {-0.33f, 0.23f, 0.02f}, -0.29f},
    {"pickup", 0.80f, 1.42f, -1.42f, {1.8f, 1.66f, 4.68f}, {-0.33f, 0.42f, -0.02f}},
    {"farm", 0.80f, 1.50f, -1.52f, {1.82f, 1.84f, 4.98f}, {-0.33f, 0.48f, 0.22f}},
};

Engine::SolidText& AddNumber(SceneObject& plate) {
    auto& number = AddSolidNumber(plate, {-0.02f, 0, 0.0085f}, 0.105f);
    number.Owner().SetLocalScale({1, 1, 0.3f});
    number.SetWidest(0.41f);
    return number;
}

/// Nobody can stumble over it.
const Template LoosePlate("Loose number plate", [](SceneObject& object) {
    object.SetLayer(Engine::Layers::IgnoreRaycast);
    AddNumber(AddModel(object, "motoring/plate"));
    constexpr float Thin = 0.012f;  // or it might come to stand on its edge
    object.Add<Engine::BoxCollider>().SetSize({0.5f, 0.125f, Thin});
    object.Add<Engine::Rigidbody>().SetMass(2);
});

// End 0 is the front, end 1 the back, where the plate is turned to face away from the car. The
// body must be in look already, since its bounds say how far out to go: with the bumper at z =
// 1.79, the plate's middle comes to 1.798 and its rear face just touches.
void AddPlate(SceneObject& chassis, Hollwick::CarLook& look, std::size_t end) {
    constexpr float Height = 0.36f, HalfThick = 0.008f;
    const auto& bumpers = look.body->mesh->bounds;  // nothing reaches farther
    const float out = end == 0 ? bumpers.max.z + HalfThick : bumpers.min.z - HalfThick;
    auto& object = AddModel(chassis, "motoring/plate", {0, Height, out}, end == 0 ? 0.0f : 180.0f);
    auto& plate = object.Add<Hollwick::Plate>();
    plate.numberPlateTextObject = AddNumber(object);
    plate.plateCarPrefab = LoosePlate;
    look.plates.at(end) = plate;
}

/// Lights for what is ahead of the player's car at night. A picture has room for few lights, so no other car has them.
void AddHeadlights(Hollwick::CarLamps& lamps) {
    auto& object = lamps.Owner();
    auto& headlights = object.Add<Hollwick::Headlights>();
    // With a range of 3 the pools overlap into one strip ahead of the nose: up to 4.5, from 2 to 8
    // and from 7 to 13.
    for (const float ahead : {1.5f, 5.0f, 10.0f}) {
        auto& light = AddPoint(object, "light", {0, 0.8f, ahead}).Add<Engine::Light>();
        light.colour = {1.1f, 0.86f, 0.52f};
        light.range = 3;
        headlights.pools.emplace_back(light.Owner());
    }
    object.Add<Hollwick::DayNightLight>();
}

// The body comes first, because plates, lamps and slices all take their measure from its mesh.
// Lamps, controller and seat are built but left switched off, so a fresh car stands dark and empty
// until other code wakes them.
void BuildPlayerCar(SceneObject& object, const CarShape& shape) {
    auto& look = object.Add<Hollwick::CarLook>();
    auto& chassis = object.AddChild("chassis");
    look.chassis = chassis;
    look.body = AddModel(chassis, "car/" + std::string(shape.model) + "_body").Get<MeshRenderer>();
    for (const std::size_t i : {0, 1}) {
        look.stickers.at(i) = chassis.AddChild("sticker").Add<MeshRenderer>();
        AddPlate(chassis, look, i);
    }
    look.lamps = AddLamps(object, shape, *look.body);
    AddHeadlights(*look.lamps);
    look.lamps->Owner().SetActive(false);
    // AddWheels hands nothing back, so its wheels are found by their place among the children: the
    // four after those already there. A child added to the car between these two steps would be
    // taken for a wheel.
    const auto first = object.ChildCount();
    AddWheels(object, shape);
    for (std::size_t i = 0; i < look.wheels.size(); ++i)
        look.wheels.at(i) = object.Child(first + i).Get<MeshRenderer>();
    look.frontAxle = shape.front;
    look.backAxle = shape.back;

    auto& body = object.Add<Engine::BoxCollider>();
    body.SetSize(shape.size);
    // The car's origin is on the ground, so the box is lifted by half its height: for the city
    // car, 1.5 high, the centre is at 0.75.
    body.SetCentre({0, shape.size.y / 2, 0});
    auto& obstacle = object.Add<Engine::NavObstacle>();
    obstacle.size = shape.size;
    obstacle.centre = body.Centre();
    FitSlices(object, *look.body->mesh, 4);              // over its boot the player can aim at what is behind
    object.Add<Engine::Rigidbody>().SetKinematic(true);  // so that speed traps notice it
    MakeUsable(object);

    auto& controller = object.Add<Hollwick::CarController>();
    controller.size = shape.size;
    controller.frontAxle = shape.front;
    controller.backAxle = shape.back;
    controller.SetEnabled(false);
    auto& engine = AddEngine(object);
    engine.volume = 0.6f;
    auto& car = object.Add<Hollwick::PlayerCar>();
    car.controller = controller;
    car.look = look;
    car.engineSound = engine;
    car.crashSound = object.AddChild("crash").Add<Engine::AudioSource>();
    auto& seat = AddPoint(chassis, "driver's seat", shape.seat);
    seat.SetActive(false);
    seat.Add<DriverFigure>();
    car.seat = seat;
    AddCarBoot(object, shape);
}

/// Templates stay for the whole run.
const Template& PlayerCarTemplate(std::string_view model) {
    // Made on the first call, for all shapes at once. A deque does not move its elements while it
    // grows at the end, so references to them stay good. Each builder refers to its row, which
    // lasts as long as the program because Shapes does.
    static const auto made = [] {
        std::deque<Template> all;
        for (const auto& shape : Shapes)
            all.emplace_back("Player's " + std::string(shape.model),
                             [&shape](SceneObject& object) { BuildPlayerCar(object, shape); });
        return all;
    }();
    // Of returns the row itself, so its distance from the start of Shapes is also the template's
    // index: "pickup" gives 3. A copied shape would break this.
    return made[static_cast<std::size_t>(&CarShape::Of(model) - Shapes)];
}

}  // namespace

// The name has to be one of those in Shapes, spelled exactly alike, since the search result is
// used directly.
const CarShape& CarShape::Of(std::string_view model) { return *std::ranges::find(Shapes, model, &CarShape::model); }

std::shared_ptr<Material> CarPaint(const Material& look) {
    auto lacquer = look.Copy();
    lacquer->metallic = Hollwick::PlayerCarData::Metallic;
    lacquer->smoothness = Hollwick::PlayerCarData::Smoothness;
    return lacquer;
}

// Wheels at negative x are turned half round, so that the same face of the model points outwards
// on both sides. BuildPlayerCar relies on four new children in this order: front -x, front +x,
// back -x, back +x.
void AddWheels(SceneObject& car, const CarShape& shape) {
    for (const float z : {shape.front, shape.back})
        for (const float side : {-1.0f, 1.0f})
            AddModel(car, "car/wheel", {side * shape.axleHalf, Hollwick::CarLook::WheelRadius, z}, side > 0 ? 0 : 180);
}

Hollwick::CarLamps& AddLamps(SceneObject& car, const CarShape& shape, const MeshRenderer& body) {
    constexpr float OverMarkings = 0.03f;  // any higher, and it would lie over the tyres of the car ahead
    auto& object = AddPoint(car, "lamps", {0, 0, shape.size.z / 2});
    auto& beams = AddLamplight(object, "hours/headlights");
    beams.SetLocalPosition({0, OverMarkings, 0});
    auto& lamps = object.Add<Hollwick::CarLamps>();
    lamps.beams = beams.Get<MeshRenderer>();
    // A child of the body, so that what Fit takes from the body's mesh lies in the same frame. It
    // starts disabled, and the lamps look unlit.
    lamps.lit = body.Owner().AddChild("lit lamps").Add<MeshRenderer>();
    lamps.lit->castsShadow = false;
    lamps.lit->SetEnabled(false);
    lamps.Fit(*body.mesh);
    return lamps;
}

Engine::AudioSource& AddEngine(SceneObject& car) {
    auto& engine = car.Add<Engine::AudioSource>();
    engine.clip = Engine::AudioClip::Load("truck_engine");
    engine.loop = true;
    return engine;
}

std::shared_ptr<Hollwick::CarSettings> MakeCarSettings() {
    struct Model {
        const char *name, *year, *picture, *model, *paint;
        int topSpeed, motorRpm;
    };
    static constexpr Model Models[] = {
        {"Pippa", "2009", "hatch", "city", "coral", 165, 5800},
        {"Dorset", "2014", "saloon", "saloon", "navy", 190, 6200},
        {"Caravel", "2016", "estate", "saloon", "sage", 195, 6000},
        {"Mule", "2012", "pickup", "pickup", "mustard", 150, 4800},
        {"Comet", "2021", "sport", "city", "brick", 240, 7400},
        {"Barnaby", "2011", "farm", "farm", "sage", 130, 4200},
    };
    auto settings = std::make_shared<Hollwick::CarSettings>();
    for (const auto& model : Models) {
        Hollwick::Car car;
        car.sprite.texture = Engine::Texture::Load("ui/cars/" + std::string(model.picture) + ".png");
        car.carName = model.name;
        car.year = model.year;
        car.model = model.model;
        // Read before the car is added, so the ID is its place in the list: 0 for Pippa, 5 for
        // Barnaby. Moving a row in Models changes these numbers.
        car.carID = static_cast<int>(settings->carList.size());
        car.isTruck = car.model == "pickup";
        car.isFarmTruck = car.model == "farm";
        car.notCustomizeSuspansion = car.isTruck || car.isFarmTruck;
        car.topSpeed = model.topSpeed;
        car.motorRpm = model.motorRpm;
        car.colour = car.roofColour = Cloth(model.paint)->slots[Material::Main];
        car.carPrefab = PlayerCarTemplate(car.model);
        settings->carList.push_back(car);
    }
    settings->carColorBuyPrice = 400;
    settings->suspansionBuyPrice = 250;
    for (const char* wheel : {"steel", "whitewall", "spokes", "dish"}) {
        auto& part = settings->wheels.emplace_back();
        // The part is in the list by now, hence the minus one: steel gets 0, dish 3. The workshop
        // counts on IDs without gaps when it names its buttons.
        part.ID = static_cast<int>(settings->wheels.size()) - 1;
        part.wheelMesh = Engine::Model::LoadMesh("motoring/" + std::string(wheel));
        part.uiSprite.texture = Engine::Texture::Load("ui/cars/" + std::string(wheel) + ".png");
    }
    for (const char* sticker : {"flower", "star", "bolt", "rocket"}) {
        auto& part = settings->stickers.emplace_back();
        part.ID = static_cast<int>(settings->stickers.size()) - 1;
        part.picture = part.uiSprite.texture = Engine::Texture::Load("ui/stickers/" + std::string(sticker) + ".png");
    }
    return settings;
}

}  // namespace Velmora
