/*
 * Puts the houses that can be bought or let along the streets, together with the market, the
 * customers and the lawyer. PlotBuilder makes one plot: its constructor adds it switched off, the
 * caller sets pose and options, and Build adds points, signs, building and mailbox before
 * switching it on. Build reads the pose and the options, so they have to be set before it.
 * AddHousePlots does this for the town's rows, AddBuiltHouse for the player's own land, and
 * SaveBuildedHouseData records such a house as bought.
 */
#include "content/town/HousePlots.h"

#include <algorithm>
#include <array>
#include <string>

#include "content/data/Palette.h"
#include "content/furniture/Points.h"
#include "content/furniture/Props.h"
#include "content/people/PersonLook.h"
#include "content/scenes/PlayMode.h"
#include "content/town/Garages.h"
#include "content/town/HouseBoard.h"
#include "content/town/HouseDirt.h"
#include "content/town/HouseModels.h"
#include "content/town/HousePeople.h"
#include "content/town/HouseRoom.h"
#include "content/town/SaleBoards.h"
#include "content/town/SolidNumber.h"
#include "content/town/Talks.h"
#include "content/town/TownPlan.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/render/Material.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/SolidText.h"
#include "engine/scene/Scenes.h"
#include "framework/SaveSystem/SaveableObject.h"
#include "legacy/Game/Dialogue/DialogueSystemEvents.h"
#include "legacy/Game/Dialogue/DialogueSystemTrigger.h"
#include "legacy/Game/Garage/GarageDoorController.h"
#include "legacy/Game/House/HouseDoorHelper.h"
#include "legacy/Game/House/HouseEnterExitOpenUI_Trigger.h"
#include "legacy/Game/House/HouseEnterExitTrigger.h"
#include "legacy/Game/House/HouseMailbox.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/House/HouseModel_Features.h"
#include "legacy/Game/House/HouseOwnerSpawnManager.h"
#include "legacy/Game/House/HouseOwnerSpawnPoint.h"
#include "legacy/Game/House/PlayerHouses.h"
#include "legacy/Game/House/PurchasableHouseData.h"
#include "legacy/Game/House/SaleSign.h"
#include "legacy/Game/House/SaleSignInteract.h"
#include "legacy/Game/PaintBrush/HouseWalls.h"
#include "legacy/Game/People/CustomerSpawner.h"
#include "legacy/Game/People/Lawyer.h"
#include "store/Game/StuckTeleport/TownSpawnPoint.h"

namespace Velmora {
namespace {

using Engine::SceneObject;
using Engine::Vec3;
using Hollwick::HouseOwnerSpawnPoint;
using namespace TownPlan;

constexpr int Home = 60;

const Vec3 CityCentre = Shops.At(Shops.Middle());
const Vec3 School{East, 0, BackStreet};  // where that street leaves the town

/// From 0, very far, to 4, next door.
int Nearness(Vec3 from, Vec3 to) {
    // Whole steps of 18 come off 4: a distance of 40 makes 40 / 18 = 2.2, cut to 2, and leaves 2.
    // From 72 on it stays 0. Callers cast the result to enums, whose values have to run the same
    // way.
    constexpr float Step = 18;
    return std::max(0, 4 - static_cast<int>(glm::distance(from, to) / Step));
}

/// Local places are seen from the middle of the front; z leads to the street, and the door is on the left.
class PlotBuilder {
public:
    PlotBuilder(SceneObject& town, int houseNo, int model) : object(AddAsleep(town, houseNo)), model(model) {
        plot.houseNo = houseNo;
    }
    void Build() {
        plot.houseOwnerSpawnPoint = AddPoint(object, "owner", {-0.1f, 0, 1.1f});
        const Vec3 wayHome = HasGarage() ? Vec3(-1.75f, 0, 1.35f) : Vec3(-1.35f, 0, 1.05f);  // round the house's board
        plot.houseOwnerExitPoint = AddPoint(object, "way home", wayHome, 180);
        // In the middle of the door: a home's hinge is at -0.875 and its leaf 0.95 wide, so -0.875
        // - 0.475 = -1.35. The height is that of the sill in HouseRoom.cpp, 0.03 beside a garage
        // and 0.3 otherwise.
        plot.doorway = AddPoint(object, "doorway", {wayHome.x, HasGarage() ? 0.03f : 0.3f, -0.15f});
        for (const float x : {-1.4f, 0.1f, 1.4f})
            plot.stopPoints.emplace_back(AddPoint(object, "viewer", {x, 0, 2}, 180));
        // Measured from where the plot stands now; moving it after Build would leave both
        // distances wrong.
        plot.distanceToSchool = static_cast<Hollwick::HouseSchoolDistance>(Nearness(object.Position(), School));
        plot.distanceToCity = static_cast<Hollwick::HouseCityDistance>(Nearness(object.Position(), CityCentre));
        AddSigns();
        AddBuilding();
        AddMailbox();
        object.SetActive(true);
    }

