/*
 * Defines the templates for shelves, a rail, a table, mannequins and storage boxes, each with a
 * function that fills an object with its parts. The builders first make the body and its
 * colliders, then call MakeDisplay for the standing points, and then add slots, which read those
 * points. Shelves, rail, table and mannequins get their slots from AddSlot; a storage box is
 * itself its single slot and sets the fields by hand. Heights and widths are shared between the
 * colliders and the slots, so they must match the models.
 */
#include <string>

#include "content/data/Palette.h"
#include "content/furniture/DisplayParts.h"
#include "content/furniture/Furniture.h"
#include "content/furniture/FurnitureParts.h"
#include "engine/navigation/NavObstacle.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Occluder.h"
#include "engine/render/SolidText.h"
#include "engine/scene/SceneObject.h"
#include "framework/Interaction/AimPassThrough.h"
#include "legacy/Utility/OutlinableZumo.h"
#include "store/Game/Buildable/BuildableGround.h"
#include "store/Game/Buildable/CanBePutStandPlaceable.h"
#include "store/Game/Buildable/StandPlaceable.h"
#include "store/Game/Carryable/Carryable.h"
#include "store/Game/Opener/BoxOpenable.h"
#include "store/Game/PlaceableController/Compartment.h"
#include "store/Game/PlaceableController/MannequinHairController.h"
#include "store/Game/PlaceableController/PileAimCollider.h"
#include "store/Game/PlaceableController/PlaceableAreaController.h"
#include "store/Game/PlaceableController/PlaceableInteract.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/Game/PlaceableController/SignController.h"
#include "store/Game/PlaceableController/StorageBoxSign.h"
#include "store/Game/PlaceableController/StoredGoods.h"
#include "store/Game/Products/ProductPoses.h"

