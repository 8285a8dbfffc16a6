/*
 * Builds the motel and hands its pieces to the MotelManager. AddMotel makes the manager first,
 * then the rooms, the office, the signs, the guests and the staff, and leaves references to them
 * in the manager or in a spawner. Places come from TownPlan::Motel in the town's coordinates,
 * hence SetPosition for much of what hangs below the motel. People are only described here, by
 * templates that the spawners receive; those of the office workers read the manager's office door,
 * so they can't be made before the office is there.
 */
#include "content/town/Motel.h"

#include <deque>
#include <string>

#include "content/data/Palette.h"
#include "content/furniture/Points.h"
#include "content/furniture/Props.h"
#include "content/furniture/Slender.h"
#include "content/parts/Doors.h"
#include "content/people/PersonLook.h"
#include "content/scenes/Building.h"
#include "content/scenes/PlayMode.h"
#include "content/town/DeviceScreen.h"
#include "content/town/HouseDirt.h"
#include "content/town/MotelBooks.h"
#include "content/town/MotelRoom.h"
#include "content/town/OfficeDesk.h"
#include "content/town/Prints.h"
#include "content/town/SaleBoards.h"
#include "content/town/SolidNumber.h"
#include "content/town/Talks.h"
#include "content/town/TownPlan.h"
#include "engine/animation/Animator.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/render/Light.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/text/NumberFormat.h"
#include "framework/Building/Placeables/Door.h"
#include "framework/UISystem/MessagePlace.h"
#include "legacy/Game/Dialogue/DialogueSystemTrigger.h"
#include "legacy/Game/Hotel/Customer.h"
#include "legacy/Game/Hotel/CustomerSpawner.h"
#include "legacy/Game/Hotel/MotelBuySign.h"
#include "legacy/Game/Hotel/MotelDesk.h"
#include "legacy/Game/Hotel/MotelManager.h"
#include "legacy/Game/Hotel/MotelRoomBuilding.h"
#include "legacy/Game/Hotel/MotelRoomBuySign.h"
#include "legacy/Game/Hotel/MotelRoomUI.h"
#include "legacy/Game/Hotel/MotelSecurityTalk.h"
#include "legacy/Game/Hotel/MotelWorkerSpawner.h"
#include "legacy/Game/Hotel/Room.h"
#include "legacy/Game/Hotel/SecurityAndReception.h"
#include "legacy/Game/House/SaleSign.h"
#include "legacy/Game/People/AI_OpeningDoorConroller.h"
#include "store/Utility/BoneFollower.h"