    SceneObject& object;
    // Has to be declared after object, because members are initialised in the order of their
    // declaration and this one is added to it.
    HouseOwnerSpawnPoint& plot = object.Add<HouseOwnerSpawnPoint>();
    bool hasYard = false;
    const Lot* row = nullptr;  // none when it stands alone

private:
    int model;

    /// Nothing below it wakes before everything is there.
    static SceneObject& AddAsleep(SceneObject& town, int houseNo) {
        auto& made = town.AddChild("house " + std::to_string(houseNo));
        made.SetActive(false);
        return made;
    }
    void AddSigns() {
        // Cars need the way into their garage: there the board stands between that and the door, and is read by people
        // who come along the street. At the other end, it would hide the neighbour's letterbox.
        const bool hasGarage = HasGarage();
        auto& board = AddSaleBoard(object, hasGarage ? Vec3(-1.17f, 0, 0.66f) : Vec3(1.2f, 0, 0.63f),
                                   hasGarage ? 90.0f : 0.0f, {"sale", "rent", "sold"});
        MakeUsable(board);
        board.Add<Hollwick::SaleSignInteract>().plot = plot;
        plot.saleSign = board.Get<Hollwick::SaleSign>();
        plot.saleSign->Hide();

        // Beside a garage the number is over the middle of the door, otherwise next to the hinge.
        // The 0.005 keeps it clear of the wall's face, where it would flicker.
        plot.signNumberText = AddSolidNumber(
            object, hasGarage ? Vec3(-1.775f, 2.45f, 0.005f) : Vec3(-0.48f, 1.66f, 0.005f), 0.2f, "#3A2E39");
    }

    // at() throws for a number without a model. AddHousePlots wraps its numbers round, but
    // AddBuiltHouse passes on what it is given.
    const HousePlan& Plan() const { return HouseModels().at(static_cast<std::size_t>(model)).plan; }
    bool HasGarage() const { return Plan().parts.front() == "garage"; }

    void AddBuilding() {
        const auto& plan = Plan();
        auto& house = AddHouse(object, plan, {}, 0);
        auto& features = house.Add<Hollwick::HouseModel_Features>();
        features.houseModelType = static_cast<Hollwick::HouseModelType>(model);
        plot.houseModelFeatures = features;
        if (hasYard) AddYard(house, plan, plot.houseNo);
        if (row) AddEndWall(house, plan, *row);
        const auto [inside, room, floor] = AddHouseRoom(house, plan, plot.houseNo, plot.isFurnished);
        auto& helper = object.Add<Hollwick::HouseDoorHelper>();
        helper.houseNo = plot.houseNo;
        // Taken by position, so the front has to be the first child of the house, ahead of yard,
        // end wall and room.
        helper.front = house.Child(0);
        helper.inside = inside;
        // AddHouseRoom must have run: it puts the paint of the inner walls on this object, and
        // adds the room's own front, which AddPaint has to find as well.
        inside.Get<Hollwick::HouseWalls>()->outside = AddPaint(house, plan);
        AddHouseDirt(object, plot.houseNo, room, floor);
        if (HasGarage()) AddGarageDoor(house, helper);

        // Both boxes stand on the ground, with their middle at half of 6. The first is wider than
        // the house by 1 on either side; the second is the house's own box, from its front at 0
        // back to -Deep.
        constexpr float High = 6;  // two floors
        AddVolume("around", {0, High / 2, -1}, {HousePlan::Wide + 2, High, HousePlan::Deep + 5})
            .Add<Hollwick::HouseEnterExitTrigger>();
        AddVolume("within", {0, High / 2, -HousePlan::Deep / 2}, {HousePlan::Wide, High, HousePlan::Deep})
            .Add<Hollwick::HouseEnterExitOpenUI_Trigger>();
    }

