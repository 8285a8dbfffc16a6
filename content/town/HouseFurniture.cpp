/*
 * Makes the catalogue of furniture for houses and gardens. Two tables go row by row through Make,
 * which pairs a shop entry with a template; the template's function later turns an object into a
 * solid, movable piece that knows where it may stand. In that function the order counts: first the
 * model, then its collider, then the probes measured from the collider. The two lists are joined
 * at the first call and kept, and callers get a copy.
 */
#include "content/town/HouseFurniture.h"

#include <deque>
#include <string>

#include "content/data/Palette.h"
#include "content/furniture/Movable.h"
#include "content/furniture/Points.h"
#include "content/furniture/Props.h"
#include "content/furniture/Slender.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Texture.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "legacy/Game/Home/Bed.h"
#include "legacy/Game/House/HouseFurniturePortable.h"
#include "store/Game/Buildable/CanBePutStandPlaceable.h"
#include "store/Game/Buildable/PlaceableColliders.h"
#include "store/Game/Buildable/StandPlaceable.h"

namespace Velmora {
namespace {

using Engine::SceneObject;
using Engine::Vec3;
using Hollwick::BuildType;
using Hollwick::FarmItemType;
using enum Hollwick::ListHouseFurnitureItemTypes;

/// Things too large for a table only stand on the floor; nothing stands on a sofa or a bed.
void StandOnGround(Game::Placeable& placeable, bool orTable) {
    auto& object = placeable.Owner();
    // A probe is a switched-off child with a box and the layer that the box has to touch. It joins
    // the placeable's list of required contacts.
    const auto addProbe = [&](const char* name, Vec3 centre, Vec3 size) {
        auto& probe = object.AddChild(name);
        probe.SetActive(false);
        auto& box = probe.Add<Engine::BoxCollider>();
        box.SetCentre(centre);
        box.SetSize(size);
        auto& touch = probe.Add<Game::PlaceableColliders>();
        touch.touches = Engine::MaskOf(Engine::Layers::Ground);
        touch.orStand = orTable;
        placeable.requiredColliderEnter.push_back(touch);
    };
    // The footprint is centred on the object's foot and 0.4 thick, so it reaches from 0.2 below to
    // 0.2 above. Ground that is a kerb lower or higher is still touched.
    constexpr float Down = 0.2f;  // over a kerb
    // The box must exist by now, as it is dereferenced untested; Make sees to that by calling
    // MakeSolid first.
    const auto& body = *object.Get<Engine::BoxCollider>();
    addProbe("foot", {}, Vec3(0.1f));
    addProbe("footprint", {body.Centre().x, 0, body.Centre().z}, {body.Size().x, 2 * Down, body.Size().z});
    placeable.findInactiveBoxColliders = false;
}

Game::Placeable& AddPlaceable(SceneObject& object, const std::string& model, BuildType type) {
    // The type is asked before the model, so what may go on tables ends here. Of the rest, the
    // table and the sideboard, whose model is tv/shelf, become stands.
    if (type == BuildType::GroundAndOnTable) return object.Add<Game::CanBePutStandPlaceable>();
    const bool isStand = model == "table/table" || model == "tv/shelf";
    return isStand ? object.Add<Game::StandPlaceable>() : object.Add<Game::Placeable>();
}

/// The template's name is what saved games know it by.
Hollwick::HouseFurniture Make(int id, const std::string& name, const std::string& picture, const std::string& model,
                              const char* colour, BuildType type) {
    // A deque leaves its elements where they are while it grows, so templates made earlier can
    // still be referred to after later calls.
    static std::deque<Engine::Template> templates;
    Hollwick::HouseFurniture made;
    made.ID = id;
    made.sprite.texture = Engine::Texture::Load("ui/" + picture + ".png");
    // Runs after Make has returned, so it captures by value. For colour that copies only the
    // pointer, which is enough for the tables' string literals but wouldn't be for a temporary's
    // text.
    made.prefab = templates.emplace_back(name, [id, model, colour, type](SceneObject& object) {
        AddModel(object, model, {}, 0, Cloth(colour, "cream"));
        MakeSolid(object);
        FitSlender(object);
        if (model == "home/bed") MakeBed(object);
        auto& placeable = AddPlaceable(object, model, type);
        MakeMovable(placeable);
        placeable.buildArea = Game::BuildArea::All;
        StandOnGround(placeable, type == BuildType::GroundAndOnTable);
        auto& furniture = object.Add<Hollwick::HouseFurniturePortable>();
        furniture.furnitureID = id;
        furniture.buildType = type;
        furniture.IsFarmItem = type == BuildType::Terrain;
    });
    return made;
}

std::vector<Hollwick::HouseFurniture> MakeForHouses() {
    struct Piece {
        int id;
        const char *name, *model, *colour;
        int price, rent;
        Hollwick::ListHouseFurnitureItemTypes kind;
    };
    // The name reaches saved games through the template, so a piece that is renamed is lost to old
    // saves. It finds the picture too: doublebed becomes House doublebed with
    // ui/home/doublebed.png, while its shape comes from home/bed.
    constexpr Piece Pieces[] = {
        {1, "chair", "chair/chair", "coral", 70, 2, Chair},
        {2, "lamp", "home/floor_lamp", "cream", 85, 2, Others},
        {3, "plant", "plant/plant_0", "accent", 95, 2, Plants},
        {4, "palm", "plant/plant_1", "accent", 110, 3, Plants},
        {5, "rug", "rug/rug", "coral", 140, 4, Decoration},
        {6, "table", "table/table", "accent", 160, 4, Table},
        {7, "armchair", "home/armchair", "coral", 240, 6, Armchair},
        {8, "sideboard", "tv/shelf", "accent", 320, 8, Decoration},
        {9, "television", "tv/television", "accent", 390, 10, Others},
        {10, "doublebed", "home/bed", "navy", 480, 12, Bed},
        {11, "sofa", "home/sofa", "accent", 520, 13, Armchair},
    };
    std::vector<Hollwick::HouseFurniture> all;
    for (const auto& piece : Pieces) {
        const std::string name = piece.name;
        // True for plant, palm and television, which may stand on the ground or on a table. The
        // other eight only get the ground.
        const bool isSmall = piece.kind == Plants || name == "television";
        auto& made = all.emplace_back(Make(piece.id, "House " + name, "home/" + name, piece.model, piece.colour,
                                           isSmall ? BuildType::GroundAndOnTable : BuildType::Ground));
        made.price = piece.price;
        made.addedToRentPrice = piece.rent;
        made.storeListType = piece.kind;
    }
    return all;
}

std::vector<Hollwick::HouseFurniture> MakeForFarms() {
    struct Piece {
        int id;
        const char* name;
        int price;
        FarmItemType kind;
    };
    using enum FarmItemType;
    // IDs start at 101, clear of the 1 to 11 used for houses. One name serves for picture and
    // model: rail_fence gives ui/farm/rail_fence.png and farm/rail_fence.
    constexpr Piece Pieces[] = {
        {101, "rail_fence", 25, Fences},   {102, "gate", 45, Fences},      {103, "cabbages", 30, Crops},
        {104, "pumpkins", 40, Crops},      {105, "corn", 55, Crops},       {106, "berry_bush", 35, Trees},
        {107, "apple_tree", 120, Trees},   {108, "lavender", 20, Flowers}, {109, "sunflowers", 45, Flowers},
        {110, "kennel", 90, Homes},        {111, "beehive", 130, Homes},   {112, "coop", 220, Homes},
        {113, "hay_bale", 15, Feed},       {114, "hay_roll", 40, Feed},    {115, "trough", 60, Feed},
        {116, "milk_can", 35, Water},      {117, "barrel", 50, Water},     {118, "well", 350, Water},
        {119, "wheelbarrow", 75, Tools},   {120, "tool_rack", 95, Tools},  {121, "scarecrow", 65, Ornaments},
        {122, "windmill", 140, Ornaments},
    };
    std::vector<Hollwick::HouseFurniture> all;
    for (const auto& piece : Pieces) {
        const std::string name = piece.name;
        auto& made = all.emplace_back(
            Make(piece.id, "Farm " + name, "farm/" + name, "farm/" + name, "accent", BuildType::Terrain));
        made.price = piece.price;
        made.storeListType = FarmItem;
        made.farmItemType = piece.kind;
    }
    return all;
}

}  // namespace

/// The player can look over the mattress, to the wall behind.
void MakeBed(SceneObject& object) {
    constexpr int Slices = 8;
    // The model has to be there already, since its mesh is what gets sliced. Make and AddBed both
    // add it before they call this.
    FitSlices(object, *object.GetInChildren<Engine::MeshRenderer>()->mesh, Slices);
    auto& bed = object.Add<Hollwick::Bed>();
    bed.pillow = {0, 0.75f, -0.7f};
    bed.lookedAt = AddPoint(object, "looked at", {0, 2.2f, 1.6f});
}

Hollwick::HouseFurnitureHolder HouseFurniture() {
    // Runs once, so the templates aren't made a second time. A caller can change the list it gets
    // without touching this one.
    static const auto all = [] {
        Hollwick::HouseFurnitureHolder holder{MakeForHouses()};
        const auto farms = MakeForFarms();
        holder.furnitures.insert(holder.furnitures.end(), farms.begin(), farms.end());
        return holder;
    }();
    return all;
}

}  // namespace Velmora
