/*
 * Sets up two building plots and hands their parts to a HouseBuildController, which gets house
 * holograms, builders, a site manager, fence pieces, the sale board, the plan board and the
 * progress ring. AddPlot is where these come together: it makes the controller first, because the
 * helpers after it write their results into it. Templates and the hologram material are made at
 * first use and kept in function statics, so both plots draw on the same ones. The plan board
 * carries the screen on which a house is chosen, and two events of the controller lead on to the
 * finished house and to its saved data.
 */
#include "content/town/BuildingLand.h"

#include <array>
#include <deque>
#include <memory>
#include <string>

#include "content/computer/ComputerParts.h"
#include "content/data/Palette.h"
#include "content/furniture/Points.h"
#include "content/furniture/Props.h"
#include "content/furniture/Slender.h"
#include "content/people/PersonLook.h"
#include "content/scenes/PlayMode.h"
#include "content/screens/ScreenParts.h"
#include "content/screens/WindowParts.h"
#include "content/town/HouseModels.h"
#include "content/town/HousePeople.h"
#include "content/town/HousePlots.h"
#include "content/town/Prints.h"
#include "content/town/SaleBoards.h"
#include "content/town/SolidNumber.h"
#include "content/town/Talks.h"
#include "content/town/TownPlan.h"
#include "engine/animation/Animator.h"
#include "engine/animation/AnimatorStates.h"
#include "engine/navigation/NavObstacle.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Ui.h"
#include "legacy/Game/BuildingHouse/BuildLandBuildSign.h"
#include "legacy/Game/BuildingHouse/BuildProgress.h"
#include "legacy/Game/BuildingHouse/BuildableHouseCard.h"
#include "legacy/Game/BuildingHouse/BuildingHouseSelectUI.h"
#include "legacy/Game/BuildingHouse/ConstructionManager.h"
#include "legacy/Game/BuildingHouse/HouseBuildController.h"
#include "legacy/Game/BuildingHouse/HouseHologramController.h"
#include "legacy/Game/BuildingHouse/LandSaleSignController.h"
#include "legacy/Game/BuildingHouse/SitePart.h"
#include "legacy/Game/BuildingHouse/WorkerController.h"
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

// The order counts as well as the numbers: AddPlot derives the second value it stores with a model
// from the model's place in this list.
constexpr std::array Buildable{0, 1, 8, 4, 2};  // house models, from the cheapest to the dearest

Engine::Wording Text(const char* entry) { return {"BuildingHouse", entry}; }

// Builders move like shoppers and can also hammer. The table is built once, and walking and
// standing builders share it.
std::shared_ptr<const Engine::AnimatorStates> BuilderMovements() {
    static const auto states = [] {
        // A copy of the shoppers' table, so that "Nail" is not added to the one the shoppers use.
        auto made = std::make_shared<Engine::AnimatorStates>(*ShopperMovements());
        made->Add("Nail", "Nail").While("Nail");
        return made;
    }();
    return states;
}

/// Each part twice: as it will be, and as a hologram. From the first day on, nobody walks where it will stand.
void BuildHologram(SceneObject& object, const HousePlan& plan) {
    AddHouseObstacle(object);
    object.SetLayer(Engine::Layers::Wall);
    auto& walls = object.Add<Engine::BoxCollider>();
    walls.SetSize({HousePlan::Wide, 3, HousePlan::Deep});
    // The house reaches from the origin back to -Deep, so the centre lies half the depth behind
    // it. 1.5 is half the height of 3, which puts the bottom of the box on the ground.
    walls.SetCentre({0, 1.5f, -HousePlan::Deep / 2});
    const auto light = ConstructionHologram();
    auto& house = object.Add<Hollwick::HouseHologramController>();
    auto& built = object.AddChild("built");
    auto& imagined = object.AddChild("hologram");
    AddHouseModels(built, plan);
    AddHouseModels(imagined, plan);
    // Pairs the two models by index. This relies on AddHouseModels giving both parents one child
    // for each part, in the order of plan.parts.
    for (std::size_t i = 0; i < plan.parts.size(); ++i) house.parts.push_back({built.Child(i), imagined.Child(i)});
    // Inactive children are included, or a part that starts switched off would keep its ordinary
    // material and its shadow.
    for (auto* renderer : imagined.GetAllInChildren<Engine::MeshRenderer>(Engine::Inactive::Include)) {
        renderer->SetSharedMaterial(light);
        renderer->castsShadow = false;
    }
}