/// The furniture that shows or keeps goods.
namespace Velmora::Furniture {
namespace {

using Engine::SceneObject;
using Engine::Template;
using Engine::Vec3;
using Game::PersonType;
using Game::PlaceableType;
using Game::ProductsLocation;

// Boards are 0.348 apart, which is Headroom plus the 0.028 of a board in BuildShelf. A change to
// one of these needs a change to the others.
constexpr float Boards[] = {0.130f, 0.478f, 0.826f, 1.174f, 1.522f};
constexpr float BoardDepth = 0.4f, Headroom = 0.32f;
const std::vector<Vec3> InFront = {{-0.3f, 0, 0.52f}, {0.3f, 0, 0.52f}};

/// The x of each of `count` things side by side.
float Spread(int index, int count, float spacing) {
    // Centred on 0: four things 0.28 apart stand at -0.42, -0.14, 0.14 and 0.42, and a single one
    // stands at 0.
    return (static_cast<float>(index) - static_cast<float>(count - 1) * 0.5f) * spacing;
}

/// Room for three customers in front, and for three behind.
std::vector<Vec3> OnBothSides(float distance) {
    constexpr float Apart = 0.64f;
    std::vector<Vec3> places;
    for (const float z : {distance, -distance}) {
        for (int i = 0; i < 3; ++i) places.emplace_back(Spread(i, 3, Apart), 0, z);
    }
    return places;
}

/// Boards with `count` slots side by side. The boxes to aim at stand out a little, or the shelf would be hit first.
void BuildShelf(SceneObject& object, const char* model, PlaceableType type, int count, SlotRecipe slot) {
    BuildFurniture(object, model);
    // Takes the first child for the model, so this has to stay ahead of MakeDisplay and AddSlot,
    // which add children of their own.
    object.Child(0).Add<Engine::Occluder>().box = {{-0.56f, 0.15f, -0.198f}, {0.56f, 1.86f, -0.186f}};  // its back
    auto& display = MakeDisplay(object, {.placeableType = type}, InFront);
    constexpr float Width = 1.12f, Proud = 0.004f, Board = 0.028f;
    const float spacing = Width / static_cast<float>(count);
    // The box reaches from 0.028 below the board's surface to 0.32 above it, where the box of the
    // next board begins. So the slots cover the whole front without gaps or overlaps. With four
    // slots each is 0.28 wide, with two 0.56.
    slot.reachSize = {spacing, Headroom + Board, BoardDepth};  // with the edge that has its label
    slot.reachCentre = {0, (Headroom - Board) / 2, Proud};
    for (const float board : Boards) {
        for (int i = 0; i < count; ++i) {
            slot.place = {Spread(i, count, spacing), board, 0};
            auto& added = AddSlot(display, slot);
            added.Owner().Add<Game::Compartment>();
            AddSign(added, {0, -0.016f, BoardDepth / 2});
            if (type != PlaceableType::Shoes) continue;
            // Shoe boxes move 0.13 to the left of the slot's middle to make room for a pair beside
            // them. The shoe points are seen from the shifted box, so Aside * 2 brings the pair to
            // 0.13 on the right: the left shoe is 0.208 from the box and 0.078 from the middle.
            constexpr float Aside = 0.13f;
            for (auto& point : added.placePointList)
                point->SetLocalPosition(point->LocalPosition() - Vec3(Aside, 0, 0));
            AddShoePoints(added, {Aside * 2 - 0.052f, 0, -0.04f}, 0, {Aside * 2 + 0.052f, 0, -0.04f}, 0);
        }
    }
}

/// The player aims at its thin pipes and at its board. For anything that bumps into it, it stays one block.
void OpenRail(SceneObject& object) {
    constexpr float Height = 1.5f, Side = 0.75f, Thick = 0.035f;
    object.Add<Trekmont::AimPassThrough>();
    auto& reach = object.AddChild("frame");
    reach.SetLayer(Engine::Layers::Display);
    // Takes half sizes, as the bars are given by their middle and their reach to each side; an
    // upright centred at 0.75 with half of 1.5 stands on the floor and ends at the top bar.
    const auto add = [&reach](Vec3 centre, Vec3 half) {
        auto& box = reach.Add<Engine::BoxCollider>();
        box.SetCentre(centre);
        box.SetSize(half * 2.0f);
    };
    add({0, Height, 0}, {Side, Thick, Thick});
    add({0, 0.15f, 0}, {Side, Thick, 0.07f});
    for (const float x : {-Side, Side}) add({x, Height / 2, 0}, {Thick, Height / 2, Thick});
}

void BuildRail(SceneObject& object) {
    BuildFurniture(object, "rail");
    constexpr float Depth = 0.28f;  // nobody bumps into its feet
    // Needs the box collider from BuildFurniture. Width and height stay as they are; just the
    // depth is replaced.
    auto& body = *object.Get<Engine::BoxCollider>();
    body.SetSize({body.Size().x, body.Size().y, Depth});
    OpenRail(object);
    auto& display = MakeDisplay(
        object, {.placeableType = PlaceableType::Shelf, .placeablePose = Game::ProductPoses::Hung, .hasHanger = true},
        OnBothSides(0.6f));
    constexpr int Groups = 3, InGroup = 4;
    // A group is 0.47 wide, so the groups start at x = -0.635, -0.165 and 0.305, and the last
    // hanger is at 0.635, which keeps the rail symmetric. Hangers are 0.11 apart within a group
    // and 0.14 from one group to the next.
    constexpr float Top = 1.514f, Spacing = 0.11f, Group = Spacing * InGroup + 0.03f;
    for (int i = 0; i < Groups; ++i) {
        const float left = Spread(i, Groups, Group) - Spacing * (InGroup - 1) / 2;
        auto& slot = AddSlot(display, {.place = {left, Top, 0},
                                       .capacity = InGroup,
                                       .step = {Spacing, 0, 0},
                                       .reachSize = {Group - 0.01f, 1.1f, Depth + 0.02f},
                                       .reachCentre = {Spacing * (InGroup - 1) / 2, -0.5f, 0},
                                       .hasPose = true});
        slot.Owner().Add<Game::PileAimCollider>();
        // Seven turns for groups of four, so the pattern shifts from group to group: the second
        // begins with 1, 5, -1, 4. Neighbours differ, also where the list starts again.
        constexpr float Turns[] = {4, -2, 2, -4, 1, 5, -1};  // no two hang quite alike
        for (int j = 0; j < InGroup; ++j)
            slot.placePointList[static_cast<std::size_t>(j)]->SetLocalEuler({0, Turns[(i * InGroup + j) % 7], 0});
        AddSign(slot, {Spacing * (InGroup - 1) / 2, 0.02f, 0.012f});
    }
}

void BuildTable(SceneObject& object) {
    auto& stand = BuildFurniture<Game::StandPlaceable>(object, "table");
    object.Add<Game::BuildableGround>().buildArea = Game::BuildArea::Stand;
    auto& display = MakeDisplay(object, {.placeableType = PlaceableType::Shelf}, OnBothSides(0.74f));
    // Has to follow MakeDisplay, which adds the points that are read here.
    stand.ItemTakePoints = StandingPointsOf(object);  // also for things that are put on it
    constexpr float Top = 0.8f, Edge = 0.427f, Row = 0.2f;
    for (const float side : {1.0f, -1.0f}) {
        constexpr int Piles = 5;
        for (int i = 0; i < Piles; ++i) {
            // Five piles on each long side, 0.28 apart. The box is 0.39 deep around z = 0.2, so it
            // ends 0.005 short of the table's middle and the two rows do not overlap. Its height
            // is given as 0, and Fit is called as soon as the slot exists.
            auto& slot = AddSlot(
                display,
                {.place = {Spread(i, Piles, 0.28f), Top, Row * side}, .capacity = 6, .reachSize = {0.27f, 0, 0.39f}});
            slot.Owner().Add<Game::PileAimCollider>().Fit(slot);
            AddSign(slot, {0, -0.016f, (Edge - Row) * side}, side > 0 ? 0 : 180);
        }
    }
}

// Where a shoe stands and how it is turned, seen from the figure's origin, because the slot for
// shoes and its first place both lie there.
struct Foot {
    Vec3 place;
    float yaw;
};
// What differs between the mannequins. The model is the first part of a path: with a half figure
// it leads to "mannequin_woman/half_body".
struct Figure {
    std::string model;
    PersonType person;
    Foot left, right;
};
const Figure Woman{
    "mannequin_woman", PersonType::Woman, {{-0.088f, 0.03f, -0.005f}, -15}, {{0.112f, 0.03f, 0.079f}, 21}};
const Figure Man{"mannequin_man", PersonType::Man, {{-0.14f, 0.03f, 0.072f}, -23}, {{0.107f, 0.03f, -0.003f}, 15}};

/// All of a figure, or what is above the hips.
void BuildMannequin(SceneObject& object, const Figure& figure, bool isHalf = false) {
    const std::string part = isHalf ? "/half_" : "/";
    AddModel(object, figure.model + part + "body");
    AddModel(object, figure.model + part + "stand");
    object.SetLayer(Engine::Layers::Furniture);
    object.Add<Trekmont::AimPassThrough>();  // the player aims at its slots
    auto& body = object.Add<Engine::BoxCollider>();
    body.SetSize({0.42f, 1.8f, 0.42f});  // as wide as its foot
    body.SetCentre({0, 0.9f, 0});
    // Wider than the collider, 0.6 by 0.5 against 0.42 by 0.42, so that people who find their way
    // round it keep some distance.
    auto& obstacle = object.Add<Engine::NavObstacle>();
    obstacle.size = {0.6f, 1.8f, 0.5f};
    obstacle.centre = {0, 0.9f, 0};

    auto& placeable = object.Add<Game::CanBePutStandPlaceable>();
    MakeMovable(placeable);
    MakePackable(object);
    placeable.buildArea = Game::BuildArea::ShopArea | Game::BuildArea::StorageArea | Game::BuildArea::MannequinStand;
    auto& display = MakeDisplay(object,
                                {.placeableType = PlaceableType::Mannequin,
                                 .placeablePersonType = figure.person,
                                 .placeablePose = Game::ProductPoses::Worn,
                                 .isHalfMannequin = isHalf},
                                {{0, 0, 0.9f}, {0.7f, 0, 0.5f}, {-0.7f, 0, 0.5f}});
    struct Part {
        ProductsLocation location;
        float from, to, width, depth;  // as slim as it is, or it would hide its neighbour
    };
    // The parts follow each other without gaps from the floor to 1.88: shoes up to 0.2, lower body
    // to 0.95, upper body to 1.52, hat above. Moving one limit means moving the same limit of its
    // neighbour.
    constexpr Part Body[] = {{ProductsLocation::UpperBody, 0.95f, 1.52f, 0.48f, 0.24f},  // dresses go to the first
                             {ProductsLocation::LowerBody, 0.2f, 0.95f, 0.4f, 0.26f},
                             {ProductsLocation::Shoes, 0, 0.2f, 0.44f, 0.34f},
                             {ProductsLocation::Hat, 1.52f, 1.88f, 0.3f, 0.3f}};
    for (const auto& [location, from, to, width, depth] : Body) {
        // Drops the parts that end below 1 m, which are lower body and shoes; a half figure keeps
        // upper body and hat.
        if (isHalf && to < 1) continue;
        // The slot stays at the figure's origin, and just its box is raised to the part of the
        // body. With hasPose set, AddSlot goes by the middle of that box: 0.1 for shoes gives
        // Down, 0.575 Mid, 1.235 Up and 1.7 High.
        auto& slot = AddSlot(display, {.reachSize = {width, to - from, depth},
                                       .reachCentre = {0, (from + to) / 2, 0.03f},
                                       .location = location,
                                       .hasPose = true});
        const auto& [left, right] = std::pair(figure.left, figure.right);
        if (location == ProductsLocation::Shoes) AddShoePoints(slot, left.place, left.yaw, right.place, right.yaw);
        // The hair belongs to the figure, while its controller sits on the slot for hats. A man's
        // hat slot gets neither.
        if (location != ProductsLocation::Hat || figure.person != PersonType::Woman) continue;
        slot.Owner().Add<Game::MannequinHairController>().hairModel = AddModel(object, figure.model + "/hair");
    }
}

/// Two halves, which hang down at the sides while it is open.
void AddLid(SceneObject& object, const std::shared_ptr<Engine::Material>& colours) {
    // A turn of 262 degrees ends in the same pose as one of 98 the other way, but leads up and
    // over the rim to the outside instead of down through the box. The sign of side mirrors the
    // turn, and the left flap is the same model turned by 180.
    constexpr float Rim = 0.236f, Height = 0.25f, Down = 262;
    auto& lid = object.Add<Game::BoxOpenable>();
    lid.openSound = {"box_open"};
    lid.closeSound = {"box_close"};
    for (const float side : {-1.0f, 1.0f}) {
        auto& hinge = object.AddChild("hinge");
        hinge.SetLocalPosition({side * Rim, Height, 0});
        AddModel(hinge, "storage_flap", {}, side > 0 ? 0 : 180, colours);
        lid.flaps.push_back({hinge, {0, 0, -side * Down}});
    }
}

void BuildStorageBox(SceneObject& object, const std::shared_ptr<Engine::Material>& colours) {
    AddModel(object, "storage_box/storage_box", {}, 0, colours);
    MakeSolid(object);
    constexpr float Weight = 3;
    MakeLoose(object, Weight);
    auto& carryable = object.Add<Game::Carryable>();
    carryable.playerActionType = Inputs::PlayerActionType::PlaceableAndCarryable;
    carryable.canBeThrow = true;
    carryable.carryMoveLocalEuler = {-24, 0, 0};  // so that he sees what is in it
    PrepareCarrying(carryable);
    auto& placeable = object.Add<Game::CanBePutStandPlaceable>();
    placeable.buildArea = Game::BuildArea::All;
    placeable.connectType = Game::PlaceableConnectType::Stand | Game::PlaceableConnectType::StorageShelf;
    placeable.snapToPivotSystem = true;
    PreparePlacing(placeable);

    auto& display = MakeDisplay(object, {.placeableType = PlaceableType::StorageBox},
                                {{0, 0, 0.7f}, {0, 0, -0.7f}, {0.7f, 0, 0}, {-0.7f, 0, 0}});
    // The slot is on the box itself, without AddSlot, so the whole box is what the player aims at.
    // What AddSlot would fill in, such as standing points and the kind of reach, is therefore set
    // below.
    auto& slot = object.Add<Game::PlaceableInteractInfo>();
    constexpr int Capacity = 20;  // two packs
    auto& inside = object.AddChild("inside");
    inside.SetLocalPosition({0, 0.02f, 0});
    inside.SetLocalEuler({0, 90, 0});  // as goods fit in
    auto& goods = inside.Add<Game::StoredGoods>();
    goods.top = inside.AddChild("place");
    goods.capacity = Capacity;
    goods.room = {0.29f, 0.25f, 0.37f};
    slot.storedGoods = goods;
    // All twenty entries refer to the same object. The list's length gives the capacity, and it
    // must stay equal to goods.capacity, which comes from the same constant.
    slot.placePointList.assign(Capacity, goods.top);
    slot.productsLocation = ProductsLocation::Shoes;  // takes these too
    slot.takeItemAnimType = Game::TakeItemType::Down;
    slot.itemTakePoints = StandingPointsOf(object);
    display.placeableInteractInfoList = {slot};
    auto& interact = object.Add<Game::PlaceableInteract>();
    interact.interactType = Trekmont::InteractionType::StorageBox;
    interact.carryOnInteract = true;

    // Label and count share this tilt so that both lie flat on the same slanting side.
    const Vec3 alongTheSide{4.5f, 0, 0};
    auto& label = AddModel(object, "sign/box", {-0.015f, 0.13f, 0.1605f});
    label.SetLocalEuler(alongTheSide);
    label.Get<Engine::MeshRenderer>()->SetSharedMaterials({Cloth("cream"), Cloth("cream")});
    auto& count = object.AddChild("count");
    count.SetLocalPosition({0.1f, 0.11f, 0.159f});
    count.SetLocalEuler(alongTheSide);
    auto& text = count.Add<Engine::SolidText>();
    text.SetFontSize(0.07f);
    count.Require<Engine::MeshRenderer>().SetSharedMaterial(Cloth("charcoal", "charcoal"));
    auto& sign = object.Add<Game::StorageBoxSign>();
    sign.productMeshRenderer = label.Get<Engine::MeshRenderer>();
    sign.countText = text;
    auto& signs = object.Add<Game::SignController>();
    // Goes into the list for storage boxes, not into the one that AddSign fills for a row's label.
    signs.storageBoxSign.push_back(sign);
    slot.signController = signs;
    slot.signInfoOutlinableInfo = label.Add<OutlinableZumo>();
}

}  // namespace

// Five boards with four slots of six make 120 places. The default step of 0.04 puts the sixth
// product 0.2 above the board, within the headroom.
const Template ClothesShelf("ClothesShelf", [](SceneObject& object) {
    BuildShelf(object, "shelf", PlaceableType::Shelf, 4, {.capacity = 6});
});
const Template HatShelf("HatShelf", [](SceneObject& object) {
    BuildShelf(object, "hat_shelf", PlaceableType::Hat, 3, {.capacity = 4, .location = ProductsLocation::Hat});
});
// A step of 0.124 puts the second box on the first. A third would start at 0.248 and have just
// 0.072 of the headroom left, hence the capacity of 2.
const Template ShoeShelf("ShoeShelf", [](SceneObject& object) {
    BuildShelf(object, "shoe_shelf", PlaceableType::Shoes, 2,
               {.capacity = 2, .step = {0, 0.124f, 0}, .location = ProductsLocation::Shoes});
});
const Template Rail("Rail", BuildRail);
const Template Table("Table", BuildTable);
const Template MannequinWoman("MannequinWoman", [](SceneObject& object) { BuildMannequin(object, Woman); });
const Template MannequinMan("MannequinMan", [](SceneObject& object) { BuildMannequin(object, Man); });
const Template HalfMannequinWoman("HalfMannequinWoman",
                                  [](SceneObject& object) { BuildMannequin(object, Woman, true); });
const Template HalfMannequinMan("HalfMannequinMan", [](SceneObject& object) { BuildMannequin(object, Man, true); });
const Template StorageBox("StorageBox",
                          [](SceneObject& object) { BuildStorageBox(object, Cloth("accent_light", "cream")); });
// The same material goes to box and flaps, so that they match. The lid is added to a finished
// storage box, which works without it too.
const Template LiddedBox("LiddedBox", [](SceneObject& object) {
    const auto colours = Cloth("cream", "coral");
    BuildStorageBox(object, colours);
    AddLid(object, colours);
});

}  // namespace Velmora::Furniture
