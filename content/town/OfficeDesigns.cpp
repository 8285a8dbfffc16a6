/*
 * Puts together the catalogue of designs: what each costs, the picture on its button, and the
 * material or set of furniture it stands for. Painted and Front make items with a material, Sets
 * makes items with a template, and signs carry only a price and a picture. OfficeDesigns gathers
 * them into one list for each kind, and each list opens with an item that costs nothing. The
 * templates are constants of this file whose functions fill an empty object with models. Their
 * places rely on the measurements of the room, so the two have to change together.
 */
#include "content/town/OfficeDesigns.h"

#include <string>

#include "content/data/Palette.h"
#include "content/furniture/Props.h"
#include "content/parts/Doors.h"
#include "engine/render/Material.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Texture.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/Building/Placeables/Door.h"
#include "legacy/Game/Office/OfficeOutsideGround.h"
#include "legacy/Game/Office/OutSideFurniturePrefabParent.h"

namespace Velmora {
namespace {

using Engine::SceneObject;
using Engine::Vec3;
using Hollwick::OfficeDesignItem;
using Items = Hollwick::OfficeDesignSettings::Items;

// --- paint ------------------------------------------------------------------------------------------------------

OfficeDesignItem Painted(int price, const char* pattern, const char* colour) {
    // The pattern names both the material and its image, while the colour only tints it. One image
    // thus serves several items: "plaster" with #C98772 and with #7F9E96 both load
    // paints/plaster.png.
    OfficeDesignItem item;
    item.price = price;
    item.material = std::make_shared<Engine::Material>(pattern);
    item.material->tint = Engine::Colour::FromHex(colour);
    item.material->texture = Engine::Texture::Load("paints/" + std::string(pattern) + ".png");
    // The button takes the very texture and tint of the material, so it can't differ from what is
    // bought.
    item.buttonSprite = {.icon = "", .colour = item.material->tint, .texture = item.material->texture};
    return item;
}

// For designs that a single texture can't show. The name must match an image: "lounge" loads
// ui/office/lounge.png.
Velmora::Data::Picture Drawn(const std::string& name) {
    return {.icon = "", .colour = {}, .texture = Engine::Texture::Load("ui/office/" + name + ".png")};
}

// A front has two colours, one for the wall and one for the wood, so its button shows a drawn
// picture instead of a tinted pattern.
OfficeDesignItem Front(int price, const char* picture, const char* wall, const char* wood) {
    OfficeDesignItem item;
    item.price = price;
    item.material = Cloth(wall, wood);
    item.buttonSprite = Drawn(picture);
    return item;
}

// --- sets of furniture ------------------------------------------------------------------------------------------

/// Local places are those of the office; z leads to the street.
struct Piece {
    // A path below the models, as AddModel takes it.
    const char* model;
    Vec3 place;
    // In degrees. At 0 a piece looks towards the street, as the bookcases at the back wall do; at
    // 90 it looks east, away from the west wall, and at 180 towards the back.
    float yaw;
    // The defaults let a row stop early: an armchair given only "coral" gets "cream" as its second
    // colour, and a plant with neither gets white and cream.
    const char* main = "white";
    const char* second = "cream";
};

// Makes every piece solid. Whatever the player should walk over or under, such as a rug, an awning
// or a step, is added apart from this.
void Furnish(SceneObject& set, std::initializer_list<Piece> pieces) {
    for (const auto& [model, place, yaw, main, second] : pieces)
        MakeSolid(AddModel(set, model, place, yaw, Cloth(main, second)));
}

// Laid as a carpet instead of being made solid, so that it is no obstacle.
void AddRug(SceneObject& set, Vec3 place, float yaw, const char* main, const char* second) {
    LayAsCarpet(AddModel(set, "rug/rug", place, yaw, Cloth(main, second)));
}

// Floor equals the top of the floor's collider in the room. The inner face of the back wall is at
// -6 + 0.18 = -5.82, so pieces placed at BackWall have their origin 0.2 in front of it.
constexpr float Floor = 0.02f, BackWall = -5.62f;

// The set that costs nothing. Like the others, it keeps within the side walls, whose inner faces
// are at x = -4.82 and 4.82.
const Engine::Template FirstOffice("First office", [](SceneObject& set) {
    Furnish(set, {{"workplace/bookcase", {-0.2f, Floor, BackWall}, 0, "#D9A867", "cream"},
                  {"home/armchair", {-4.15f, Floor, -2.1f}, 90, "coral"},
                  {"plant/plant_0", {-4.4f, Floor, -0.7f}, 40}});
});

// The sofa looks east from the west wall and the armchair looks towards the back, so that both are
// turned to the seating corner around the table.
const Engine::Template Lounge("Lounge", [](SceneObject& set) {
    Furnish(set, {{"workplace/bookcase", {-0.95f, Floor, BackWall}, 0, "#8A5F45", "cream"},
                  {"workplace/bookcase", {0.50f, Floor, BackWall}, 0, "#8A5F45", "cream"},
                  {"home/sofa", {-4.25f, Floor, -2.2f}, 90, "navy", "mustard"},
                  {"home/armchair", {-2.6f, Floor, -0.85f}, 180, "mustard", "navy"},
                  {"workplace/coffee_table", {-2.8f, Floor, -2.2f}, 90, "#8A5F45"},
                  {"home/floor_lamp", {-4.45f, Floor, -3.6f}, 0},
                  {"plant/plant_0", {-4.4f, Floor, -0.6f}, 40},
                  {"plant/plant_1", {4.4f, Floor, -0.6f}, 100}});
    // Raised by 0.005 to y = 0.025, because two surfaces at the same height would flicker.
    AddRug(set, {-3.1f, Floor + 0.005f, -2.2f}, 0, "accent", "cream");
});

const Engine::Template MeetingRoom("Meeting room", [](SceneObject& set) {
    Furnish(set, {{"workplace/cabinet", {-0.85f, Floor, BackWall}, 0, "cream"},
                  {"workplace/cabinet", {0.45f, Floor, BackWall}, 0, "cream"},
                  {"workplace/meeting_table", {-3.0f, Floor, -2.1f}, 0, "#D9A867"},
                  {"chair/chair", {-3.5f, Floor, -1.25f}, 180, "accent", "cream"},
                  {"chair/chair", {-2.5f, Floor, -1.25f}, 180, "accent", "cream"},
                  {"chair/chair", {-3.5f, Floor, -2.95f}, 0, "accent", "cream"},
                  {"chair/chair", {-2.5f, Floor, -2.95f}, 0, "accent", "cream"},
                  {"workplace/flip_chart", {-4.4f, Floor, -0.75f}, 140},
                  {"plant/plant_1", {4.4f, Floor, -0.6f}, 100}});
});

// The bench at x = -4.3 and the armchair at x = -2.1 are both 1.1 from the table at -3.2 and face
// each other across it.
const Engine::Template WinterGarden("Winter garden", [](SceneObject& set) {
    Furnish(set, {{"workplace/bookcase", {-0.2f, Floor, BackWall}, 0, "accent", "mustard"},
                  {"plant/plant_1", {-1.25f, Floor, BackWall}, 30},
                  {"plant/plant_0", {0.95f, Floor, BackWall}, 200},
                  {"street/bench", {-4.3f, Floor, -2.2f}, 90},
                  {"plant/plant_0", {-4.4f, Floor, -0.65f}, 40},
                  {"plant/plant_1", {-4.4f, Floor, -3.7f}, 160},
                  {"plant/plant_1", {-3.3f, Floor, -0.6f}, 250},
                  {"home/armchair", {-2.1f, Floor, -1.9f}, -90, "sage", "cream"},
                  {"workplace/coffee_table", {-3.2f, Floor, -2.2f}, 90, "cream"},
                  {"plant/plant_0", {4.4f, Floor, -0.6f}, 100}});
    AddRug(set, {-3.1f, Floor + 0.005f, -2.2f}, 0, "sage", "cream");
});

// --- in front of the house --------------------------------------------------------------------------------------

/// Opens into the room.
void AddDoor(SceneObject& set, const char* wood) {
    // The leaf hangs at x = -0.57, just within the doorway that ends at -0.58, and at z = -0.08 it
    // lies inside the wall, which reaches from 0 to -0.18.
    constexpr float HalfDoor = 0.57f, InTheWall = -0.08f;
    auto& leaf = AddModel(set, "premises/door", {-HalfDoor, Floor, InTheWall}, 0, Cloth(wood, wood));
    MakeSolid(leaf, false);
    MakeDoor(leaf);
    // MakeDoor has to come first, since the Door it adds is fetched here without a check. The room
    // itself only leaves an opening, so each set for the front must bring a door and name it in
    // this component.
    set.Add<Hollwick::OutSideFurniturePrefabParent>().door = *leaf.Get<Trekmont::Door>();
}

const Engine::Template PlainFront("Plain front", [](SceneObject& set) {
    AddDoor(set, "accent");
    Furnish(set, {{"plant/plant_1", {-1.15f, 0, 0.40f}, 0}, {"plant/plant_1", {1.15f, 0, 0.40f}, 120}});
});

// The windows reach from 1.42 to 4.32 on either side, so their middle is at 2.87. Awnings, bench
// and planter are all centred on that, and the awnings hang at 2.74, above the window's top at
// 2.56.
const Engine::Template SunnyFront("Sunny front", [](SceneObject& set) {
    AddDoor(set, "brick");
    for (const float x : {-2.87f, 2.87f}) {
        auto& awning = AddModel(set, "house/awning", {x, 2.74f, 0.05f}, 0, Cloth("coral", "cream"));
        awning.SetLocalScale({0.66f, 0.8f, 0.8f});
    }
    Furnish(set, {{"street/bench", {-2.87f, 0, 0.50f}, 0}, {"street/planter", {2.87f, 0, 0.45f}, 0}});
});

const Engine::Template GardenFront("Garden front", [](SceneObject& set) {
    AddDoor(set, "#6F9C6A");
    // The model of the forecourt serves again as a step, cut down to 0.26 of its width and 0.55 of
    // its depth and lifted by 0.05 to lie above the paving. It isn't made solid.
    auto& step = AddModel(set, "premises/forecourt", {0, 0.05f, 0});
    step.SetLocalScale({0.26f, 1, 0.55f});
    step.Add<Hollwick::OfficeOutsideGround>();
    // Two planters below each window, 0.75 to either side of x = 2.85, which leaves the way to the
    // door free.
    for (const float x : {-3.6f, -2.1f, 2.1f, 3.6f}) Furnish(set, {{"street/planter", {x, 0, 0.45f}, 0}});
    Furnish(set, {{"plant/plant_0", {-1.15f, 0, 0.40f}, 0}, {"plant/plant_0", {1.15f, 0, 0.40f}, 120}});
});

// Turns rows of price, picture and template into items of the same order. Templates are passed by
// address, because an initializer list would otherwise hold copies of them.
Items Sets(std::initializer_list<std::tuple<int, const char*, const Engine::Template*>> sets) {
    Items items;
    for (const auto& [price, picture, set] : sets) {
        // This reference holds only until the list grows again, so the item is completed within
        // the same pass.
        auto& item = items.emplace_back();
        item.price = price;
        item.buttonSprite = Drawn(picture);
        item.prefab = *set;
    }
    return items;
}

}  // namespace

// Builds a new catalogue at each call, with materials of its own. It uses the templates above,
// which are initialised at the start of the program, so it must not be called while another file's
// globals are being initialised.
Hollwick::OfficeDesignSettings OfficeDesigns() {
    Hollwick::OfficeDesignSettings designs;
    designs.tabelaNameBuyPrice = 250;
    designs.insideWallTextureItem = {Painted(0, "plaster", "#F8ECD6"),     Painted(350, "plaster", "#C98772"),
                                     Painted(350, "plaster", "#7F9E96"),   Painted(450, "stripes", "#EFD9A8"),
                                     Painted(550, "panelling", "#86A3C4"), Painted(650, "leaves", "#E6E9CC")};
    designs.insideGroundTextureItem = {Painted(0, "planks", "#CF9F66"),        Painted(300, "planks", "#946748"),
                                       Painted(450, "herringbone", "#D2A570"), Painted(500, "carpet", "#8FB0A8"),
                                       Painted(600, "hexagons", "#CC8360"),    Painted(800, "checks", "#F3EDE0")};
    designs.insideFurnuriteItems = Sets({{0, "first_office", &FirstOffice},
                                         {2400, "lounge", &Lounge},
                                         {3200, "meeting_room", &MeetingRoom},
                                         {3900, "winter_garden", &WinterGarden}});
    designs.outsideWallTextureItem = {
        Front(0, "front_stone", "#BCD0D6", "navy"),    Front(800, "front_sand", "#F0DDBB", "accent"),
        Front(800, "front_sage", "#A9C3B4", "plum"),   Front(1100, "front_brick", "#C98772", "cream"),
        Front(1100, "front_rose", "#F2CDBB", "brick"), Front(1500, "front_night", "#46527C", "mustard")};
    designs.outsideGroundTextureItem = {Painted(0, "slabs", "#CFC6B8"), Painted(280, "brickwork", "#BE6F52"),
                                        Painted(360, "hexagons", "#D8C3A0"), Painted(480, "terrazzo", "#F3EBDF"),
                                        Painted(640, "stars", "#C9DCDD")};
    designs.outsideFurnuriteItems = Sets(
        {{0, "plain_front", &PlainFront}, {1300, "sunny_front", &SunnyFront}, {1900, "garden_front", &GardenFront}});
    // AddSign in the room walks the same array to set up the boards, so an item and its board
    // share an index. The name of the model also names the picture: "sign_round" needs
    // ui/office/sign_round.png.
    for (const auto& sign : SignModels) {
        auto& item = designs.tabelaModelSettings.emplace_back();
        item.price = sign.price;
        item.buttonSprite = Drawn(sign.model);
    }
    return designs;
}

}  // namespace Velmora