    void AddGarageDoor(SceneObject& house, Hollwick::HouseDoorHelper& helper) const {
        auto& door = MakeGarageDoor(house);
        door.house = helper;
        auto& saved = door.Owner().Add<Trekmont::SaveableObject>();
        // Made from the house number, so that the same door finds its saved state again in the
        // next session.
        saved.SetGuid(Trekmont::Guid::Of("garage door " + std::to_string(plot.houseNo)));
        saved.dontDestroy = true;
    }

    /// For all that has the colour of its front.
    Hollwick::HouseWalls& AddPaint(SceneObject& house, const HousePlan& plan) const {
        auto& paint = house.Add<Hollwick::HouseWalls>();
        paint.houseNo = plot.houseNo;
        paint.materialID = Hollwick::HousePaintDataHolder::OutsideWalls;
        const auto look = Cloth(plan.wall, plan.wood);
        // The room's open front and its door are made with the same two colours, so they are found
        // here too. The room is switched off by now; without Include they would be missed and keep
        // their old colour when the front is painted.
        for (auto* renderer : house.GetAllInChildren<Engine::MeshRenderer>(Engine::Inactive::Include))
            if (std::ranges::count(renderer->SharedMaterials(), look)) paint.walls.emplace_back(*renderer);
        return paint;
    }

    SceneObject& AddVolume(const char* name, Vec3 middle, Vec3 size) {
        auto& place = AddPoint(object, name, middle);
        // Rays pass through it to what is behind, and as a trigger it stops nobody.
        place.SetLayer(Engine::Layers::IgnoreRaycast);
        auto& volume = place.Add<Engine::BoxCollider>();
        volume.SetSize(size);
        volume.SetTrigger(true);
        return place;
    }

