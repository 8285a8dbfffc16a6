/*
 * Keeps plants out of solid things. At the start it destroys those whose stalks stand in something
 * solid; later, a change to any building sets a flag, and the next frame shows or hides the plants
 * anew.
 */
#include "content/camp/Undergrowth.h"

#include <algorithm>
#include <utility>

#include "engine/physics/Physics.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "framework/Building/Buildable.h"

namespace Velmora {
namespace {

using Engine::Vec2;
using Engine::Vec3;
using namespace Trekmont::BuildingSystem;

/// A plant is about as round as it is wide.
bool GrowsInto(const Engine::MeshRenderer& piece, const Engine::MeshRenderer& plant) {
    // Compares in the piece's own space, so a turned wall counts with its true box. Clamping gives
    // the nearest point of that box, and `apart` is zero for a centre inside it.
    const auto leaves = plant.WorldBounds();
    const Vec3 half = leaves.Size() * 0.5f, middle = piece.Owner().PointToLocal(leaves.Centre());
    const auto& box = piece.mesh->bounds;
    const Vec3 apart = glm::abs(middle - glm::clamp(middle, box.min, box.max));
    // Half widths of 0.4 and 0.6 make a circle of radius 0.5.
    return apart.y < half.y && glm::length(Vec2(apart.x, apart.z)) < (half.x + half.z) / 2;
}

/// Leaves may touch a rock or a trunk, but not come out of it.
bool GrowsOutOfSomething(const Engine::MeshRenderer& plant) {
    constexpr float Stalks = 0.14f;
    const auto leaves = plant.WorldBounds();
    // Tests at most 14 centimetres to each side of the middle, however wide the leaves spread.
    const Vec3 half = glm::min(leaves.Size() * 0.5f, Vec3(Stalks, 1, Stalks));
    constexpr auto Solid = Engine::MaskOf(Engine::Layers::Wall, Engine::Layers::Furniture);
    return !Engine::Physics::OverlapBox(leaves.Centre(), half, Engine::NoRotation, Solid).empty();
}

}  // namespace

void Undergrowth::OnStart() {
    for (std::size_t i = 0; i < Owner().ChildCount(); ++i) {
        auto& plant = Owner().Child(i);
        if (GrowsOutOfSomething(*plant.Get<Engine::MeshRenderer>())) plant.Destroy();
    }
}

void Undergrowth::OnEnable() {
    WhileEnabled(Buildable::OnFinishedChanged, [this] { mayChange = true; });
}

void Undergrowth::OnFrame() {
    // Clears the flag as it reads it: many changes before one frame cost a single pass.
    if (!std::exchange(mayChange, false)) return;
    auto pieces = Engine::Scenes::FindAll<Buildable>();
    std::erase_if(pieces,
                  [](const auto* piece) { return piece->ActivationState() != BuildableActivationState::Placed; });
    for (std::size_t i = 0; i < Owner().ChildCount(); ++i) {
        auto& plant = Owner().Child(i);
        const auto& leaves = *plant.Get<Engine::MeshRenderer>();
        // Sets each plant both ways, so those hidden by a piece that is gone come back.
        plant.SetActive(std::ranges::none_of(pieces, [&](const auto* piece) {
            return GrowsInto(*piece->Owner().template Get<Engine::MeshRenderer>(), leaves);
        }));
    }
}

}  // namespace Velmora
