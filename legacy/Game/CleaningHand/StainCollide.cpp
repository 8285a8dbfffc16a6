#include "legacy/Game/CleaningHand/StainCollide.h"

#include <algorithm>

#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"

namespace Hollwick {

void StainCollide::Wipe(float seconds) {
    if (IsCleaned()) return;
    SetAlpha(alpha - seconds / wipeSeconds);
    if (IsCleaned()) OnCleaned();
}

void StainCollide::Show(bool isDirty) {
    if (isDirty == IsCleaned()) SetAlpha(isDirty ? 1 : 0);
}

void StainCollide::SetAlpha(float value) {
    alpha = std::max(0.0f, value);
    Owner().Get<Engine::MeshRenderer>()->OwnMaterial().tint.a = alpha;
    Owner().SetActive(alpha > 0);
}

StainCollide* StainCollide::At(Engine::Vec3 point) {
    constexpr float Sponge = 0.08f;
    for (const auto* collider : Engine::Physics::OverlapSphere(
             point, Sponge, Engine::MaskOf(Engine::Layers::IgnoreRaycast), Engine::Triggers::Hit)) {
        if (auto* stain = collider->Owner().Get<StainCollide>()) return stain;
    }
    return nullptr;
}

}  // namespace Hollwick