// One template for each entry of HouseModels(), in the same order, so the place in this list is
// the number of the model. They are made at the first call and live until the program ends.
const std::deque<Template>& Holograms() {
    static const auto made = [] {
        std::deque<Template> all;
        for (const auto& model : HouseModels()) {
            // The builder holds a reference to the model and not a copy, so the list behind
            // HouseModels() has to live as long as the template. The size is read before the new
            // entry goes in, so the names count from 0.
            all.emplace_back("House hologram " + std::to_string(all.size()),
                             [&model](SceneObject& object) { BuildHologram(object, model.plan); });
        }
        return all;
    }();
    return made;
}

const std::deque<Template>& Workers() {
    static const auto made = [] {
        std::deque<Template> all;
        for (const int look : {1, 4, 7, 10}) {
            all.emplace_back("Builder " + std::to_string(look), [look](SceneObject& object) {
                AddWalkingPerson(object, look);
                // AddWalkingPerson has to run before this line, because the Animator fetched here
                // comes with the person.
                object.Get<Engine::Animator>()->states = BuilderMovements();
                object.Add<Hollwick::WorkerController>();
            });
        }
        return all;
    }();
    return made;
}

constexpr float PhotoShape = 0.625f;  // its height by its width

// A cell of the house list, with the photo above and the name and price below. Photo and texts
// stay empty here; the card component gets references to them, to be filled for a particular
// house.
const Template HouseCard("BuildableHouseCard", [](SceneObject& cell) {
    constexpr float Edge = 8, Words = 62;
    auto& button = WindowParts::BuildCard(cell);
    auto& card = cell.Add<Hollwick::BuildableHouseCard>();
    card.button = button;
    auto& photo = Ui::AddObject(button.Owner(), "photo").Add<Engine::Image>();
    photo.keepAspect = false;
    photo.takesPointer = false;
    photo.cornerRadius = 14;
    // Taken out of the button's stack, so that the margins in the next line decide where the photo
    // lies: 8 on three sides, and 62 kept free for the words.
    photo.Owner().Add<Engine::StackItem>().ignored = true;
    photo.Owner().Get<Rect>()->Fill(Edge, Edge, Edge, Words);
    card.photo = photo;
    auto& words = Ui::Column(button.Owner(), "words", 0);
    words.Add<Engine::StackItem>().ignored = true;
    // The strip for the words is 62 - 6 = 56 high and so stays within the space that the photo
    // leaves free. The negative width makes it 28 narrower than the card.
    words.Get<Rect>()->Across(0, Words - 6).size.x = -28;
    card.name = Ui::AddLabel(words, "name", "", 16, "textMuted");
    card.name->smallestSize = 13;
    card.price = Ui::AddLabel(words, "price", "", 21);
});

