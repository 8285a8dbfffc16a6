/*
 * Fires a shot as one or more instant rays. Each ray asks the firearm for its own direction, and
 * what it hits gets a push, damage and a surface effect. The casing, the muzzle flash and the
 * event come once for the whole shot, however many rays it has.
 */
#include "framework/Wieldables/Firearms/FirearmHitscanShooter.h"

#include "engine/physics/Rigidbody.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "framework/Surfaces/SurfaceManager.h"
#include "framework/Wieldables/Firearms/Firearm.h"

namespace Trekmont::WieldableSystem {

void FirearmHitscanShooter::Shoot(float /*value*/) {
    for (int i = 0; i < m_RayCount; ++i) {
        DoHitscan(m_Firearm->GetShootRay(m_RaySpread));
        // Shown for a miss as well, since DoHitscan doesn't report whether it hit.
        DoEffect(m_TracerEffect);
    }
    DoEffect(m_CasingEffect);
    DoEffect(m_MuzzleFlashEffect);
    Announce(m_ShootEvent);
}

void FirearmHitscanShooter::DoHitscan(const Engine::Ray& ray) {
    const auto hit =
        Engine::Physics::Raycast(ray.origin, ray.direction, m_MaxDistance, m_RayMask, m_TriggerInteraction);
    if (!hit) return;
    const float impulse = m_RayImpact.GetImpulseAtDistance(hit->distance, m_MaxDistance);
    // Only something with a body can be pushed; a plain collider still goes through the damage and
    // the surface effect below.
    if (hit->body) hit->body->AddForceAt(ray.direction * impulse, hit->point, Engine::ForceMode::Impulse);
    DealDamage(*hit->collider, m_RayImpact.GetDamageAtDistance(hit->distance, m_MaxDistance), m_DamageType, hit->point,
               ray.direction, impulse, m_Firearm->Character());
    const bool moves = hit->body != nullptr;
    Surfaces::SurfaceManager::SpawnEffect(*hit, Surfaces::SurfaceEffects::BulletHit, 1, moves);
}

}  // namespace Trekmont::WieldableSystem
