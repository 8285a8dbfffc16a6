/*
 * Lays out the car dealer's yard and, on Main Street, a speed trap with its police car. The car
 * settings are made first, because the bays and the workshop both read them and so offer the same
 * cars. A car for sale and the board in front of it share one CarStoreInfoSign, and the CarStore
 * remembers where the car stands. What belongs to the yard is placed relative to its lot in the
 * town plan and moves along with it, while the speed trap has a position of its own.
 */
#include "content/town/CarDealer.h"

#include "content/data/Palette.h"
#include "content/furniture/Props.h"
#include "content/furniture/Slender.h"
#include "content/people/PersonLook.h"
#include "content/people/Sign.h"
#include "content/scenes/PlayMode.h"
#include "content/town/CarModels.h"
#include "content/town/CarWorkshop.h"
#include "content/town/DeviceScreen.h"
#include "content/town/SaleBoards.h"
#include "content/town/SolidNumber.h"
#include "content/town/Talks.h"
#include "content/town/TownPlan.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/render/Camera.h"
#include "engine/render/Material.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/SolidText.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Ui.h"
#include "framework/Interaction/Interactable.h"
#include "legacy/Game/Car/CarCam.h"
#include "legacy/Game/Car/CarFigure.h"
#include "legacy/Game/Car/CarLamps.h"
#include "legacy/Game/Car/CarSettings.h"
#include "legacy/Game/Car/CarStore.h"
#include "legacy/Game/Car/CarStoreInfoSign.h"
#include "legacy/Game/Car/OpenMesh.h"
#include "legacy/Game/Car/PoliceCar.h"
#include "legacy/Game/Car/SaveMesh.h"
#include "legacy/Game/Car/SeeThroughCars.h"
#include "legacy/Game/Car/SpeedCheck.h"
#include "legacy/Game/Dialogue/DialogueSystemTrigger.h"
#include "legacy/Game/People/CarSeller.h"
#include "legacy/Utility/ScriptableSingleton/SingletonScriptableInitialize.h"