// Gives the plan board its screen, with the list of houses beside the details of the chosen one.
// The sign holds the site, the page and the close button, while the selection holds the sign, so
// its way to the site leads through the sign.
void AddChoice(HouseBuildController& site, SceneObject& board) {
    auto& sign = board.Add<Hollwick::BuildLandBuildSign>();
    sign.houseBuildController = site;
    auto& canvas = ScreenParts::AddCanvas(board, "building screen", 12);
    // Switched off from the start, or the sheet would stand open as soon as the scene begins.
    canvas.SetActive(false);
    sign.page = canvas;
    const auto sheet = WindowParts::AddSheet(canvas, "building", "", {1120, 660}, WindowParts::SheetHead::Title);
    sheet.title.SetText(Text("Build a house"));
    sheet.close.key = Engine::KeyCode::Escape;
    sign.closeButton = sheet.close;
    auto& head = *sheet.close.Owner().Parent();
    ComputerParts::AddTownBalance(head);
    // The balance was added to the head after the close button. Moving the button to the last
    // index puts it behind the balance.
    sheet.close.Owner().SetSiblingIndex(head.ChildCount() - 1);
    auto& choice = Ui::AddObject(sheet.page, "choice");
    choice.Add<Engine::StackItem>().ignored = true;
    choice.Get<Rect>()->Fill(-24, -24, -24, 0);  // the sides have margins of their own
    const auto sides = WindowParts::AddListAndPanel(choice);
    auto& ui = choice.Add<Hollwick::BuildingHouseSelectUI>();
    ui.sign = sign;
    ui.list = WindowParts::AddList(sides.list, "houses", HouseCard, {190, 188});
    auto& photo = Ui::AddObject(sides.panel, "photo").Add<Engine::Image>();
    photo.cornerRadius = 16;
    // The height follows from the width the picture is meant for: 296 * 0.625 = 185. Change the
    // 296 if the panel gets another width, or the photo loses its shape.
    photo.Owner().Get<Rect>()->Sized(0, 296 * PhotoShape);
    ui.selectedHouseImage = photo;
    ui.selectedNameText = Ui::AddLabel(sides.panel, "name", "", 24);
    auto& figures = Ui::Column(sides.panel, "figures", 1);
    ui.selectedRoomText = ComputerParts::AddFigure(figures, Text("Inside"));
    ui.selectedGrossText = ComputerParts::AddFigure(figures, Text("Floor area"));
    ui.selectedPoolText = ComputerParts::AddFigure(figures, Text("Garage"));
    ui.buildDayTimeText = ComputerParts::AddFigure(figures, Text("Building time"));
    ui.selectedWorthText = ComputerParts::AddFigure(figures, Text("Worth"));
    ui.selectedRentText = ComputerParts::AddFigure(figures, {"Houses", "Rent"});
    // An empty item that takes up the spare height and so pushes the build button to the bottom of
    // the panel.
    Ui::AddObject(sides.panel, "room").Add<Engine::StackItem>().grow = 1;
    ui.buildSelectedHouseButton = WindowParts::AddMainButton(sides.panel, "build", Text("Build"));
    // The price goes onto the build button itself: this is the button's own label, so writing the
    // price replaces the word "Build".
    ui.selectedHousePriceText = Ui::LabelOf(*ui.buildSelectedHouseButton);
}

// Makes one piece in two versions at the same spot, built and hologram, and a point for the
// builder to work from. The work point lies at negative z, which is the garden side, because the
// pieces face outwards.
Hollwick::SitePart& AddFencePiece(SceneObject& plot, Vec3 place, float yaw, float wide) {
    const auto light = ConstructionHologram();
    constexpr float Piece = 2, ArmsLength = 0.75f;
    auto& object = AddPoint(plot, "fence", place, yaw);
    auto& part = object.Add<Hollwick::SitePart>();
    const auto add = [&](std::shared_ptr<Engine::Material> look) -> SceneObject& {
        // The model is 2 wide and is stretched to the width asked for. With the 2.1 that AddFence
        // passes, the scale is 1.05.
        auto& fence = AddModel(object, "sale/fence", {}, 0, std::move(look));
        fence.SetLocalScale({wide / Piece, 1, 1});
        return fence;
    };
    part.built = add(nullptr);
    // This is done for the built version and not for the hologram, so a piece that is still to be
    // built has nothing solid about it.
    MakeSolid(*part.built);
    part.hologram = add(light);
    part.workPoint = AddPoint(object, "work", {0, 0, -ArmsLength});
    return part;
}

/// Along the garden, one side after the other. Each piece looks away from the house.
void AddFence(HouseBuildController& site) {
    constexpr float Half = 4.2f, Deep = 8.4f;  // with room to work behind the house
    constexpr int Pieces = 4;
    for (const float yaw : {-90.0f, 180.0f, 90.0f}) {
        // Each side becomes an entry of its own in buildableList. The reference is used for this
        // side alone, since adding the next entry may move the earlier ones.
        auto& side = site.buildableList.emplace_back().buildables;
        // With these measures both cases come to 8.4, so a piece is 2.1 wide on all three sides.
        // The fourth side, towards the street, stays open.
        const float length = yaw == 180 ? 2 * Half : Deep, wide = length / Pieces;
        for (int i = 0; i < Pieces; ++i) {
            // The middle of the piece, counted from the start of the side: 1.05, 3.15, 5.25 and
            // 7.35.
            const float along = wide * (static_cast<float>(i) + 0.5f);
            // The back runs across, so 4.2 is taken off and x goes from -3.15 to 3.15 at z = -8.4.
            // For the other two, yaw / 90 is -1 or 1 and picks x = -4.2 or x = 4.2, while the
            // pieces follow one another towards the back.
            const Vec3 place = yaw == 180 ? Vec3(along - Half, 0, -Deep) : Vec3(yaw / 90 * Half, 0, -along);
            side.emplace_back(AddFencePiece(site.Owner(), place, yaw, wide));
        }
    }
}

