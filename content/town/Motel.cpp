#include "content/town/Motel.h"

#include <deque>
#include <string>

#include "content/data/Palette.h"
#include "content/furniture/Points.h"
#include "content/furniture/Props.h"
#include "content/people/PersonLook.h"
#include "content/scenes/Building.h"
#include "content/scenes/PlayMode.h"
#include "content/screens/HudParts.h"
#include "content/screens/ScreenParts.h"
#include "content/town/BuildingLand.h"
#include "content/town/DeviceScreen.h"
#include "content/town/MotelBooks.h"
#include "content/town/Prints.h"
#include "content/town/Talks.h"
#include "content/town/TownPlan.h"
#include "engine/animation/Animator.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/render/Light.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "legacy/Game/BuildingHouse/BuildProgress.h"
#include "legacy/Game/Dialogue/DialogueSystemTrigger.h"
#include "legacy/Game/Hotel/Guest.h"
#include "legacy/Game/Hotel/GuestSpawner.h"
#include "legacy/Game/Hotel/MotelDesk.h"
#include "legacy/Game/Hotel/MotelManager.h"
#include "legacy/Game/Hotel/MotelRoomUI.h"
#include "legacy/Game/Hotel/MotelSecurityTalk.h"
#include "legacy/Game/Hotel/MotelTrash.h"
#include "legacy/Game/Hotel/MotelWorkerSpawner.h"
#include "legacy/Game/Hotel/Room.h"
#include "legacy/Game/Hotel/SaleSign.h"

