#include "content/town/BuildingLand.h"

#include <deque>
#include <string>

#include "content/computer/ComputerParts.h"
#include "content/furniture/Points.h"
#include "content/furniture/Props.h"
#include "content/people/PersonLook.h"
#include "content/scenes/PlayMode.h"
#include "content/screens/ScreenParts.h"
#include "content/screens/WindowParts.h"
#include "content/town/DeviceScreen.h"
#include "content/town/HousePlots.h"
#include "content/town/Prints.h"
#include "content/town/Talks.h"
#include "content/town/TownPlan.h"
#include "engine/animation/Animator.h"
#include "engine/physics/Layers.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/LongList.h"
#include "legacy/Game/BuildingHouse/BuildProgress.h"
#include "legacy/Game/BuildingHouse/BuildingHouseSelectUI.h"
#include "legacy/Game/BuildingHouse/ConstructionManager.h"
#include "legacy/Game/BuildingHouse/HouseBuildController.h"
#include "legacy/Game/BuildingHouse/LandSaleSignController.h"
#include "legacy/Game/BuildingHouse/WorkerController.h"
#include "legacy/Game/Devices/Device.h"
#include "legacy/Game/Dialogue/DialogueSystemTrigger.h"
#include "legacy/Game/House/HouseOwnerSpawnPoint.h"