/// Each plot has its own.
const std::array<Template, 2>& SiteManagers() {
    // The template keeps look as a bare pointer and uses it when a person is made, so it must be a
    // string that lasts, such as a literal. The name is copied.
    static const auto make = [](const char* look, const Engine::Wording& name) {
        return Template(std::string("Site manager ") + look, [look, name](SceneObject& person) {
            AddTalkingPerson(person, LookOf(look));
            person.Get<Hollwick::DialogueSystemTrigger>()->conversation = "ConstructionManager";
            auto& talk = person.Add<Hollwick::ConstructionManager>();
            talk.characterName = name;
            talk.indicator = AddWaitingSign(person, "home");
        });
    };
    static const std::array<Template, 2> managers{make("Builder", {"PlayerNameTable", "ConstructionManager"}),
                                                  make("SiteManager", {"PlayerNameTable", "ConstructionManager2"})};
    return managers;
}

// Lays out a plot around its front: house, land and fence lie at negative z, while the boards, the
// site manager and the way home lie at positive z. The house number also goes into the name of the
// saved object, for example "plot 17", so another number means another name.
void AddPlot(Engine::Scene& scene, int houseNo, const Template& manager, Vec3 place, float yaw) {
    auto& plot = AddSaved(scene, ("plot " + std::to_string(houseNo)).c_str());
    plot.SetPose(place, Engine::FromEuler({0, yaw, 0}));
    auto& site = plot.Add<HouseBuildController>();
    site.houseNo = houseNo;
    auto& houses = site.buildableHouseListSO.buildableHouseList;
    // The size is read before the entry is added, so the second values become 1, 1, 2, 2 and 3 for
    // the models 0, 1, 8, 4 and 2.
    for (const int model : Buildable) houses.push_back({model, static_cast<int>(houses.size()) / 2 + 1});
    // Takes the holograms of all models and not just the buildable ones, so the index here remains
    // the model number.
    for (const auto& hologram : Holograms()) site.houseHologramPrefab.emplace_back(hologram);
    site.houseSpawnPoint = AddPoint(plot, "house", {0, 0, -0.6f});
    site.buildAreaCollider = AddPoint(plot, "land", {});
    auto& land = site.buildAreaCollider->Add<Engine::NavObstacle>();
    land.size = {8.4f, 1, 7.6f};
    // Reaches from z = -0.4 to z = -8 and so ends just inside the back fence at -8.4. Its width of
    // 8.4 goes from one side fence to the other.
    land.centre = {0, 0.5f, -4.2f};
    site.buildStartedObjectParent = AddPoint(plot, "ground", {});
    for (const char* stage : {"plot/marked", "plot/base", "plot/walls"})
        AddModel(*site.buildStartedObjectParent, stage);
    site.buildedObjects = AddPoint(plot, "before the door", {});
    for (const float x : {-2.85f, 2.85f})  // on both sides of the house; the letterbox can be used past the leaves
        MakeSolidAsSeen(AddModel(*site.buildedObjects, "plant/plant_0", {x, 0, -0.5f}, x * 90));
    for (const auto& worker : Workers()) site.workerPrefab.emplace_back(worker);
    AddFence(site);
    site.workerGoToExitPoint = AddPoint(plot, "way home", {6.5f, 0, 1.2f});
    site.constructionManagerPrefab = manager;
    site.constructionManagerIdleStopPoint = AddPoint(plot, "site manager", {-4.2f, 0, 1});

    auto& sale = AddSaleBoard(plot, {0, 0, 0.6f}, 0);
    MakeUsable(sale);
    auto& offer = sale.Add<Hollwick::LandSaleSignController>();
    offer.houseBuildController = site;
    offer.saleSignPriceText = AddPricePlate(sale);
    site.landSaleSignController = sale;
    // The plan board stands almost where the sale board does, at z = 0.7 against 0.6, and the site
    // gets a reference to each.
    auto& board = AddModel(plot, "plot/board", {0, 0, 0.7f}, 0, Print("plan"));
    MakeSolid(board, false);
    MakeUsable(board);
    AddChoice(site, board);
    site.buildSign = board;
    site.circleCanvasGroup = AddBuildProgress(plot, {0, 1.9f, 0.5f});
    // The check keeps a second call from adding the house again once there is an owner's point.
    // Both captured objects belong to this plot, so they last as long as the site that raises the
    // event.
    site.OnBuilt.Add(&site, [&plot, &site](const Hollwick::BuildableHouse& house) {
        if (!site.spawnedHouseOwnerPoint)
            site.spawnedHouseOwnerPoint = AddBuiltHouse(plot, site.houseNo, house.houseModel);
    });
    site.OnFinished.Add(&site, [&site] { SaveBuildedHouseData(site.houseNo, site.Paid()); });
}

}  // namespace

