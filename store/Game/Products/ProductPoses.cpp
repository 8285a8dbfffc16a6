/*
 * Swaps a renderer's mesh according to a weight kept for each pose. Instant and gradual changes
 * both end in SetBlendWeight, which picks the mesh anew once the component has woken. The mesh
 * found on waking serves as the lying look, and for poses without a mesh of their own.
 */
#include "store/Game/Products/ProductPoses.h"

#include <algorithm>

#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"

namespace Velmora::Game {

void ProductPoses::OnWake() {
    // Has to be read before the first Show, which overwrites the renderer's mesh.
    lying = Owner().Get<Engine::MeshRenderer>()->mesh;
    Show();
}

void ProductPoses::SetBlendWeight(int pose, float weight) {
    if (pose < 0 || pose >= Count) return;
    weights[pose] = weight;
    // Before waking, the lying mesh isn't known yet, so the weight is only stored and OnWake shows
    // it.
    if (HasWoken()) Show();
}

float ProductPoses::BlendWeight(int pose) const { return pose < 0 || pose >= Count ? 0 : weights[pose]; }

const std::shared_ptr<const Engine::Mesh>& ProductPoses::LookOf(int pose) const {
    const bool exists = pose >= 0 && pose < Count && meshes[pose];
    return exists ? meshes[pose] : lying;
}

bool ProductPoses::IsPosed() const {
    return std::ranges::any_of(weights, [](float weight) { return weight > 0; });
}

void ProductPoses::ChangeTo(int wanted, float seconds) {
    using Engine::Tween;
    // Otherwise an unfinished change would go on writing the same weights.
    Tween::Kill(Tween::Id(InstanceId()));
    last = wanted;
    for (int pose = 0; pose < Count; ++pose) {
        // `Folded` is -1 and matches no index, so all weights go to 0.
        const float weight = pose == wanted ? 100 : 0;
        if (BlendWeight(pose) == weight) continue;
        if (seconds == 0) {
            SetBlendWeight(pose, weight);
            continue;
        }
        const auto get = [this, pose] { return BlendWeight(pose); };
        const auto set = [this, pose](float value) { SetBlendWeight(pose, value); };
        Tween::Value(*this, get, set, weight, seconds).SetEase(Engine::Ease::Linear).SetId(InstanceId());
    }
}

void ProductPoses::Show() {
    // The comparison is strict: halfway from worn to hung both weights are 50, and the lying mesh
    // is shown.
    const auto most = std::ranges::max_element(weights) - weights.begin();
    Owner().Get<Engine::MeshRenderer>()->mesh = LookOf(weights[most] > 50 ? static_cast<int>(most) : Folded);
}

}  // namespace Velmora::Game
