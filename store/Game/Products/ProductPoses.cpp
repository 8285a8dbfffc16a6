#include "store/Game/Products/ProductPoses.h"

#include <algorithm>

#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"

namespace Velmora::Game {

void ProductPoses::OnWake() {
    lying = Owner().Get<Engine::MeshRenderer>()->mesh;
    Show();
}

void ProductPoses::SetBlendWeight(int pose, float weight) {
    if (pose < 0 || pose >= Count) return;
    weights[pose] = weight;
    if (HasWoken()) Show();
}

float ProductPoses::BlendWeight(int pose) const { return pose < 0 || pose >= Count ? 0 : weights[pose]; }

void ProductPoses::Show() {
    const auto most = std::ranges::max_element(weights) - weights.begin();
    const bool posed = weights[most] > 50 && meshes[most];
    Owner().Get<Engine::MeshRenderer>()->mesh = posed ? meshes[most] : lying;
}

}  // namespace Velmora::Game