namespace Velmora {
namespace {

using Engine::SceneObject;

// A reference to the lot and not a copy, so the positions below follow the town plan.
constexpr const auto& Yard = TownPlan::Cars;

/// What it is, what it costs and how fast it goes, for people who stroll past.
void AddFacts(SceneObject& forSale, Hollwick::CarStoreInfoSign& facts) {
    auto& sign = AddSign(forSale, "facts", 2.05f, {460, 212});
    facts.above = sign;
    auto& card =
        Engine::Ui::AddBox(sign, "card", {.fill = Engine::Theme::GetColour("surfaceRaised"), .radius = 26}).Owner();
    card.Get<Engine::Rect>()->Fill();
    auto& column = Engine::Ui::Column(card, "column", 2);
    column.Get<Engine::Rect>()->Fill(20, 16, 20, 16);
    const auto addRow = [&column](const char* name, float size) -> SceneObject& {
        auto& row = Engine::Ui::Row(column, name, 18);
        // The rows come to 64.8, 67.5 and 43.2 high. With two gaps of 2 that makes 179.5 of the
        // 180 the card has left inside its margins, so larger letters need a taller card.
        row.Get<Engine::Rect>()->Sized(0, size * 1.35f);
        row.Get<Engine::Stack>()->along = Engine::Stack::Place::Middle;
        return row;
    };
    auto& name = addRow("name", 48);
    facts.carNameText = Engine::Ui::AddLabel(name, "name", "", 48, "text");
    facts.yearText = Engine::Ui::AddLabel(name, "year", "", 32, "textMuted");
    facts.priceText = Engine::Ui::AddLabel(addRow("price", 50), "price", "", 50, "positive");
    auto& engine = addRow("engine", 32);
    facts.maxKmSpeedText = Engine::Ui::AddLabel(engine, "speed", "", 32, "text");
    facts.maximumMotorRpmText = Engine::Ui::AddLabel(engine, "rpm", "", 32, "text");
}

// Makes a bay for each car in the settings, in their order, so the index of a bay is also the
// index of its car.
void AddBays(SceneObject& object, const Hollwick::CarSettings& settings) {
    auto& store = object.Add<Hollwick::CarStore>();
    constexpr float Apart = 2.7f, Slant = -30;  // a car that turns into the near lane at once passes the next one
    float x = Yard.from + 15.3f;                // beside the garages, past whose wall the first one drives off
    for (const auto& car : settings.carList) {
        auto& forSale = object.AddChild("for sale");
        forSale.SetPose(Yard.At(x, 4.8f), Engine::FromEuler({0, Yard.yaw + Slant, 0}));
        // The paint is made anew for each car, because its two colour slots are filled with that
        // car's own colours.
        auto paint = CarPaint(*Cloth("white"));
        paint->slots[Engine::Material::Main] = car.colour;
        paint->slots[Engine::Material::Second] = car.roofColour;
        auto& model = AddModel(forSale, "car/" + car.model, {}, 0, paint);
        MakeSolidAsSeen(model);  // over the low end of one car he can aim at the next
        MakeUsable(model);
        auto& board = AddSaleBoard(forSale, {0, 0, 2.7f}, 0);
        board.SetLocalScale(LowBoard);
        MakeUsable(board);
        auto& facts = board.Add<Hollwick::CarStoreInfoSign>();
        // Read before the bay is added at the end of the loop, so the first car gets 0 and the
        // number matches its later place in the list.
        facts.car = store.bays.size();
        // Turned by the yaw of the yard alone. The slant of the cars is left out, so this points
        // straight out of the yard and not along the bonnet.
        facts.toStreet = Engine::FromEuler({0, Yard.yaw, 0}) * Engine::Vec3(0, 0, 1);
        AddFacts(forSale, facts);
        auto& use = model.Add<Trekmont::Interactable>();
        facts.itself = use;
        // Passes the use of the car on to the facts on its board. Both hang below the same object,
        // so the captured reference lasts as long as the car does.
        use.m_OnInteractCallback.Add(&facts, [&facts](Trekmont::ICharacter& player) { facts.OnInteract(player); });
        // The yaw is stored with the slant, so position and direction together give the pose in
        // which the car was set up.
        store.bays.push_back({forSale, forSale.Position(), Yard.yaw + Slant});
        x += Apart;
    }
}

void AddFollowView(Engine::Scene& scene) {
    auto& follow = scene.Add("car view");
    auto& camera = follow.AddChild("camera").Add<Engine::Camera>();
    camera.priority = 10;
    camera.blendIn = 0.45f;
    camera.Owner().Add<Hollwick::SeeThroughCars>();
    // The camera starts switched off, while CarCam sits on the parent, which stays on and holds
    // the reference to it.
    camera.Owner().SetActive(false);
    follow.Add<Hollwick::CarCam>().carCam = camera;
}

/// A small copy, for players who have grown fond of their car.
void AddFigure(Engine::Scene& scene) {
    // Height is the top of the plinth, on which the copy stands. At a scale of 0.2 a car 4 long
    // becomes 0.8.
    constexpr float Height = 0.91f, Small = 0.2f;
    auto& plinth = AddStreetThing(scene, "car figure", Yard.At(Yard.to - 0.7f, 2.4f), Yard.yaw, "motoring/plinth",
                                  Cloth("accent"));
    auto& top = plinth.AddChild("top");
    top.SetLocalPosition({0, Height, 0});
    top.SetLocalEuler({0, 90, 0});
    top.SetLocalScale(Small);
    auto& figure = plinth.Add<Hollwick::CarFigure>();
    // The component that takes the shape and the one that shows it sit on the same object, so they
    // share its place, turn and scale.
    figure.caster = top.Add<Hollwick::SaveMesh>();
    figure.shown = top.Add<Hollwick::OpenMesh>();
}

/// At the end of Main Street, where everybody is fast by then.
void AddSpeedTrap(Engine::Scene& scene) {
    // Trap places both the sign and the trigger, and Limit goes both onto the sign and into the
    // check, so the speed that is shown is the speed that counts.
    constexpr float Trap = 47, Limit = 50;
    const auto& shape = CarShape::Of("saloon");
    auto& police = scene.Add("police car");
    police.SetPose({60.5f, TownPlan::Meadow, 8}, Engine::FromEuler({0, 215, 0}));
    const auto& model = AddModel(police, "motoring/police_body", {}, 0, CarPaint(*Cloth("white", "navy")));
    AddWheels(police, shape);
    AddModel(police, "car/driver_0", shape.seat);
    police.SetLayer(Engine::Layers::Furniture);
    auto& body = police.Add<Engine::BoxCollider>();
    body.SetSize(shape.size);
    // Raised by half the height, so that the box stands on the ground instead of sinking halfway
    // into it.
    body.SetCentre({0, shape.size.y / 2, 0});

    auto& sign = AddModel(scene.Add("speed limit"), "motoring/speed_sign", {Trap, 0, -4}, -90);
    MakeSolidAsSeen(sign, false);
    // Without the cast to int the sign would read 50.000000.
    AddSolidNumber(sign, {0, 2.09f, 0.08f}, 0.3f).SetText(std::to_string(static_cast<int>(Limit)));

    auto& across = scene.Add("speed trap");
    across.SetPosition({Trap, 0.8f, TownPlan::MainStreet});
    auto& reach = across.Add<Engine::BoxCollider>();
    // A thin slab across the street. With its middle at 0.8 and a height of 1.6 it starts at the
    // ground, and as a trigger it notices cars without stopping them.
    reach.SetSize({1, 1.6f, 2 * TownPlan::Road});
    reach.SetTrigger(true);
    auto& check = across.Add<Hollwick::SpeedCheck>();
    auto& chaser = police.Add<Hollwick::PoliceCar>();
    chaser.lamps = AddLamps(police, shape, *model.Get<Engine::MeshRenderer>());
    // The word goes on both flanks: side puts it at half the width to the left or right and turns
    // it by 90 degrees, so that it faces outwards.
    for (const float side : {-1.0f, 1.0f}) {
        auto& word = AddSolidNumber(police, {side * shape.size.x / 2, 0.66f, 0.05f}, 0.26f, "navy");
        word.Owner().SetLocalEuler({0, side * 90, 0});
        word.SetWidest(1.5f);
        word.SetText({"CarStore", "Police"});
    }
    check.Police = chaser;
    check.SpeedLimit = Limit;
}

}  // namespace

void AddCarDealer(Engine::Scene& scene) {
    const auto settings = MakeCarSettings();
    // The same settings object goes to the initializer here and to the bays and the workshop
    // below. A second call of MakeCarSettings would give them separate ones.
    scene.Add("car settings").Add<Game::SingletonScriptableInitialize>()._scriptableObjectManagerArray = {settings};
    AddBays(AddSaved(scene, "car dealer"), *settings);
    AddFollowView(scene);
    AddCarWorkshop(scene, *settings);
    AddFigure(scene);
    AddSpeedTrap(scene);
    auto& seller = scene.Add("car seller");
    AddStandingPerson(seller, LookOf("CarSeller"));
    seller.SetPose(Yard.At(Yard.to - 0.4f, 0), Engine::FromEuler({0, Yard.yaw, 0}));
    // The trigger fetched here comes with the person, so AddStandingPerson has to run first.
    seller.Get<Hollwick::DialogueSystemTrigger>()->conversation = "CarSeller";
    seller.Add<Hollwick::CarSeller>();
}

}  // namespace Velmora
