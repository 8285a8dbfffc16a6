/*
 * Pulls the pools of light back in front of walls and fades the beams on uneven ground. While a
 * pool is active, each frame casts one ray ahead for the walls and several down for the road.
 * OnWake must run first, as it notes the distances to which the pools return.
 */
#include "legacy/Game/Car/Headlights.h"

#include <algorithm>
#include <cmath>

#include "engine/core/Math.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/render/Material.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "legacy/Game/Car/CarLamps.h"

namespace Hollwick {

using Engine::Vec3;

void Headlights::OnWake() {
    lamps = Owner().Get<CarLamps>();
    for (const auto& pool : pools) places.push_back(pool->LocalPosition().z);
}

void Headlights::OnFrame() {
    constexpr float BeforeAWall = 0.8f, FadesIn = 0.4f;
    if (std::ranges::none_of(pools, [](const auto& pool) { return pool->ActiveSelf(); })) return;
    const float farthest = std::max(FreeAhead() - BeforeAWall, 0.0f);
    for (std::size_t i = 0; i < pools.size(); ++i) {
        Vec3 place = pools[i]->LocalPosition();
        // Starts from the noted distance, so a pool moves out again when the wall is gone. With
        // places 3 and 8 and a wall at 5, the pools lie at 3 and 4.2.
        place.z = std::min(places[i], farthest);
        pools[i]->SetLocalPosition(place);
    }
    strength = Engine::MoveTowards(strength, IsRoadAhead() ? 1.0f : 0.0f, Engine::Time::Delta() / FadesIn);
    lamps->beams->OwnMaterial().tint.a = strength;
}

/// Metres to the first wall: a light beyond it would shine into the room behind.
float Headlights::FreeAhead() const {
    using namespace Engine::Layers;
    // Takes the last pool as the farthest, so they must be listed from near to far.
    const float reach = places.empty() ? 0 : places.back() + 1;
    const Vec3 from = Owner().PointToWorld({0, 0.8f, 0.05f});
    const auto wall =
        Engine::Physics::Raycast(from, Owner().Forward(), reach, Engine::MaskOf(Default, Wall, Building, Furniture));
    return wall ? wall->distance : reach;
}

/// On uneven ground the beams would be cut off along a line.
bool Headlights::IsRoadAhead() const {
    constexpr Vec3 Probes[] = {{0, 1, 2}, {-1.2f, 1, 5}, {1.2f, 1, 5}, {0, 1, 9}};
    constexpr float Even = 0.04f;
    return std::ranges::all_of(Probes, [this](Vec3 probe) {
        const auto ground = Engine::Physics::Raycast(Owner().PointToWorld(probe), -Engine::Up, 2,
                                                     Engine::MaskOf(Engine::Layers::Ground));
        // A probe starts 1 above level ground; a step of 0.05 gives 0.95 and fails, as does
        // finding no ground.
        return ground && std::abs(ground->distance - probe.y) < Even;
    });
}

}  // namespace Hollwick
