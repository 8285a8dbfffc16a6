#include "content/camp/ShootingRange.h"

#include "content/camp/FallingTarget.h"
#include "content/camp/Items.h"
#include "content/furniture/Props.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"
#include "framework/Surfaces/SurfaceIdentity.h"

namespace Velmora {
namespace {

using Engine::SceneObject;
using Engine::Vec3;

constexpr float BoardAt = 0.92f;

SceneObject& Put(SceneObject& things, const char* model, Vec3 place, float turn) {
    auto& object = AddModel(things, model, place, turn);
    object.SetLayer(Engine::Layers::Furniture);
    return object;
}

void AddTarget(SceneObject& things, Vec3 place, float turn) {
    auto& stand = Put(things, "target/target", place, turn);
    MakeSolid(stand);
    auto& board = Put(stand, "target/board", {0, BoardAt, 0}, 0);
    auto& disc = board.Add<Engine::BoxCollider>();
    disc.SetSize({0.62f, 0.62f, 0.10f});
    disc.SetCentre({0, 0.36f, 0});
    board.Add<Trekmont::Surfaces::SurfaceIdentity>().m_Surface = "Wood";
    board.Add<FallingTarget>().m_Audio = {"place_hard"};
}

void AddTin(SceneObject& things, Vec3 place) {
    auto& tin = Put(things, "target/tin", place, place.x * 90);
    auto& shape = tin.Add<Engine::BoxCollider>();
    shape.SetSize({0.09f, 0.125f, 0.09f});
    shape.SetCentre({0, 0.0625f, 0});
    tin.Add<Engine::Rigidbody>().SetMass(0.15f);
    tin.Add<Trekmont::Surfaces::SurfaceIdentity>().m_Surface = "Tin";
}

void Lay(SceneObject& things, const char* item, Vec3 place, float turn, int count = 1) {
    auto& object = things.AddChild(item);
    object.SetLocalPosition(place);
    object.SetLocalEuler({0, turn, 0});
    Items::Lay(object, item, count);
}

}  // namespace

void AddShootingRange(SceneObject& things) {
    AddTarget(things, {-8.6f, 0, 0.2f}, 74);
    AddTarget(things, {-9.4f, 0, 2.2f}, 88);
    AddTarget(things, {-11.4f, 0, 1.1f}, 82);

    constexpr Vec3 Bench{-10.1f, 0, -1.5f};
    constexpr float Top = 0.47f;
    MakeSolid(Put(things, "woodland/log_bench", Bench, 60));
    for (const float along : {-0.45f, -0.15f, 0.15f, 0.45f}) {
        AddTin(things, Bench + Engine::FromEuler({0, 60, 0}) * Vec3(along, Top, 0));
    }
    Lay(things, "Bow", {-2.2f, 0.1f, 0.9f}, 60);
    Lay(things, "Arrow", {-2.0f, 0.1f, 1.5f}, 80, 12);
    Lay(things, "Pellets", {-1.5f, 0.1f, 1.2f}, 0, 40);
}

}  // namespace Velmora
