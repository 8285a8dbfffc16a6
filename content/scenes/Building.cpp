/*
 * Puts rooms together from stretched kit pieces and plain box colliders. Floors and walls go
 * through a PaintedSurface, which collects the visible pieces and the solids and is finished last,
 * with its paint. The colliders are simpler than what is seen: one slab for a floor, one box for
 * each closed stretch of wall. Lamps are made of separate parts, so that the halo and the light
 * can also be used without the lamp's model.
 */
#include "content/scenes/Building.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "content/furniture/Props.h"
#include "content/scenes/PaintedSurface.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/render/Light.h"
#include "engine/render/Occluder.h"
#include "engine/scene/SceneObject.h"
#include "framework/SceneHelpers/Billboard.h"
#include "framework/Surfaces/SurfaceIdentity.h"
#include "store/Game/Buildable/BuildableGround.h"
#include "store/Game/Office/Doorway.h"
#include "store/Game/Office/OfficeLightActivator.h"
#include "store/ScriptableObjects/Paint/PaintAreaType.h"

namespace Velmora {

using Engine::SceneObject;
using Engine::Vec2;
using Engine::Vec3;

namespace {

constexpr float Piece = 2;  // the kit's walls and tiles

}  // namespace

SceneObject& AddSolid(SceneObject& parent, const char* name, int layer, Vec3 centre, Vec3 size) {
    auto& object = parent.AddChild(name);
    object.SetLayer(layer);
    object.SetLocalPosition(centre);
    object.Add<Engine::BoxCollider>().SetSize(size);
    return object;
}

void AddFloorAndCeiling(SceneObject& room, const GroundPlan& plan) {
    constexpr const char* Floors[] = {"building/floor", "building/floor_b", "building/floor_c"};
    constexpr float Thickness = 1;  // customers throw hard, and high
    // The size is divided into whole tiles that are never longer than a piece. A room of 5 by 6
    // gets 3 by 3 tiles of 1.67 by 2 metres, so their scale is 0.83 by 1.
    const Vec2 size = plan.to - plan.from, count = glm::ceil(size / Piece), tile = size / count;
    const Vec3 middle = Vec3(size.x, 0, size.y) * 0.5f, corner{plan.from.x, 0, plan.from.y};
    PaintedSurface floor(room, "floor", Engine::Layers::Ground, corner);
    for (int x = 0; x < static_cast<int>(count.x); ++x) {
        for (int z = 0; z < static_cast<int>(count.y); ++z) {
            const Vec3 place{tile.x * static_cast<float>(x), 0, tile.y * static_cast<float>(z)};
            const Vec3 scale{tile.x / Piece, 1, tile.y / Piece};
            // A step along x changes the sum by 1 and a step along z by 2, so tiles that share an
            // edge never have the same pattern.
            floor.Put(Floors[(x + z * 2) % 3], place, scale, 180);
            // Ceiling pieces are children of the room, which is why the corner is added here. The
            // floor's pieces count from the corner that its surface was given.
            AddModel(room, "building/ceiling", corner + place, 180).SetLocalScale(scale);
        }
    }
    const Vec2 ground = size + 2 * plan.rim, cover = size + 2 * WallThickness;
    // Half the thickness down puts the top of the slab at y = 0, where people walk. The ceiling's
    // box is raised by the same half, so its underside is at CeilingHeight.
    floor.AddSolid(middle - Vec3(0, Thickness / 2, 0), {ground.x, Thickness, ground.y});
    floor.object.Add<Trekmont::Surfaces::SurfaceIdentity>();
    floor.object.Add<Game::BuildableGround>().buildArea = plan.area;
    floor.Finish(Game::PaintAreaType::Ground, plan.stain);
    AddSolid(room, "ceiling", Engine::Layers::Wall, corner + middle + Vec3(0, CeilingHeight + Thickness / 2, 0),
             {cover.x, Thickness, cover.y});
}

// Along the wall, x runs from 0 to its length. The visible face is at z = 0 and the solid part
// lies behind it, down to -WallThickness.
void AddWall(SceneObject& room, const WallPlan& plan) {
    PaintedSurface wall(room, plan.name, Engine::Layers::Wall, plan.start, plan.yaw);
    const auto stretch = [&](std::string_view model, float from, float to) {
        wall.Put(model, {(from + to) / 2, 0, 0}, {(to - from) / Piece, 1, 1});
    };
    const auto line = [&](std::string_view model, float from, float to) {
        // Five metres become three pieces of 1.67. For a stretch of no length, as beside a door
        // that begins at 0, there are no pieces and the loop doesn't run.
        const float pieces = std::ceil((to - from) / Piece), length = (to - from) / pieces;
        for (float i = 0; i < pieces; ++i) stretch(model, from + i * length, from + (i + 1) * length);
    };
    const auto close = [&](float from, float to) {
        // Solids and occluders reach past both ends to close the corners, but the skirting is cut
        // back to the visible length.
        line("building/skirting", std::max(from, 0.0f), std::min(to, plan.length));
        wall.AddSolid({(from + to) / 2, CeilingHeight / 2, -WallThickness / 2},
                      {to - from, CeilingHeight, WallThickness});
        wall.object.Add<Engine::Occluder>().box = {{from, 0, -WallThickness}, {to, CeilingHeight, 0}};
    };
    const float start = -WallThickness, end = plan.length + WallThickness;  // around the corners
    // An exact comparison is enough here, as walls without a door carry the constant itself.
    if (plan.door == WallPlan::NoDoor) {
        line(plan.model, 0, plan.length);
        close(start, end);
    } else {
        // The door piece is wider than the opening, so the wall beside it stays solid for one
        // jamb. With a length of 5 and a door at 1, the piece ends at 4 and the jamb is 0.6, which
        // leaves 1.6 to 3.4 open.
        const float doorEnd = plan.door + WallPlan::DoorPiece, jamb = (WallPlan::DoorPiece - WallPlan::DoorWidth) / 2;
        line(plan.model, 0, plan.door);
        stretch("building/wall_door", plan.door, doorEnd);
        line(plan.model, doorEnd, plan.length);
        close(start, plan.door + jamb);
        close(doorEnd - jamb, end);
        // Above the opening, a box from 2.2 up to 3.15 closes the wall again.
        wall.AddSolid({(plan.door + doorEnd) / 2, (WallPlan::DoorHeight + CeilingHeight) / 2, -WallThickness / 2},
                      {WallPlan::DoorWidth, CeilingHeight - WallPlan::DoorHeight, WallThickness});
    }
    wall.Finish(Game::PaintAreaType::Wall, plan.paint);
}

Game::Doorway& AddDoorwayTrigger(SceneObject& parent, Vec3 middle, float yaw, float width) {
    constexpr float OverDoormats = 0.15f, High = 1;
    constexpr float Behind = 0.9f;  // enough to get round what stands there
    // The box reaches from 0.15 to 1 metre above the middle, which is therefore given at floor
    // height. Its depth is 0.2 + 2 * 0.9 = 2 metres, so it stands out on both sides of the wall.
    auto& way =
        AddSolid(parent, "way through", Engine::Layers::IgnoreRaycast, middle + Vec3(0, (OverDoormats + High) / 2, 0),
                 {width, High - OverDoormats, WallThickness + 2 * Behind});
    way.SetLocalEuler({0, yaw, 0});
    way.Get<Engine::BoxCollider>()->SetTrigger(true);
    return way.Add<Game::Doorway>();
}

void AddRoomLight(SceneObject& room, const Engine::Bounds& inside, std::vector<Engine::RoomLight::Pane> openings) {
    auto& light = room.Add<Engine::RoomLight>();
    light.inside = inside;
    light.panes = std::move(openings);
    light.sky = {1.05f, 0.91f, 0.77f};  // off walls and wood
}

void AddLamp(SceneObject& room, float x, float z) { AddLampLight(AddModel(room, "lamp/lamp", {x, CeilingHeight, z})); }

void AddHalo(SceneObject& parent, Vec3 lamp) { AddModel(parent, "lamp/halo", lamp).Add<Trekmont::Billboard>(); }

void AddLampLight(SceneObject& lamp) {
    AddHalo(lamp);
    auto& bulb = lamp.AddChild("bulb");
    bulb.SetLocalPosition({0, -1, 0});
    bulb.Add<Engine::Light>();
}

SceneObject& AddNightOnly(SceneObject& parent, Vec3 place) {
    auto& object = parent.AddChild("evening light");
    object.SetLocalPosition(place);
    // The activator is on the outer object, which stays active while its child is off. Callers get
    // that child, still switched off, to fill.
    object.Add<Game::OfficeLightActivator>();
    auto& lit = object.AddChild("lit");
    lit.SetActive(false);
    return lit;
}

void AddEveningLight(SceneObject& parent, Vec3 place) {
    constexpr float Bulb = 0.885f;  // how far the halo shines below its hook
    auto& bulb = AddNightOnly(parent, place);
    bulb.Add<Engine::Light>().range = 2.6f;
    // The halo's model counts from the hook, so it is hung 0.885 above the bulb to let it shine
    // where the light is.
    AddHalo(bulb, {0, Bulb, 0});
}

}  // namespace Velmora
