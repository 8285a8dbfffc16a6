#include "content/camp/Undergrowth.h"

#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "framework/Building/Buildable.h"

namespace Velmora {
namespace {

using Engine::Vec2;
using Engine::Vec3;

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
    WhileEnabled(Trekmont::BuildingSystem::Buildable::OnBuilt, this, &Undergrowth::GiveWay);
}

void Undergrowth::GiveWay(const Trekmont::BuildingSystem::Buildable& piece) {
    const auto& built = *piece.Owner().Get<Engine::MeshRenderer>();
    for (std::size_t i = 0; i < Owner().ChildCount(); ++i) {
        auto& plant = Owner().Child(i);
        if (plant.ActiveSelf() && GrowsInto(built, *plant.Get<Engine::MeshRenderer>())) plant.SetActive(false);
    }
}

}  // namespace Velmora