namespace Velmora {
namespace {

using Engine::Rect;
using Engine::SceneObject;
using Engine::Template;
using Engine::Ui;
using Engine::Vec3;
using Hollwick::HouseBuildController;

Engine::Wording Text(const char* entry) { return {"BuildingHouse", entry}; }

const std::deque<Template>& Workers() {
    static const auto made = [] {
        std::deque<Template> all;
        for (const int look : {1, 4, 7, 10}) {
            all.emplace_back("Builder " + std::to_string(look), [look](SceneObject& object) {
                AddWalkingPerson(object, look);
                object.Get<Engine::Animator>()->states = ShopperMovements();
                object.Add<Hollwick::WorkerController>();
            });
        }
        return all;
    }();
    return made;
}

const Template HouseCard("BuildableHouseCard", [](SceneObject& cell) {
    cell.Require<Rect>();
    auto& button = Ui::AddButton(cell, "house", Engine::ControlStyle::Card, "");
    button.Owner().Get<Rect>()->Fill();
    ScreenParts::AddClickSound(button);
});

SceneObject& AddBoard(SceneObject& plot, std::string_view model, const char* print, Vec3 place) {
    auto& board = AddModel(plot, model, place, 0, Print(print));
    MakeSolid(board, false);
    MakeUsable(board);
    return board;
}

void AddChoice(HouseBuildController& site, SceneObject& board) {
    auto& sign = board.Add<Hollwick::Device>();
    sign.SetInteractionText(Text("BuildHouseInteractText"));
    const auto screen = AddDeviceScreen(sign, "building screen");
    auto& panel = Ui::AddBox(screen.page, "panel", {.fill = Engine::Theme::GetColour("surface"), .radius = 24}).Owner();
    panel.Get<Rect>()->At({0.5f, 0.5f}, {0, -30}).Sized(1080, 560);
    const auto sides = WindowParts::AddListAndPanel(panel);
    auto& ui = panel.Add<Hollwick::BuildingHouseSelectUI>();
    ui.houseBuildController = site;
    ui.sign = sign;
    ui.list = WindowParts::AddList(sides.list, "houses", HouseCard, {0, 84});
    Ui::AddLabel(sides.panel, "title", Text("Build a house"), 26);
    ui.selectedRoomText = ComputerParts::AddFigure(sides.panel, Text("Rooms"));
    ui.selectedGrossText = ComputerParts::AddFigure(sides.panel, Text("Floor area"));
    ui.selectedPoolText = ComputerParts::AddFigure(sides.panel, Text("Garage"));
    ui.buildDayTimeText = ComputerParts::AddFigure(sides.panel, Text("Building time"));
    Ui::AddObject(sides.panel, "room").Add<Engine::StackItem>().grow = 1;
    ui.buildSelectedHouseButton = WindowParts::AddMainButton(sides.panel, "build", Text("Build"));
}

void AddManager(HouseBuildController& site) {
    auto& person = site.Owner().AddChild("construction manager");
    person.SetLocalPosition({-4.2f, 0, 1});
    AddTalkingPerson(person, LookOf("Builder"));
    person.Get<Hollwick::DialogueSystemTrigger>()->conversation = "ConstructionManager";
    person.Add<Hollwick::ConstructionManager>().houseBuildController = site;
    site.constructionManager = person;
}

void AddPlot(Engine::Scene& scene, int houseNo, Vec3 place, float yaw) {
    auto& plot = AddSaved(scene, ("plot " + std::to_string(houseNo)).c_str());
    plot.SetPose(place, Engine::FromEuler({0, yaw, 0}));
    auto& site = plot.Add<HouseBuildController>();
    site.houseNo = houseNo;
    for (int house = 0; house < 5; ++house) site.buildableHouseList.push_back({house * 3 + 1, house / 2 + 1});
    for (const char* stage : {"plot/marked", "plot/base", "plot/walls", "plot/roof"})
        site.stages.emplace_back(AddModel(plot, stage));
    for (const auto& worker : Workers()) site.workerPrefab.emplace_back(worker);
    for (const Vec3 corner :
         {Vec3(-3.9f, 0, -1), Vec3(3.9f, 0, -2), Vec3(3.8f, 0, -6.5f), Vec3(-3.9f, 0, -5), Vec3(0.5f, 0, 1)}) {
        site.workPoints.emplace_back(AddPoint(plot, "work", corner, corner.x > 0 ? -90 : 90));
    }
    site.workerGoToExitPoint = AddPoint(plot, "way home", {6.5f, 0, 1.2f});

    auto& sale = AddBoard(plot, "sale/sale_sign", "sale", {0, 0, 0.6f});
    sale.Add<Hollwick::LandSaleSignController>().houseBuildController = site;
    site.landSaleSign = sale;
    auto& board = AddBoard(plot, "plot/board", "plan", {0, 0, 0.7f});
    AddChoice(site, board);
    site.buildSign = board;
    site.circleCanvas = AddBuildProgress(plot, {0, 4.6f, 0.5f});
    AddManager(site);
    site.OnBuilt.Add(&site, [&plot, &site, houseNo](const Hollwick::BuildableHouse& house) {
        if (!plot.GetInChildren<Hollwick::HouseOwnerSpawnPoint>())
            AddBuiltHouse(plot, houseNo, house.houseModel, site.Paid());
    });
}

}  // namespace

Hollwick::BuildProgress& AddBuildProgress(SceneObject& site, Vec3 place) {
    auto& board = site.AddChild("progress");
    board.SetLocalPosition(place);
    auto& canvas = board.Add<Engine::Canvas>();
    canvas.space = Engine::Canvas::Space::World;
    canvas.worldSize = {220, 220};
    canvas.worldScale = 0.006f;
    canvas.facesCamera = true;
    auto& ring = Ui::AddObject(board, "ring").Add<Engine::Ring>();
    ring.Owner().Get<Rect>()->Sized(190, 190);
    ring.colour = Engine::Theme::GetColour("accent");
    ring.track = {0.16f, 0.09f, 0.19f, 0.8f};
    ring.width = 22;
    auto& text = Ui::AddLabel(board, "percent", "", 52, "text");
    text.align = Engine::Align::Centre;
    text.Owner().Get<Rect>()->Fill();
    auto& progress = board.Add<Hollwick::BuildProgress>();
    progress.circleFill = ring;
    progress.circleFillValueText = text;
    return progress;
}

void AddBuildingLand(Engine::Scene& scene) {
    const auto& lot = TownPlan::BuildingLand;
    AddPlot(scene, 17, lot.At(lot.from + 5.5f, 1.6f), lot.yaw);
    AddPlot(scene, 20, lot.At(lot.to - 4.5f, 1.6f), lot.yaw);
}

}  // namespace Velmora
