/*
 * Holds a stain as an opacity and a separate cleaned flag, which can be set while the stain is
 * still fading. Wiping lowers the opacity step by step and raises OnCleaned at 0; Show and
 * CleanFast set the state from outside without the event.
 */
#include "legacy/Game/CleaningHand/StainCollide.h"

#include <algorithm>

#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"

namespace Hollwick {

using Engine::Tween;

bool StainCollide::IsUnderFurniture() const {
    const auto& reach = *Owner().Get<Engine::BoxCollider>();
    return !Engine::Physics::OverlapBox(Owner().Position(), reach.Size() * 0.5f, Owner().Rotation(),
                                        Engine::MaskOf(Engine::Layers::Furniture))
                .empty();
}

void StainCollide::Wipe(float seconds) {
    if (IsCleaned()) return;
    // With wipeSeconds at 1.1, wiping for 0.55 seconds takes away half.
    SetAlpha(alpha - seconds / wipeSeconds);
    // Set before the event, whose handler in HouseDirty leads back to Show.
    cleaned = alpha <= 0;
    if (cleaned) OnCleaned();
}

void StainCollide::Show(bool isDirty) {
    // Already in that state: a half wiped stain keeps its opacity.
    if (isDirty != IsCleaned()) return;
    if (!isDirty) return CleanFast();
    cleaned = false;
    // A fade still running would pull the opacity back to 0.
    Tween::KillAll(Owner());
    SetAlpha(1);
}

void StainCollide::CleanFast() {
    cleaned = true;
    ClearStain();
}

void StainCollide::ClearStain() {
    constexpr float Seconds = 0.35f;
    Tween::Value(
        Owner(), [this] { return alpha; }, [this](float value) { SetAlpha(value); }, 0, Seconds);
}

void StainCollide::SetAlpha(float value) {
    alpha = std::max(0.0f, value);
    Owner().Get<Engine::MeshRenderer>()->OwnMaterial().tint.a = alpha;
    // At 0 the object goes inactive, so At no longer finds it.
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
