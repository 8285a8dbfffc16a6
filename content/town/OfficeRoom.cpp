/*
 * Builds the office as a house to walk into: the visible building and forecourt, the colliders,
 * the lighting with its switch, and the sign. AddOfficeRoom adds the controller first and hands it
 * the meshes and the sign that designs will change. The visible shell and the solid walls are
 * separate, so measurements have to agree with the model. Furniture and the door leaf aren't made
 * here; they come with the sets of the catalogue.
 */
#include "content/town/OfficeRoom.h"

#include <string>

#include "content/data/Palette.h"
#include "content/furniture/Props.h"
#include "content/scenes/Building.h"
#include "content/town/Houses.h"
#include "content/town/OfficeDesigns.h"
#include "engine/audio/AudioClip.h"
#include "engine/audio/AudioSource.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/SolidText.h"
#include "engine/scene/SceneObject.h"
#include "framework/Surfaces/SurfaceIdentity.h"
#include "legacy/Game/Office/OfficeController.h"
#include "legacy/Game/Office/OfficeOpenLightButton.h"
#include "legacy/Game/Office/OfficeSign.h"

namespace Velmora {
namespace {

using Engine::SceneObject;
using Engine::Vec3;

// The inside is 10 wide and 6 deep, from the front at z = 0 to Back. Templates and camera views
// use the same axes, so a change here reaches them as well.
constexpr float Half = 5, Back = -6, Wall = 0.18f, Ceiling = 3.12f, Top = 7;
constexpr float HalfDoor = 0.58f, DoorTop = 2.25f;
constexpr Vec3 Sign{0, 3.27f, 0.02f};

void AddWalls(SceneObject& office) {
    // Takes two opposite corners, the lower one first, since their difference is the size. The
    // west wall from x = -5 to -4.82 becomes a box 0.18 thick with its middle at -4.91.
    const auto add = [&office](const char* name, int layer, Vec3 from, Vec3 to) -> SceneObject& {
        return AddSolid(office, name, layer, (from + to) * 0.5f, to - from);
    };
    add("floor", Engine::Layers::Ground, {-Half, -1, Back}, {Half, 0.02f, 0})
        .Add<Trekmont::Surfaces::SurfaceIdentity>();
    const auto wall = [&add](const char* name, Vec3 from, Vec3 to) { add(name, Engine::Layers::Wall, from, to); };
    // One solid block from the ceiling up to the top, as nobody can go upstairs.
    wall("upstairs", {-Half, Ceiling, Back}, {Half, Top, 0});
    wall("west", {-Half, 0, Back}, {-Half + Wall, Ceiling, 0});
    wall("east", {Half - Wall, 0, Back}, {Half, Ceiling, 0});
    wall("back", {-Half, 0, Back}, {Half, Ceiling, Back + Wall});
    // Two pieces and a lintel leave a doorway 1.16 wide and 2.25 high. The windows get no gap, so
    // nobody can climb through them.
    wall("front", {-Half, 0, -Wall}, {-HalfDoor, Ceiling, 0});
    wall("front", {HalfDoor, 0, -Wall}, {Half, Ceiling, 0});
    wall("over the door", {-HalfDoor, DoorTop, -Wall}, {HalfDoor, Ceiling, 0});
}

void AddLight(SceneObject& office) {
    auto& lights = office.AddChild("lights");
    for (const float x : {-3.0f, 0.0f, 3.0f}) {
        // The lamp belongs to the office and its light to "lights", so switching the lights leaves
        // the lamps visible. Each light starts inactive.
        AddModel(office, "lamp/lamp", {x, Ceiling, -3});
        auto& light = lights.AddChild("light");
        light.SetLocalPosition({x, Ceiling, -3});
        AddLampLight(light);
        light.SetActive(false);
    }
    // On the inner face of the front wall, beside the doorway, and turned by 180 to face the room.
    auto& button = AddModel(office, "workplace/light_switch", {0.95f, 1.25f, -Wall}, 180);
    button.Add<Engine::BoxCollider>().SetSize({0.30f, 0.40f, 0.10f});
    MakeUsable(button);
    auto& click = button.Add<Engine::AudioSource>();
    click.clip = Engine::AudioClip::Load("toggle");
    click.spatialBlend = 1;
    auto& opener = button.Add<Hollwick::OfficeOpenLightButton>();
    opener.clickSound = click;
    opener.lightsParent = lights;
}

void AddSign(SceneObject& office, Hollwick::OfficeController& controller) {
    auto& sign = office.AddChild("office sign");
    sign.SetLocalPosition(Sign);
    auto& models = sign.AddChild("models");
    // Adds the boards in the order of the catalogue, which is how a design finds its board. All
    // four are made at the same place.
    for (const auto& [model, main, second, price] : SignModels)
        AddModel(models, std::string("premises/") + model, {}, 0, Cloth(main, second));
    controller.officeSignsParent = models.Add<Hollwick::OfficeSign>();
    // Keeps the letters 0.11 in front of the board, so that the letters' own object can be moved
    // without losing that distance.
    auto& holder = sign.AddChild("letters place");
    holder.SetLocalPosition({0, 0, 0.11f});
    auto& letters = holder.AddChild("letters");
    letters.Add<Engine::MeshRenderer>().SetSharedMaterial(Cloth("white"));
    controller.tabelaText = letters.Add<Engine::SolidText>();
}

}  // namespace

void AddOfficeRoom(SceneObject& office) {
    auto& controller = office.Add<Hollwick::OfficeController>();
    auto& house = AddModel(office, "premises/building");
    auto& look = *house.Get<Engine::MeshRenderer>();
    // One material for each part of the mesh, however many it has. All are plain white to begin
    // with.
    look.SetSharedMaterials(std::vector(look.mesh->parts.size(), Cloth("white", "white")));
    controller.officeMesh = look;
    controller.outsideGroundMeshes = {*AddModel(office, "premises/forecourt").Get<Engine::MeshRenderer>()};
    AddWalls(office);
    constexpr float Inset = Wall / 2;
    // The box of the room runs along the middle of the walls, 0.09 in from the outside. The pairs
    // after it are openings in the front, as corners in x and y: the doorway and the two windows.
    AddRoomLight(
        office, {{-Half + Inset, -0.05f, Back + Inset}, {Half - Inset, Ceiling + 0.03f, -Inset}},
        {{{-HalfDoor, 0}, {HalfDoor, DoorTop}}, {{-4.32f, 0.74f}, {-1.42f, 2.56f}}, {{1.42f, 0.74f}, {4.32f, 2.56f}}});
    const auto plain = Cloth("cream", "accent");
    AddSideWall(office, {Half, 0, Back / 2}, 2, plain);  // on the other side is a house
    AddBackWall(office, Back, 2 * Half, 2, plain);
    AddLight(office);
    AddSign(office, controller);
}

}  // namespace Velmora
