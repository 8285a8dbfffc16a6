#include "content/camp/Undergrowth.h"

#include <algorithm>
#include <utility>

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
    const auto leaves = plant.WorldBounds();
    const Vec3 half = leaves.Size() * 0.5f, middle = piece.Owner().PointToLocal(leaves.Centre());
    const auto& box = piece.mesh->bounds;
    const Vec3 apart = glm::abs(middle - glm::clamp(middle, box.min, box.max));
    return apart.y < half.y && glm::length(Vec2(apart.x, apart.z)) < (half.x + half.z) / 2;
}

}  // namespace

void Undergrowth::OnEnable() {
    WhileEnabled(Buildable::OnFinishedChanged, [this] { mayChange = true; });
}

void Undergrowth::OnFrame() {
    if (!std::exchange(mayChange, false)) return;
    auto pieces = Engine::Scenes::FindAll<Buildable>();
    std::erase_if(pieces,
                  [](const auto* piece) { return piece->ActivationState() != BuildableActivationState::Placed; });
    for (std::size_t i = 0; i < Owner().ChildCount(); ++i) {
        auto& plant = Owner().Child(i);
        const auto& leaves = *plant.Get<Engine::MeshRenderer>();
        plant.SetActive(std::ranges::none_of(pieces, [&](const auto* piece) {
            return GrowsInto(*piece->Owner().template Get<Engine::MeshRenderer>(), leaves);
        }));
    }
}

}  // namespace Velmora