// Hands out one shared material, so a change to it shows on house holograms and fence pieces
// alike. The last number is the opacity, 30 percent.
std::shared_ptr<Engine::Material> ConstructionHologram() {
    static const auto light = Hologram({0.45f, 0.93f, 0.86f, 0.30f});
    return light;
}

// Made from looks that also occur among the walking builders, but as solid persons. The
// isHotelWorker flag is what tells their WorkerController apart from that of the builders on a
// plot.
const std::array<Template, 2>& StandingBuilders() {
    static const auto make = [](int look) {
        return Template("Standing builder " + std::to_string(look), [look](SceneObject& object) {
            AddSolidPerson(object, look);
            object.Get<Engine::Animator>()->states = BuilderMovements();
            object.Add<Hollwick::WorkerController>().isHotelWorker = true;
        });
    };
    static const std::array<Template, 2> builders{make(1), make(7)};
    return builders;
}

Hollwick::BuildProgress& AddBuildProgress(SceneObject& site, Vec3 place) {
    auto& board = site.AddChild("progress");
    board.SetLocalPosition(place);
    auto& canvas = board.Add<Engine::Canvas>();
    canvas.space = Engine::Canvas::Space::World;
    canvas.worldSize = {220, 220};
    // 220 * 0.004 makes the board 0.88 wide in the world.
    canvas.worldScale = 0.004f;
    canvas.maxSizeDistance = 6;  // or a player who steps onto the site would see nothing else
    canvas.facesCamera = true;
    // The radius is half of the 220 that the canvas measures, which rounds the box to a full disc.
    // The ring of 190 leaves a rim of 15 around it.
    Ui::AddBox(board, "disc", {.fill = Engine::Theme::GetColour("hud"), .radius = 110}).Owner().Get<Rect>()->Fill();
    auto& ring = Ui::AddObject(board, "ring").Add<Engine::Ring>();
    ring.Owner().Get<Rect>()->Sized(190, 190);
    ring.colour = Engine::Theme::GetColour("accent");
    ring.track = Engine::Theme::GetColour("surfaceDarkControl");
    ring.width = 18;
    auto& text = Ui::AddLabel(board, "percent", "", 52, "textOnDark");
    text.align = Engine::Align::Centre;
    text.Owner().Get<Rect>()->Fill();
    auto& progress = board.Add<Hollwick::BuildProgress>();
    progress.circleFill = ring;
    progress.circleFillValueText = text;
    return progress;
}

void AddBuildingLand(Engine::Scene& scene) {
    const auto& lot = TownPlan::BuildingLand;
    // The side fences stand 4.2 from the middle of a plot. That leaves 1.3 to the start of the lot
    // here and 0.3 to its end at the other plot, so neither can move far outwards.
    AddPlot(scene, 17, SiteManagers()[0], lot.At(lot.from + 5.5f, 1.6f), lot.yaw);
    AddPlot(scene, 20, SiteManagers()[1], lot.At(lot.to - 4.5f, 1.6f), lot.yaw);
}

}  // namespace Velmora
