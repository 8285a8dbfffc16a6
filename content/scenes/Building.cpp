#include "content/scenes/Building.h"

#include <algorithm>
#include <cmath>
#include <string>

#include "content/data/Palette.h"
#include "content/furniture/Props.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/render/Light.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "framework/Surfaces/SurfaceIdentity.h"
#include "store/Game/Buildable/BuildableGround.h"
#include "store/Game/Office/OfficeLightActivator.h"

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

void AddGround(SceneObject& parent, const char* name, Vec2 from, Vec2 to, Game::BuildArea area) {
    const Vec2 middle = (from + to) * 0.5f, size = to - from;
    auto& ground = AddSolid(parent, name, Engine::Layers::Ground, {middle.x, -0.5f, middle.y}, {size.x, 1, size.y});
    ground.Add<Trekmont::Surfaces::SurfaceIdentity>();
    ground.Add<Game::BuildableGround>().buildArea = area;
}

void AddFloorAndCeiling(SceneObject& room, Vec2 from, Vec2 to, const std::shared_ptr<Engine::Material>& stain) {
    constexpr const char* Floors[] = {"building/floor", "building/floor_b", "building/floor_c"};
    const Vec2 size = to - from, count = glm::ceil(size / Piece), tile = size / count;
    for (int x = 0; x < static_cast<int>(count.x); ++x) {
        for (int z = 0; z < static_cast<int>(count.y); ++z) {
            const Vec2 corner = from + tile * Vec2(x, z);
            const Vec3 scale{tile.x / Piece, 1, tile.y / Piece};
            AddModel(room, Floors[(x + z * 2) % 3], {corner.x, 0, corner.y}, 180, stain).SetLocalScale(scale);
            AddModel(room, "building/ceiling", {corner.x, 0, corner.y}, 180).SetLocalScale(scale);
        }
    }
    constexpr float Thickness = 1;  // customers throw hard, and high
    const Vec2 middle = (from + to) * 0.5f, cover = size + 2 * WallThickness;
    AddSolid(room, "ceiling", Engine::Layers::Wall, {middle.x, CeilingHeight + Thickness / 2, middle.y},
             {cover.x, Thickness, cover.y});
}

void AddWall(SceneObject& room, const WallPlan& plan) {
    auto& wall = room.AddChild("wall");
    wall.SetLocalPosition(plan.start);
    wall.SetLocalEuler({0, plan.yaw, 0});
    const auto stretch = [&](std::string_view model, float from, float to, const auto& paint) {
        AddModel(wall, model, {(from + to) / 2, 0, 0}, 0, paint).SetLocalScale({(to - from) / Piece, 1, 1});
    };
    const auto line = [&](std::string_view model, float from, float to, const auto& paint) {
        const float pieces = std::ceil((to - from) / Piece), length = (to - from) / pieces;
        for (float i = 0; i < pieces; ++i) stretch(model, from + i * length, from + (i + 1) * length, paint);
    };
    const auto close = [&](float from, float to) {
        line("building/skirting", std::max(from, 0.0f), std::min(to, plan.length), nullptr);
        AddSolid(wall, "solid", Engine::Layers::Wall, {(from + to) / 2, CeilingHeight / 2, -WallThickness / 2},
                 {to - from, CeilingHeight, WallThickness});
    };
    const float start = -WallThickness, end = plan.length + WallThickness;  // around the corners
    if (plan.door == WallPlan::NoDoor) {
        line(plan.model, 0, plan.length, plan.paint);
        return close(start, end);
    }
    const float doorEnd = plan.door + WallPlan::DoorPiece, jamb = (WallPlan::DoorPiece - WallPlan::DoorWidth) / 2;
    line(plan.model, 0, plan.door, plan.paint);
    stretch("building/wall_door", plan.door, doorEnd, plan.paint);
    line(plan.model, doorEnd, plan.length, plan.paint);
    close(start, plan.door + jamb);
    close(doorEnd - jamb, end);
    AddSolid(wall, "over the door", Engine::Layers::Wall,
             {(plan.door + doorEnd) / 2, (WallPlan::DoorHeight + CeilingHeight) / 2, -WallThickness / 2},
             {WallPlan::DoorWidth, CeilingHeight - WallPlan::DoorHeight, WallThickness});
}

void AddLettering(SceneObject& parent, std::string_view text, Vec3 middle, float yaw, float size,
                  std::string_view colour) {
    constexpr float Gap = 0.04f;
    auto& lettering = parent.AddChild(std::string(text));
    float x = 0;  // a model's own x runs to the reader's left
    for (const char letter : text) {
        auto& object = AddModel(lettering, std::string("letters/") + letter, {-x, 0, 0}, 0, Cloth(colour));
        x += object.Get<Engine::MeshRenderer>()->mesh->bounds.Size().x + Gap;
    }
    lettering.SetLocalEuler({0, yaw, 0});
    lettering.SetLocalScale(size);
    lettering.SetLocalPosition(middle + lettering.LocalRotation() * Vec3((x - Gap) * 0.5f * size, 0, 0));
}

void AddLamp(SceneObject& room, float x, float z) {
    auto& lamp = AddModel(room, "lamp/lamp", {x, CeilingHeight, z});
    AddModel(lamp, "lamp/halo", {0, 0, 0});
    auto& bulb = lamp.AddChild("bulb");
    bulb.SetLocalPosition({0, -1, 0});
    bulb.Add<Engine::Light>();
}

void AddEveningLight(SceneObject& parent, Vec3 place) {
    constexpr float Bulb = 0.885f;  // so far below its hook does the halo shine
    auto& object = parent.AddChild("evening light");
    object.SetLocalPosition(place);
    object.Add<Game::OfficeLightActivator>();
    auto& bulb = object.AddChild("bulb");
    bulb.Add<Engine::Light>().range = 2.6f;
    AddModel(bulb, "lamp/halo", {0, Bulb, 0});
    bulb.SetActive(false);
}

}  // namespace Velmora
