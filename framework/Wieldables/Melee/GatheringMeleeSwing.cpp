/*
 * Narrows the basic swing to gatherables of the listed kinds that are aimed at near the right
 * height. CanSwing asks through Target before a stroke, and DoHitCheck asks again when it lands,
 * because the aim may have moved during the delay. Both go through GatherableAt, so they judge by
 * the same rule.
 */
#include "framework/Wieldables/Melee/GatheringMeleeSwing.h"

#include <algorithm>
#include <cmath>

#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "framework/Gathering/IGatherable.h"
#include "framework/Vitals/DamageInfo.h"
#include "framework/Wieldables/Wieldable.h"

namespace Trekmont::WieldableSystem {

using ResourceGathering::IGatherable;

IGatherable* GatheringMeleeSwing::Target() const {
    const auto ray = GetUseRay();
    const auto hit = SphereCast(*m_Wieldable->Character(), ray);
    return hit ? GatherableAt(ray, *hit) : nullptr;
}

IGatherable* GatheringMeleeSwing::GatherableAt(const Engine::Ray& ray, const Engine::RayHit& hit) const {
    auto* found = hit.object->Get<IGatherable>();
    if (!found || std::ranges::count(m_ValidGatherables, found->Definition()) == 0) return nullptr;
    // With the eyes at 1.6 and a direction of -0.3 in y, the aim is at 1.3. A gather point at 1.0
    // is 0.3 away and passes the default 0.35; one at 0.9 doesn't.
    const float aimed = ray.origin.y + ray.direction.y;  // a metre ahead
    return std::abs(aimed - found->Object().PointToWorld(found->GatherOffset()).y) < m_MaxGatherDistance ? found
                                                                                                         : nullptr;
}

std::optional<Engine::RayHit> GatheringMeleeSwing::DoHitCheck(ICharacter& user, const Engine::Ray& ray) {
    const auto hit = SphereCast(user, ray);
    auto* gatherable = hit ? GatherableAt(ray, *hit) : nullptr;
    // Anything else is reported as hit, but takes no damage and wears nothing.
    if (!gatherable) return hit;
    // The blade comes from the right.
    const auto blade = ray.origin + ray.direction * 0.5f + glm::cross(Engine::Up, ray.direction) * 0.25f;
    gatherable->Damage({m_Damage, blade, ray.direction, m_ImpactForce, nullptr});
    Feel(*hit, Surfaces::SurfaceEffects::Stab);
    return hit;
}

}  // namespace Trekmont::WieldableSystem
