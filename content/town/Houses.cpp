/*
 * Turns a house number into a HousePlan, and a plan into a house of models, solids and lights.
 * Numbered works out the plan by arithmetic alone, so nothing has to be stored for a house to come
 * out the same again. AddHouse stacks the plan's parts first and dresses them afterwards; later
 * steps find the parts by their place among the children, so that order has to stay. A house is
 * measured from the middle of its front: x runs along the street, y up, and the building lies at
 * negative z. Yards, end walls and the navigation obstacle are added by separate calls.
 */
#include "content/town/Houses.h"

#include <algorithm>
#include <array>

#include "content/data/Palette.h"
#include "content/furniture/Points.h"
#include "content/furniture/Props.h"
#include "content/furniture/Slender.h"
#include "content/scenes/Building.h"
#include "content/town/Garages.h"
#include "content/town/Hours.h"
#include "content/town/Prints.h"
#include "content/town/SaleBoards.h"
#include "content/town/SolidNumber.h"
#include "content/town/TownPlan.h"
#include "engine/audio/AudioSource.h"
#include "engine/navigation/NavObstacle.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/render/Mesh.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Occluder.h"
#include "engine/render/SolidText.h"
#include "engine/scene/SceneObject.h"
#include "legacy/Game/Interactables/Door.h"