namespace Velmora {
namespace {

using namespace Hollwick::Motel;
using Engine::SceneObject;
using Engine::Stack;
using Engine::Template;
using Engine::Ui;
using Engine::Vec3;

constexpr int Rooms = 8;
constexpr float Bay = TownPlan::MotelBay, Yard = TownPlan::MotelYard, OfficeDeep = 4.6f;
// Each further room costs more than the one before: the first 1200, the second 1600, the eighth
// 4000.
constexpr int MotelPrice = 3500, FirstRoom = 1200, EachMore = 400;

Engine::Wording Text(const char* entry) { return {"Motel", entry}; }

/// A passage lies between the office and the first room.
Vec3 OfficeAt() { return TownPlan::Motel.At(TownPlan::Motel.from + 1.6f, Yard); }
// Gives the middle of a room, hence the half: room 0 begins 4.6 m from the start of the row and
// its middle lies half a bay further on.
Vec3 RoomAt(int index) {
    return TownPlan::Motel.At(TownPlan::Motel.from + 4.6f + Bay * (static_cast<float>(index) + 0.5f), Yard);
}

// One template for each look, made at the first call and kept until the program ends. A deque
// doesn't move its elements when it grows at the end, so references to them stay valid.
const std::deque<Template>& Guests() {
    static const auto made = [] {
        std::deque<Template> all;
        for (int look = 0; look < PersonLookCount(); ++look) {
            // The look is captured by value, because the function outlives the loop's variable.
            all.emplace_back("Motel guest " + std::to_string(look), [look](SceneObject& object) {
                AddWalkingPerson(object, look);
                // The animator comes from AddWalkingPerson, which therefore has to run first.
                object.Get<Engine::Animator>()->states = StaffMovements();
                object.Add<Customer>();
                object.Add<Hollwick::AI_OpeningDoorConroller>();
            });
        }
        return all;
    }();
    return made;
}

// Stands and talks instead of walking, so there is no set of staff movements and no door to open.
// The conversation can be set only after AddTalkingPerson has added its trigger.
const Template Guard("Motel guard", [](SceneObject& object) {
    AddTalkingPerson(object, LookOf("Guard"));
    object.Get<Hollwick::DialogueSystemTrigger>()->conversation = "MotelSecurity";
    object.Add<Hollwick::MotelSecurityTalk>();
    object.Add<SecurityAndReception>();
});

// What the receptionist and the cleaner have in common.
void BuildOfficeWorker(SceneObject& object, int look) {
    AddWalkingPerson(object, look);
    object.Get<Engine::Animator>()->states = StaffMovements();
    object.Add<SecurityAndReception>();
    // Read when a worker is built, not when the template is defined: by then the manager must
    // exist and AddOffice must have set its door.
    object.Add<Hollwick::AI_OpeningDoorConroller>().door = MotelManager::Instance->officeDoor;
}
const Template Receptionist("Motel receptionist",
                            [](SceneObject& object) { BuildOfficeWorker(object, MotelLooks::Receptionist); });
const Template Cleaner("Motel cleaner", [](SceneObject& object) {
    BuildOfficeWorker(object, MotelLooks::Cleaner);
    // The sponge hangs below an object that follows the bone, so it moves with the hand while the
    // person is animated.
    auto& hand = object.AddChild("hand");
    hand.Add<BoneFollower>().bone = "handR";
    AddModel(hand, "cleaning/sponge", {0, -0.11f, 0});
});

// Works for any sign that has a price, a price text, a question and an interaction text. The same
// price goes to the sign, and into its prompt, so what is shown and what is asked can't differ.
template <class Sign>
SceneObject& AddSign(MotelManager& motel, Vec3 place, int price, const char* what, const char* question) {
    auto& object = AddSaleBoard(motel.Owner(), {}, 0);
    // The board is a child of the motel, but `place` is in the town's coordinates.
    object.SetPosition(place);
    MakeUsable(object);
    auto& sign = object.Add<Sign>();
    sign.buyPrice = price;
    sign.priceText = AddPricePlate(object);
    sign.question = question;
    sign.SetInteractionText(Text(what) + "  " + Engine::FormatDollars(price));
    return object;
}

// --- the office ---------------------------------------------------------------------------------------------------

/// A room that is open to the street.
void AddReception(SceneObject& office) {
    constexpr float Half = Bay / 2, Inside = 1.58f, Deep = 2.9f, Top = 2.46f;
    constexpr float Before = 0.012f;  // its own gables, which are bare
    const auto look = Cloth("#F2CDBB", "navy");
    BlockCarCameraAtFront(AddModel(office, "reception", {}, 0, look));
    AddGable(office, MotelEnd::Left, {-Half - Before, 0, 0}, look);
    AddGable(office, MotelEnd::Right, {Half + Before, 0, 0}, look);
    // Takes two opposite corners; each coordinate of `from` has to be the smaller one, or the size
    // turns negative.
    const auto add = [&office](const char* name, int layer, Vec3 from, Vec3 to) {
        AddSolid(office, name, layer, (from + to) * 0.5f, to - from);
    };
    // "left" is at positive x here, whereas the gable of MotelEnd::Left stands at negative x.
    add("left", Engine::Layers::Wall, {Inside, 0, -Deep}, {Half, Top, 0});
    add("right", Engine::Layers::Wall, {-Half, 0, -Deep}, {-Inside, Top, 0});
    // Fills the depth from 2.9 to 4.6 m, so the room ends well before the building does.
    add("back", Engine::Layers::Wall, {-Half, 0, -OfficeDeep}, {Half, Top, -Deep});
    add("roof", Engine::Layers::Wall, {-Half, Top, -OfficeDeep}, {Half, 2.9f, 0});
    // Its top at 0.1 is the height at which the door, the desk and the workers' posts are placed;
    // a change has to be made in all of them. In front it runs on for 1.4 m, under the posts.
    add("floor", Engine::Layers::Ground, {-Half, -1, -Deep}, {Half, 0.1f, 1.4f});
    for (const float side : {-1.0f, 1.0f}) {
        constexpr Vec3 Post{0.14f, Top, 0.14f};
        // Moved in by half its thickness, so that its outer side is flush with the edge of the
        // bay.
        AddSolid(office, "post", Engine::Layers::Wall, {side * (Half - 0.07f), Top / 2, 1.36f}, Post);
    }
    AddRoomLight(office, {{-Inside, 0.05f, -Deep}, {Inside, Top, 0}}, {{{-Inside, 0}, {Inside, 2.36f}}});
    auto& bulb = office.AddChild("bulb");
    bulb.SetLocalPosition({0, 2, -Deep / 2});
    bulb.Add<Engine::Light>();
}

/// Two leaves of glass.
Trekmont::Door& AddOfficeDoor(SceneObject& office) {
    // Two leaves of 1.55 m make 3.10 in an opening of 3.16, which leaves 3 cm at either side.
    constexpr float HalfDoor = 1.55f, Floor = 0.1f, InTheWall = -0.04f;
    auto& leaf = AddModel(office, "reception/leaf", {HalfDoor, Floor, InTheWall}, 0, Cloth("navy"));
    // The same model, turned round at the opposite side, so that the leaves meet in the middle.
    auto& other = AddModel(office, "reception/leaf", {-HalfDoor, Floor, InTheWall}, 180, Cloth("navy"));
    for (auto* one : {&leaf, &other}) MakeSolid(*one, false);
    // Both leaves belong to one door, so the manager and the workers need to know only this one.
    auto& door = MakeDoor(leaf, &other);
    door.m_LetsOut = true;  // a saved game may begin inside
    return door;
}

// Sets the manager's officeDoor, and so has to be called before any worker is built.
void AddOffice(MotelManager& motel) {
    auto& office = motel.Owner().AddChild("office");
    office.SetPosition(OfficeAt());
    AddReception(office);
    motel.officeDoor = AddOfficeDoor(office);
    auto& desk = office.AddChild("desk");
    desk.SetLocalPosition({0.2f, 0.1f, -0.9f});
    AddModel(desk, "office/desk");
    MakeSolid(desk);
    AddMonitor(desk);
    MakeUsable(desk);
    auto& device = desk.Add<MotelDesk>();
    device.SetInteractionText(Text("Books"));
    const auto screen = AddDeviceScreen(device, "motel screen");
    screen.page.Add<Trekmont::UISystem::MessagePlace>();
    auto& title = Ui::Row(screen.top, "title", 14);
    title.Get<Stack>()->fits = true;
    Ui::AddIcon(title, "icon", "bed", 28, "accent");
    Ui::AddLabel(title, "text", {"General", "Motel"}, 28, "textOnDark");
    // The row was added behind what the top bar already holds; this puts it first.
    title.SetSiblingIndex(0);
    device.window = AddMotelBooks(AddBrightPage(screen));
}

// Gives each of the three workers a spawner and a post of their own, while all of them come in by
// the same point near the start of the row.
void AddStaff(SceneObject& motel) {
    const Vec3 office = OfficeAt();
    auto& way = AddPoint(motel, "staff's way in", {});
    way.SetPosition(TownPlan::Motel.At(TownPlan::Motel.from + 1, 0.5f));
    const auto add = [&](WorkerType type, const Template& worker, Vec3 post, float yaw) {
        auto& spawner = motel.AddChild("staff").Add<MotelWorkerSpawner>();
        spawner.type = type;
        spawner.workerPrefab = worker;
        spawner.workerSpawnPoint = way;
        // The post hangs below its spawner but is then placed in the town's coordinates; its yaw
        // is the way the worker faces there.
        auto& point = AddPoint(spawner.Owner(), "post", {}, yaw);
        point.SetPosition(post);
        spawner.idlePoint = point;
    };
    // The offsets are added along the town's axes, which fits because the office isn't turned.
    // This post is 0.85 m behind the desk's middle, on the raised floor.
    add(WorkerType::Reception, Receptionist, office + Vec3(0.85f, 0.1f, -1.75f), -12);
    // Out in the yard, thus at ground height and without the 0.1 of the office floor.
    add(WorkerType::Security, Guard, office + Vec3(0, 0, Yard - 1.5f), 0);
    add(WorkerType::Cleaner, Cleaner, office + Vec3(-0.42f, 0.1f, -1.62f), 8);
}

}  // namespace

// Starts from a saved object, to which the manager is added before anything else, since the later
// steps fill its fields.
void AddMotel(Engine::Scene& scene) {
    auto& motel = AddSaved(scene, "motel");
    auto& manager = motel.Add<MotelManager>();
    // Rooms are added in order, so a room's place in the list is its index; the signs below are
    // added in the same order and match it.
    for (int i = 0; i < Rooms; ++i) manager.modelSuiteList.emplace_back(AddMotelRoom(motel, i, RoomAt(i)));
    manager.roomWidth = Bay;
    const Vec3 half(Bay / 2, 0, 0);
    manager.model_suite_left = AddMotelEnd(motel, MotelEnd::Left, RoomAt(0) - half);
    // Stands right after the first room, not after the eighth: the two ends enclose a motel of one
    // room.
    manager.model_suite_right = AddMotelEnd(motel, MotelEnd::Right, RoomAt(0) + half);
    AddOffice(manager);
    manager.motelRoomBuilding = AddMotelSite(motel);

    manager.motelBuySign = AddSign<MotelBuySign>(manager, OfficeAt() + Vec3(2.4f, 0, Yard - 0.8f), MotelPrice,
                                                 "Buy the motel", "Buy the motel for");
    for (int i = 0; i < Rooms; ++i) {
        // The same index gives the place and the price: the third room, index 2, costs 1200 + 2 *
        // 400 = 2000.
        auto& room = AddSign<MotelRoomBuySign>(manager, RoomAt(i) + Vec3(0, 0, 1.2f), FirstRoom + EachMore * i,
                                               "Build a room", "Build a room for");
        room.Get<Hollwick::SaleSign>()->Write({"Houses", "Board room"});
        manager.motelRoomSaleSigns.emplace_back(room);
    }
    auto& guests = motel.AddChild("guests").Add<CustomerSpawner>();
    manager.customerSpawner = guests;
    // The size is read before the entry is added, so the ids run 0, 1, 2 and equal both the place
    // in the list and the number of the look.
    for (const auto& guest : Guests())
        manager.customersSettings.push_back({static_cast<int>(manager.customersSettings.size()), guest});
    // Guests have a way in near either end of the row.
    for (const float x : {TownPlan::Motel.from + 1, TownPlan::Motel.to}) {
        auto& point = AddPoint(guests.Owner(), "way in", {});
        point.SetPosition(TownPlan::Motel.At(x, 0.4f));
        guests.spawnPoints.emplace_back(point);
    }
    // Takes the point near the start of the row, so it can be set only once the loop has added it.
    guests.exitPoint = guests.spawnPoints.front();
    AddStaff(motel);
    constexpr float BehindTheBusStop = 2.6f;
    auto& sign = AddModel(motel, "motel/sign", TownPlan::Motel.At(TownPlan::Motel.from - 0.6f, BehindTheBusStop), 25,
                          Print("motel"));
    auto words = AddSolidTexts(sign, {0, 4.2f, 0.143f}, 0.5f, "cream", 2.2f);
    WriteByLanguage(sign, {"motel"}, std::move(words));
    // Covers the lower 4 m, from the ground up; the words at 4.2 m are above it.
    AddSolid(sign, "posts", Engine::Layers::Furniture, {0, 2, 0}, {1.54f, 4, 0.3f});
    BlockCarCamera(sign);
}

// Belongs to the HUD and not to the motel, hence a call of its own. AddDirtMeter's three results
// are told apart only by their order: panel, percentage, bar.
void AddRoomDirtPanel(SceneObject& hud) {
    auto& place = Ui::AddObject(hud, "room dirt");
    auto& ui = place.Add<MotelRoomUI>();
    const auto [panel, percent, bar] = AddDirtMeter(place, 72);
    ui.panelUI = panel;
    ui.dirtyPercentText = percent;
    ui.fillImage = bar;
}

}  // namespace Velmora