namespace Velmora {
namespace {

using namespace Hollwick::Motel;
using Engine::Rect;
using Engine::SceneObject;
using Engine::Stack;
using Engine::Template;
using Engine::Theme;
using Engine::Ui;
using Engine::Vec3;

constexpr int Rooms = 8;
constexpr float Bay = TownPlan::MotelBay, Yard = TownPlan::MotelYard, RoomDeep = 4.6f;
constexpr int MotelPrice = 3500, FirstRoom = 1200, EachMore = 400;

Engine::Wording Text(const char* entry) { return {"Motel", entry}; }

/// From the street's end of the lot to the west: the rooms, then the office.
Vec3 BayAt(int index) {
    return TownPlan::Motel.At(TownPlan::Motel.from + 3 + Bay * (static_cast<float>(index) + 0.5f), Yard);
}

void AddBay(SceneObject& object, const char* wood) {
    AddModel(object, "motel/room", {}, 0, Cloth("#F2CDBB", wood));
    object.SetLayer(Engine::Layers::Wall);
    auto& walls = object.Add<Engine::BoxCollider>();
    walls.SetSize({Bay, 2.9f, RoomDeep});
    walls.SetCentre({0, 1.45f, -RoomDeep / 2});
}

// --- what guests leave, and who they are ---------------------------------------------------------------------------

const std::deque<Template>& Rubbish() {
    static const auto made = [] {
        std::deque<Template> all;
        for (const char* model : {"bottle", "can", "paper", "cup", "apple_core"}) {
            all.emplace_back(std::string("Motel ") + model, [model](SceneObject& object) {
                AddModel(object, std::string("rubbish/") + model);
                object.Add<Engine::BoxCollider>().SetSize({0.28f, 0.24f, 0.28f});
                MakeUsable(object);
                object.Add<MotelTrash>().SetInteractionText({"General1", "Trash"});
            });
        }
        return all;
    }();
    return made;
}

const std::deque<Template>& Guests() {
    static const auto made = [] {
        std::deque<Template> all;
        for (int look = 0; look < PersonLookCount(); ++look) {
            all.emplace_back("Motel guest " + std::to_string(look), [look](SceneObject& object) {
                AddWalkingPerson(object, look);
                object.Get<Engine::Animator>()->states = ShopperMovements();
                object.Add<Guest>();
            });
        }
        return all;
    }();
    return made;
}

const Template Guard("Motel guard", [](SceneObject& object) {
    AddTalkingPerson(object, LookOf("Guard"));
    object.Get<Hollwick::DialogueSystemTrigger>()->conversation = "MotelSecurity";
    object.Add<Hollwick::MotelSecurityTalk>();
});
const Template Receptionist("Motel receptionist", [](SceneObject& object) {
    AddWalkingPerson(object, 9);
    object.Get<Engine::Animator>()->states = StaffMovements();
});
const Template Cleaner("Motel cleaner", [](SceneObject& object) {
    AddWalkingPerson(object, 2);
    object.Get<Engine::Animator>()->states = StaffMovements();
});

// --- rooms --------------------------------------------------------------------------------------------------------

Room& AddRoom(SceneObject& motel, int index) {
    auto& object = motel.AddChild("room " + std::to_string(index + 1));
    object.SetPosition(BayAt(index));
    AddBay(object, index % 2 ? "coral" : "accent");
    auto& room = object.Add<Room>();
    for (const auto& template_ : Rubbish()) room.trashPrefabs.emplace_back(template_);
    constexpr float Porch = 0.11f;
    for (int i = 0; i < room.maxTrashCount; ++i) {
        const auto column = static_cast<float>(i % 6), row = static_cast<float>(i / 6);
        room.trashSpawnList.emplace_back(
            AddPoint(object, "rubbish", {-1.5f + column * 0.58f, Porch, 0.55f + row * 0.75f}, column * 50));
    }
    for (const auto& [x, z, yaw] : {std::array{0.2f, 1.9f, 0.0f}, {-0.9f, 2.2f, 40.0f}, {1.1f, 2.0f, -30.0f}}) {
        room.customer_idle_Points.emplace_back(AddPoint(object, "idle", {x, 0, z}, yaw));
    }
    auto& porch = object.Add<Engine::BoxCollider>();  // who stands there is told how dirty it is
    porch.SetTrigger(true);
    porch.SetSize({Bay, 2, 2.2f});
    porch.SetCentre({0, 1, 1.1f});
    return room;
}

SaleSign& AddSign(SceneObject& parent, Vec3 place, int price, const char* what) {
    auto& object = parent.AddChild("sale sign");
    object.SetPosition(place);
    AddModel(object, "sale/sale_sign", {}, 0, Print("sale"));
    MakeSolid(object, false);
    MakeUsable(object);
    auto& sign = object.Add<SaleSign>();
    sign.buyPrice = price;
    sign.SetInteractionText(Text(what) + "  " + std::to_string(price) + "$");
    return sign;
}

// --- the office ---------------------------------------------------------------------------------------------------

/// A room that is open to the street.
void AddReception(SceneObject& office) {
    constexpr float Half = Bay / 2, Inside = 1.58f, Deep = 2.9f, Top = 2.46f;
    AddModel(office, "reception", {}, 0, Cloth("#F2CDBB", "navy"));
    const auto add = [&office](const char* name, int layer, Vec3 from, Vec3 to) {
        AddSolid(office, name, layer, (from + to) * 0.5f, to - from);
    };
    add("left", Engine::Layers::Wall, {Inside, 0, -Deep}, {Half, Top, 0});
    add("right", Engine::Layers::Wall, {-Half, 0, -Deep}, {-Inside, Top, 0});
    add("back", Engine::Layers::Wall, {-Half, 0, -RoomDeep}, {Half, Top, -Deep});
    add("roof", Engine::Layers::Wall, {-Half, Top, -RoomDeep}, {Half, 2.9f, 0});
    add("floor", Engine::Layers::Ground, {-Half, -1, -Deep}, {Half, 0.1f, 1.4f});
    AddRoomLight(office, {{-Inside, 0.05f, -Deep}, {Inside, Top, 0}}, {{{-Inside, 0}, {Inside, 2.36f}}});
    auto& bulb = office.AddChild("bulb");
    bulb.SetLocalPosition({0, 2, -Deep / 2});
    bulb.Add<Engine::Light>();
}

void AddOffice(SceneObject& motel) {
    auto& office = motel.AddChild("office");
    office.SetPosition(BayAt(-1) + Vec3(0.4f, 0, 0));
    AddReception(office);
    auto& desk = office.AddChild("desk");
    desk.SetLocalPosition({0.2f, 0.1f, -0.9f});
    AddModel(desk, "office/desk");
    AddModel(desk, "office/monitor", {0.05f, 0.76f, -0.14f}, 0, Print("desktop"));
    MakeSolid(desk);
    MakeUsable(desk);
    auto& device = desk.Add<MotelDesk>();
    device.SetInteractionText(Text("Books"));
    const auto screen = AddDeviceScreen(device, "motel screen");
    device.window = AddMotelBooks(AddBrightPage(screen));
}

void AddStaff(SceneObject& motel) {
    const Vec3 office = BayAt(-1);
    auto& way = AddPoint(motel, "staff's way in", {});
    way.SetPosition(TownPlan::Motel.At(TownPlan::Motel.from + 1, 0.5f));
    const auto add = [&](WorkerType type, const Template& worker, Vec3 post, float yaw) {
        auto& spawner = motel.AddChild("staff").Add<MotelWorkerSpawner>();
        spawner.type = type;
        spawner.workerPrefab = worker;
        spawner.workerSpawnPoint = way;
        auto& point = AddPoint(spawner.Owner(), "post", {}, yaw);
        point.SetPosition(post);
        spawner.idlePoint = point;
    };
    add(WorkerType::Reception, Receptionist, office + Vec3(2.2f, 0, 2.1f), 0);
    add(WorkerType::Security, Guard, office + Vec3(0, 0, Yard - 1.5f), 0);
    add(WorkerType::Cleaner, Cleaner, office + Vec3(5, 0, 3), 60);
}

/// What is seen where the next room will stand, while it is built.
void AddSite(SceneObject& motel, MotelManager& manager) {
    auto& site = motel.AddChild("site");
    AddModel(site, "plot/base", {0, 0, -2.2f}).SetLocalScale({0.5f, 1, 0.55f});
    AddModel(site, "plot/hoarding", {0.9f, 0, 2.2f});
    AddModel(site, "motel/room", {}, 0, Hologram({0.45f, 0.93f, 0.86f, 0.30f})).SetLocalScale(1.01f);
    manager.risingRoom = AddModel(site, "motel/room", {}, 0, Cloth("#F2CDBB", "accent"));
    AddBuilder(site, 1, {-1.3f, 0.1f, 0.75f}, 180);
    AddBuilder(site, 7, {1.2f, 0.1f, 0.75f}, 180);
    site.SetActive(false);
    manager.site = site;
    manager.progress = AddBuildProgress(site, {0, 4.1f, 1});
}

void AddDirtBubble(SceneObject& motel) {
    auto& canvas = ScreenParts::AddCanvas(motel, "room dirt", 3);
    auto& page = ScreenParts::AddPage(canvas);
    auto& ui = page.Add<MotelRoomUI>();
    auto& bubble = AddBubble(page, "dirt", "hud");
    bubble.Get<Rect>()->At({0.5f, 1}, {0, -20}).Sized(0, 52);
    bubble.Get<Stack>()->across = Stack::Place::Middle;
    Ui::AddIcon(bubble, "icon", "broom", 24, "accent");
    ui.dirtyPercentText = Ui::AddLabel(bubble, "percent", "", 20, "textOnDark");
    auto& bar = Ui::AddProgress(bubble, "bar", 0, "dangerOnDark");
    bar.Owner().Parent()->Get<Rect>()->Sized(130, 12);
    ui.fillImage = bar;
    ui.panelUI = bubble;
    bubble.SetActive(false);
}

}  // namespace

void AddMotel(Engine::Scene& scene) {
    auto& motel = AddSaved(scene, "motel");
    auto& manager = motel.Add<MotelManager>();
    for (int i = 0; i < Rooms; ++i) manager.modelSuiteList.emplace_back(AddRoom(motel, i));
    AddOffice(motel);
    AddSite(motel, manager);

    auto& front = AddSign(motel, BayAt(-1) + Vec3(2.4f, 0, Yard - 0.8f), MotelPrice, "Buy the motel");
    front.OnPurchased.Add(&manager, &MotelManager::PurhaseMotel);
    manager.motelBuySign = front.Owner();
    for (int i = 0; i < Rooms; ++i) {
        auto& sign = AddSign(motel, BayAt(i) + Vec3(0, 0, 1.2f), FirstRoom + EachMore * i, "Build a room");
        sign.OnPurchased.Add(&manager, &MotelManager::PurchaseNewMotelRoom);
        manager.motelRoomSaleSigns.emplace_back(sign.Owner());
    }
    auto& guests = motel.AddChild("guests").Add<GuestSpawner>();
    for (const auto& guest : Guests()) guests.customersSettings.emplace_back(guest);
    for (const float x : {TownPlan::Motel.from + 1, TownPlan::Motel.to}) {
        auto& point = AddPoint(guests.Owner(), "way in", {});
        point.SetPosition(TownPlan::Motel.At(x, 0.4f));
        guests.spawnPoints.emplace_back(point);
    }
    guests.exitPoint = guests.spawnPoints.front();
    AddStaff(motel);
    AddDirtBubble(motel);
    auto& sign =
        AddModel(motel, "motel/sign", TownPlan::Motel.At(TownPlan::Motel.from - 0.6f, 1.2f), 25, Print("motel"));
    MakeSolid(sign);
}

}  // namespace Velmora
