#include "legacy/Game/People/PlayerCamChange.h"

#include <algorithm>

#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"

namespace Hollwick {

using Engine::Vec3;

void PlayerCamChange::ActivePeopleTalkCam(const Engine::SceneObject& people) {
    constexpr float EyeHeight = 1.46f, Away = 2.1f, Least = 0.9f, Aside = 19, FromWalls = 0.25f;
    using namespace Engine::Layers;
    const Vec3 face = people.Position() + Vec3(0, EyeHeight, 0);
    const Vec3 way = people.Forward();
    const auto solid = Engine::RaycastLayers & ~Engine::MaskOf(Player, People);
    const auto wall = Engine::Physics::Raycast(face, way, Away + FromWalls, solid);
    const float away = wall ? std::max(wall->distance - FromWalls, Least) : Away;

    auto& view = peopleTalkCamera->Owner();
    view.SetPose(face + way * away, Engine::LookRotation(-way) * Engine::FromEuler({0, Aside, 0}));
    view.SetActive(true);
}

void PlayerCamChange::ClosePeopleTalkCam() { peopleTalkCamera->Owner().SetActive(false); }

}  // namespace Hollwick
