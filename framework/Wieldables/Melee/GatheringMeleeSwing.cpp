#include "framework/Wieldables/Melee/GatheringMeleeSwing.h"

#include <algorithm>
#include <cmath>

#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "framework/Gathering/IGatherable.h"
#include "framework/Vitals/DamageInfo.h"

namespace Trekmont::WieldableSystem {

using ResourceGathering::IGatherable;

bool GatheringMeleeSwing::CanSwing() const {
    const auto ray = GetUseRay();
    const auto hit = SphereCast(ray);
    return hit && GatherableAt(ray, *hit);
}

IGatherable* GatheringMeleeSwing::GatherableAt(const Engine::Ray& ray, const Engine::RayHit& hit) const {
    auto* found = hit.object->Get<IGatherable>();
    if (!found || std::ranges::count(m_ValidGatherables, found->Definition()) == 0) return nullptr;
    const float aimed = ray.origin.y + ray.direction.y;  // a metre ahead
    return std::abs(aimed - found->Object().PointToWorld(found->GatherOffset()).y) < m_MaxGatherDistance ? found
                                                                                                         : nullptr;
}

void GatheringMeleeSwing::DoHitCheck(ICharacter& /*user*/, const Engine::Ray& ray) {
    const auto hit = SphereCast(ray);
    auto* gatherable = hit ? GatherableAt(ray, *hit) : nullptr;
    if (!gatherable) return;
    gatherable->Damage({m_Damage, hit->point, ray.direction, m_ImpactForce, nullptr});
    Feel(*hit, Surfaces::SurfaceEffects::Stab);
}

}  // namespace Trekmont::WieldableSystem