namespace Velmora {
namespace {

// Numbered refers to the entries of these lists by position, so a change of order or length turns
// existing numbers into other houses.
constexpr std::array Grounds{"shop", "shop_wide", "home", "garage", "office"};
// The storey right above a shop is taken from the first two only, so the bay and the balcony have
// to stay behind them.
constexpr std::array Storeys{"shutters", "flowers", "bay", "balcony"};
constexpr std::array Roofs{"cornice", "gable", "dormers", "hip"};
constexpr std::array Walls{"#F0DDBB", "#E9B98F", "#A9C3B4", "#F2CDBB", "#C98772", "#D8CFE0", "#BCD0D6", "#F5E6C8"};
constexpr std::array Woods{"accent", "brick", "navy", "#6F9C6A", "plum", "#8A5F45"};
// The board's name also gives the window's: "books" leads to "window_books", and from there to
// "display_books".
struct Trade {
    const char *board, *letters;
};
constexpr std::array Trades{Trade("books", "cream"), Trade("flowers", "cream"), Trade("bakery", "brick"),
                            Trade("furniture", "cream")};
constexpr std::array Awnings{"mustard", "coral", "accent", "navy"};
// Parts are stacked by these heights, not by the size of their models, so a new model has to keep
// to them.
constexpr float GroundHeight = 3.20f, StoreyHeight = 2.75f;
constexpr const char* PlayersShop = "velmora";
// Shared by the board and the light that falls on it, so that the two stay together.
constexpr Engine::Vec3 BoardPlace{0, GroundHeight + 0.26f, 0.02f};

using Engine::SceneObject;

/// Seen from the street the door is on the right of its window, or in the middle of two.
void AddShopfront(SceneObject& house, const HousePlan& plan) {
    constexpr float Sill = 0.62f, HalfDoor = 0.49f, Before = 0.105f;
    const bool isWide = plan.parts.front() == "shop_wide";
    // Takes what follows the first underscore: "window_books" becomes "display/display_books".
    // Without an underscore, find gives npos, adding one wraps to 0, and the whole name is used.
    const std::string sold = "display/display_" + plan.window.substr(plan.window.find('_') + 1);
    for (const float x : isWide ? std::array{1.48f, -1.48f} : std::array{1.40f, 0.04f})
        AddModel(house, sold, {x, Sill, 0}).Get<Engine::MeshRenderer>()->castsShadow = false;
    AddLamplight(house, "hours/window_spill");

    // The door's origin is at its edge, hence the half width: its middle comes to x = 0 between
    // two windows, or to -1.55 beside the one.
    auto& door = AddModel(house, "house/shop_door", {(isWide ? 0 : -1.55f) + HalfDoor, 0.02f, Before}, 0,
                          Cloth(plan.wall, plan.wood));
    MakeSolid(door, false);
    MakeUsable(door);
    auto& lock = door.Add<Quorvex::Game::Interactables::Door>();
    lock.SetIsLocked(true);
    // A server's name goes before the other cases, in the prompt as well as on the plate; only
    // without one does it matter whether the shop is the player's own.
    const bool isOwn = plan.board == PlayersShop, isServed = !plan.servedBy.IsEmpty();
    lock.SetDescriptionText(isServed ? Engine::Wording("General", "Served outside", {plan.servedBy})
                                     : Engine::Wording("General", isOwn ? "Own shop" : "Deliveries only"));
    lock.hasFirstButton = !isServed;
    lock.m_LockedAnimationRange = 3;  // it hangs in a frame
    lock.m_DoorLocked = {"rattle"};
    auto& sound = door.Add<Engine::AudioSource>();
    sound.spatialBlend = 1;
    lock.m_AudioSource = sound;
    const auto plate = isServed ? Engine::Wording("General", "Ask for", {plan.servedBy})
                                : Engine::Wording("General", isOwn ? "Closed" : "We deliver");
    // Squeezed to a tenth of its depth, so that the letters lie almost flat on the door.
    AddSolidWord(door, plate, {-0.49f, 1.469f, 0.039f}, 0.075f, "charcoal", 0.28f).Owner().SetLocalScale({1, 1, 0.1f});
}

// The player's shop keeps the bare picture. On the others the word is a text of its own in front
// of the board, held to 3.5 m of the house's 5 so that a long translation still fits.
void AddBoard(SceneObject& house, const HousePlan& plan) {
    constexpr float Front = 0.0915f, Size = 0.42f, Widest = 3.5f;
    auto& board = AddModel(house, "house/board", BoardPlace, 0, Print(plan.board, plan.wall, plan.wood));
    if (plan.board == PlayersShop) return;  // a name
    auto& word = AddSolidNumber(board, {0, -0.35f * Size, Front}, Size, plan.letters);
    word.SetWidest(Widest);
    WriteByLanguage(board, {plan.board}, {word}, plan.wall, plan.wood);
}

/// What rises above the kerb, from side to side.
std::vector<Engine::Bounds> BedsOf(const Engine::Mesh& edge) {
    // A triangle counts as soon as one corner reaches this height, and then with its whole box,
    // lower corners included.
    constexpr float Kerb = 0.1f;
    std::vector<Engine::Bounds> beds;
    for (std::size_t i = 0; i < edge.indices.size(); i += 3) {
        const auto corner = [&](std::size_t which) { return edge.vertices[edge.indices[i + which]].position; };
        Engine::Bounds part{corner(0), corner(0)};
        for (const std::size_t which : {1, 2}) part.Include(corner(which));
        if (part.max.y < Kerb) continue;
        // Takes in each bed that the triangle overlaps or touches along x: beds from 0 to 1 and
        // from 2 to 3 become one from 0 to 3 when a triangle spans 0.5 to 2.5. Beds in the list
        // never overlap each other, so growing by one can't reach another that has already been
        // passed over. Depth isn't compared; beds behind one another become one box.
        std::erase_if(beds, [&part](const auto& bed) {
            const bool isOne = bed.min.x <= part.max.x && bed.max.x >= part.min.x;
            if (isOne) part.Include(bed);
            return isOne;
        });
        beds.push_back(part);
    }
    return beds;
}

/// Between the pavement's slabs and the wall. Nobody can tread on the flowers.
void AddEdge(SceneObject& house, const HousePlan& plan) {
    constexpr float High = 0.65f;  // more than a step up from the doorstep
    auto& edge = AddModel(house, "edge/edge_" + plan.parts.front(), {}, 0, Cloth(plan.wall, plan.wood));
    for (auto& bed : BedsOf(*edge.Get<Engine::MeshRenderer>()->mesh)) {
        // Only raises: a bed of 0.3 m becomes 0.65, one of 0.9 stays as it is.
        bed.max.y = std::max(bed.max.y, High);
        AddSolid(edge, "bed", Engine::Layers::Furniture, bed.Centre(), bed.Size());
    }
}

// Wraps round at the end of the list: index 7 of five entries gives entry 2. The index must not be
// negative, since the cast would make a huge number of it.
template <class List>
auto Pick(const List& list, int index) {
    return list[static_cast<std::size_t>(index) % list.size()];
}

/// Keeps people out of climbing plants, where they would see nothing but leaves. Cars turn close by, below that.
void AddClimber(SceneObject& wall) {
    wall.SetLayer(Engine::Layers::Furniture);
    auto& leaves = wall.Add<Engine::BoxCollider>();
    leaves.SetSize({1.6f, 1.1f, 0.3f});
    // Reaches from 1.5 to 2.6 m up and 0.3 m out from the wall, which leaves the space under it
    // free.
    leaves.SetCentre({1.2f, 2.05f, 0.15f});
}

}  // namespace

// The number must not be negative, as it indexes tables directly. House 9, for example, is a
// "home" with a "balcony" storey, a "bay" storey above it and a "cornice", with walls of "#C98772"
// and "plum" wood.
HousePlan HousePlan::Numbered(int i) {
    HousePlan plan;
    // Even numbers become shops, odd ones a home, an office or a garage; the pattern repeats after
    // eight.
    const std::string ground = Pick(Grounds, std::array{0, 2, 1, 4, 0, 3, 1, 2}[static_cast<std::size_t>(i % 8)]);
    const bool isShop = ground.starts_with("shop");
    plan.parts = {ground};
    // The factor 3 walks through the heights in another order than the ground floors, and i / 8
    // moves the start on by one after every eight houses. House 2 lands on entry 6, the zero, and
    // has its roof straight on the ground floor.
    const int high = std::array{1, 2, 1, 2, 2, 1, 0, 1}[static_cast<std::size_t>((i * 3 + i / 8) % 8)];
    // Steps of 3 in a list of four never give the same entry twice running, so the two storeys of
    // a home differ. Above a shop, i / 2 % 2 can only be 0 or 1.
    for (int storey = 0; storey < high; ++storey) {
        // A bay or a balcony would hide the board.
        plan.parts.emplace_back(isShop && storey == 0 ? Pick(Storeys, i / 2 % 2)
                                                      : Pick(Storeys, i + i / 4 + storey * 3));
    }
    // The divided terms shift each cycle now and then, so that the same roof, wall and wood don't
    // come back together after a few numbers.
    plan.parts.emplace_back(Pick(Roofs, i * 3 + i / 5));
    plan.wall = Pick(Walls, i * 3 + i / 7);
    plan.wood = Pick(Woods, i * 5 + i / 6);
    // Other houses keep the empty strings of a fresh plan, which later mean: no board, no light on
    // it and no awning.
    if (isShop) {
        const auto trade = Pick(Trades, i);
        plan.board = trade.board;
        plan.letters = trade.letters;
        plan.window = "window_" + plan.board;
        plan.awning = Pick(Awnings, i / 3);
    }
    return plan;
}

// The roof counts as one more storey: a ground floor, one storey and a roof come to 3.20 + 2.75 +
// 2.75 = 8.70. AddHouse relies on this when it takes the roof off again.
float AddHouseModels(Engine::SceneObject& house, const HousePlan& plan) {
    float up = 0;
    // The house must have no children yet: child i has to be part i, and child 0 the ground floor.
    for (const auto& part : plan.parts) {
        const bool isGround = up == 0;
        const auto look = part == "office" ? Print("window_office", plan.wall, plan.wood) : Cloth(plan.wall, plan.wood);
        AddModel(house, "house/" + part, {0, up, 0}, 0, look);
        up += isGround ? GroundHeight : StoreyHeight;
    }
    if (plan.parts.front() == "garage")
        AddModel(house, "garage_door/garage_door", {0.45f, 0, -0.045f}, 0, Cloth(plan.wall, plan.wood));
    if (!plan.awning.empty()) AddModel(house, "house/awning", {0, 3.02f, 0.06f}, 0, Cloth(plan.awning, "cream"));
    if (!plan.board.empty()) AddBoard(house, plan);
    return up;
}

void AddYard(SceneObject& house, const HousePlan& plan, int number, bool isLast) {
    constexpr std::array Yards{"laundry", "table", "vegetables"};
    // An office counts as a shop here and gets the delivery yard as well.
    const bool isShop = plan.parts.front() != "home" && plan.parts.front() != "garage";
    const auto add = [&](const std::string& model) -> SceneObject& {
        return AddModel(house, "yard/" + model, {}, 0, Cloth(plan.wall, plan.wood));
    };
    add(std::string("yard_") + (isShop ? "delivery" : Pick(Yards, number)));
    MakeSolid(add(number % 3 == 0 ? "back_hedge" : "back_fence"));
    MakeSolid(add("side_fence"));
    if (isLast) {
        // The model's fence stands on one side of the house; moved by a full width, the same one
        // closes the other side.
        auto& end = add("side_fence");
        end.SetLocalPosition({-HousePlan::Wide, 0, 0});
        MakeSolid(end);
    }
    add("lane");
}

// The count of storeys includes the ground floor. `foot` is a copy that climbs with the walls, by
// the same heights as the front, so that the storeys line up.
void AddSideWall(SceneObject& building, Engine::Vec3 foot, int storeys, const std::shared_ptr<Engine::Material>& look) {
    // A foot at x = 0 gets 90, which AddBackWall depends on.
    const float yaw = foot.x < 0 ? -90.0f : 90.0f;
    for (int i = 0; i < storeys; ++i) {
        auto& wall = AddModel(building, i == 0 ? "yard/side_ground" : "yard/side_storey", foot, yaw, look);
        if (i == 0) AddClimber(wall);
        foot.y += i == 0 ? GroundHeight : StoreyHeight;
    }
}

void AddBackWall(SceneObject& building, float back, float wide, int storeys,
                 const std::shared_ptr<Engine::Material>& look) {
    // The point is turned by 90 and AddSideWall adds another 90, so the walls face straight back.
    // In the point's axes z runs along the building: a back 10 m wide gets its two walls at -2.5
    // and 2.5.
    auto& wall = AddPoint(building, "back", {0, 0, back}, 90);
    for (const float along : {-wide / 4, wide / 4}) AddSideWall(wall, {0, 0, along}, storeys, look);
}

void AddEndWall(SceneObject& house, const HousePlan& plan, const TownPlan::Lot& row) {
    constexpr float Near = HousePlan::Wide;
    const float x = house.Position().x;
    // True when less than a full width lies between the house's middle and the end of the row. In
    // a row from 0, a house at 2.5 is the first, while its neighbour at 7.5 is not.
    const bool isWest = x - Near<row.from, isEast = x + Near> row.to;
    if (!isWest && !isEast) return;
    const float side = isEast == (row.yaw == FacingNorth) ? 1.0f : -1.0f;  // seen from the house
    // One less than the parts, because the roof has no side wall: ground floor, storey and roof
    // give two.
    AddSideWall(house, {side * HousePlan::Wide / 2, 0, -HousePlan::Deep / 2}, static_cast<int>(plan.parts.size()) - 1,
                Cloth(plan.wall, plan.wood));
}

/// Belongs to the ground floor, which is switched off while there is a real room behind the door. What lies in a shop's
/// window stays visible.
void MakeSolidOccluder(Engine::SceneObject& ground, const Engine::Bounds& box, float roof) {
    constexpr float WindowDepth = 0.85f;
    auto& walls = ground.Add<Engine::BoxCollider>();
    walls.SetSize(box.Size());
    walls.SetCentre(box.Centre());
    auto& blind = ground.Add<Engine::Occluder>().box;
    blind = box;
    // A roof need not fill its box, and a blind up there would hide what can be seen past it.
    blind.max.y = std::min(box.max.y, roof);
    blind.max.z = -WindowDepth;
}

// The house's origin is on the ground at its front, so the box is moved back by half its depth and
// up by half its height.
void AddHouseObstacle(SceneObject& house) {
    constexpr float High = 2;
    auto& obstacle = house.Add<Engine::NavObstacle>();
    obstacle.size = {HousePlan::Wide, High, HousePlan::Deep};
    obstacle.centre = {0, High / 2, -HousePlan::Deep / 2};
}

Engine::SceneObject& AddHouse(Engine::SceneObject& parent, const HousePlan& plan, Engine::Vec3 place, float yaw) {
    auto& house = parent.AddChild("house");
    house.SetLocalPosition(place);
    house.SetLocalEuler({0, yaw, 0});
    const float up = AddHouseModels(house, plan);
    for (std::size_t i = 0; i < plan.parts.size(); ++i) AddLitWindows(house.Child(i), plan.parts[i]);
    if (!plan.board.empty()) AddLamplight(house, "hours/board_wash").SetLocalPosition(BoardPlace);
    if (plan.parts.front().starts_with("shop")) AddShopfront(house, plan);
    AddEdge(house, plan);
    const bool hasGarage = plan.parts.front() == "garage";
    const Engine::Bounds all{{-HousePlan::Wide / 2, 0, -HousePlan::Deep}, {HousePlan::Wide / 2, up, 0}};
    auto& ground = house.Child(0);
    ground.SetLayer(Engine::Layers::Wall);
    BlockCarCameraAtFront(ground);
    // These stand out from the front. Find gives null for those that a house lacks, and one of
    // each kind is enough, as Numbered never gives a house two bays or two balconies.
    for (const char* part : {"awning", "balcony", "bay"})
        if (auto* front = house.Find(part)) BlockCarCameraAtFront(*front);
    // Taking one storey off the height leaves out the roof: 8.70 becomes 5.95. A garage needs
    // several boxes, and the ground floor then carries a collider and an occluder for each.
    for (const auto& box : hasGarage ? SolidAroundGarage(up) : std::vector{all})
        MakeSolidOccluder(ground, box, up - StoreyHeight);
    if (hasGarage) FitGarage(house);
    return house;
}

}  // namespace Velmora