    void AddMailbox() {
        // Beside a garage it is nearer to the door. At the wall it doesn't hide a word of a neighbour's board.
        const Vec3 place{HasGarage() ? -2.45f : -2.32f, 0, 0.24f};
        auto& box = AddPoint(object, "mailbox", place);
        auto& look = AddModel(object, "sale/mailbox", place);  // a separate object: the one that talks turns round
        const auto& bounds = look.Get<Engine::MeshRenderer>()->mesh->bounds;
        // The mesh is on the other object, so the one that gets used needs a box of the mesh's
        // size. Both stand at the same place, which keeps box and model together.
        auto& body = box.Add<Engine::BoxCollider>();
        body.SetSize(bounds.Size());
        body.SetCentre(bounds.Centre());
        MakeUsable(box);
        box.Add<Hollwick::DialogueSystemEvents>();
        box.Add<Hollwick::DialogueSystemTrigger>().conversation = "OwnHouse";
        auto& mailbox = box.Add<Hollwick::HouseMailbox>();
        mailbox.houseNo = plot.houseNo;
        mailbox.plot = plot;
        mailbox.look = look;
    }
};

void AddLawyer(Engine::Scene& scene) {
    auto& person = AddSaved(scene, "lawyer");
    person.SetPose({-6.05f, 0, Shops.front - 0.6f}, Engine::FromEuler({0, FacingSouth, 0}));
    AddStandingPerson(person, LookOf("Lawyer"));
    person.Get<Hollwick::DialogueSystemTrigger>()->conversation = "Lawyer";
    person.Add<Hollwick::Lawyer>().indicator = AddWaitingSign(person, "scales");
}

}  // namespace

HouseOwnerSpawnPoint& AddBuiltHouse(SceneObject& land, int houseNo, int model) {
    // Comes first, so that there is a record for this number when Build wakes the plot.
    Hollwick::PurchasableHouseData::Instance->CreateHouseDataIfNull(houseNo, false);
    PlotBuilder builder(land, houseNo, model);
    // Set before Build, which measures distances from here. hasYard and row keep their defaults,
    // so this house gets neither a yard nor an end wall.
    builder.object.SetLocalPosition({0, 0, -0.6f});
    AddHouseObstacle(builder.object);
    builder.Build();
    return builder.plot;
}

void SaveBuildedHouseData(int houseNo, int paid) {
    auto& record = *Hollwick::PurchasableHouseData::Instance->GetHouse(houseNo);
    record.isBuildableHouse = record.isBuilded = record.isNew = true;
    record.houseInfo.SetDirt(0);
    auto& market = *Hollwick::HouseMarket::Instance;
    // The purchase itself is entered at 0. What was paid for the building is written afterwards,
    // into the entry that Find returns.
    market.TryBuy(houseNo, 0, false);
    market.Find(houseNo)->purchasedPrice = static_cast<float>(paid);
}

void AddHousePlots(Engine::Scene& scene) {
    auto& market = AddSaved(scene, "house market");
    market.Add<Hollwick::HouseMarket>().homeNo = Home;
    market.Add<Hollwick::HouseOwnerSpawnManager>();
    auto& customers = scene.Add("house customers");
    customers.Add<Hollwick::CustomerSpawner>().spawnPointsParent = customers;
    for (const float street : {MainStreet, BackStreet}) {
        for (const float x : {West, East})
            AddPoint(customers, "way into town", {x, 0, street + Road + 1.3f}, x < 0 ? 90 : -90);
    }

    auto& town = scene.Add("houses");
    int model = 0;
    const auto build = [&](const Lot& lot, int houseNo, int index, Hollwick::DistrickType district,
                           float comissionShare) {
        // The count runs on through both rows. With 23 houses and 19 models it starts again at the
        // twentieth, so houses 76 to 79 have the same models as the first four.
        PlotBuilder builder(town, houseNo, model++ % static_cast<int>(HouseModels().size()));
        // The middle of its stretch of the row: index 2 stands 2.5 house widths from the lot's
        // beginning.
        const float x = lot.from + HousePlan::Wide * (static_cast<float>(index) + 0.5f);
        builder.object.SetPose(lot.At(x), Engine::FromEuler({0, lot.yaw, 0}));
        builder.plot.districtName = district;
        builder.plot.comissionShare = comissionShare;
        builder.plot.isFurnished = houseNo == Home;
        builder.hasYard = lot.front == HousesToLet.front;  // the ones that can be seen from behind
        builder.row = &lot;
        builder.Build();
        if (houseNo == Home)
            builder.plot.houseOwnerExitPoint->Add<Game::TownSpawnPoint>().teleportInHomeTutorialOnly = true;
    };
    constexpr std::array OnMainStreet{Home, 41, 42, 43, 61, 62};
    for (int i = 0; i < static_cast<int>(OnMainStreet.size()); ++i)
        build(HousesForSale, OnMainStreet.at(i), i, Hollwick::DistrickType::Mahalle1, 0);
    // Numbers 63 to 79. The first nine, up to 71, are in one district and the other eight in the
    // next.
    for (int i = 0; i < 17; ++i)
        build(HousesToLet, 63 + i, i, i < 9 ? Hollwick::DistrickType::Mahalle2 : Hollwick::DistrickType::Mahalle3,
              0.95f);
    constexpr int Houses = 20;
    // The last three places in the row get buildings without a plot, so they have no number, sign
    // or room and can't be bought. Their plans are 57 to 59 of HousePlan::Numbered, not taken from
    // the models.
    for (int i = 17; i < Houses; ++i) {
        const auto plan = HousePlan::Numbered(40 + i);
        const float x = HousesToLet.from + HousePlan::Wide * (static_cast<float>(i) + 0.5f);
        auto& house = AddHouse(town, plan, HousesToLet.At(x), HousesToLet.yaw);
        AddYard(house, plan, i, i == Houses - 1);
        AddEndWall(house, plan, HousesToLet);
    }
    AddLawyer(scene);
    AddHouseBoard(scene);
}

}  // namespace Velmora
