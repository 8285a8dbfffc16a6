#include "framework/Wieldables/Firearms/FirearmHitscanShooter.h"

#include "engine/physics/Physics.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"
#include "framework/Surfaces/SurfaceManager.h"
#include "framework/Vitals/DamageInfo.h"
#include "framework/Vitals/IDamageReceiver.h"
#include "framework/Wieldables/Firearms/Firearm.h"

namespace Trekmont::WieldableSystem {

void FirearmHitscanShooter::Shoot(float /*value*/) {
    for (int i = 0; i < m_RayCount; ++i) {
        DoHitscan(m_Firearm->GetShootRay(m_RaySpread));
        DoEffect(m_TracerEffect);
    }
    DoEffect(m_CasingEffect);
    DoEffect(m_MuzzleFlashEffect);
    Announce(m_ShootEvent);
}

void FirearmHitscanShooter::DoHitscan(const Engine::Ray& ray) {
    const auto hit = Engine::Physics::Raycast(ray.origin, ray.direction, m_MaxDistance, m_RayMask);
    if (!hit) return;
    const float share = m_RayImpact.m_DistanceCurve.Evaluate(hit->distance / m_MaxDistance);
    const float impulse = m_RayImpact.m_MaxImpulse * share;
    if (hit->body) hit->body->AddForceAt(ray.direction * impulse, hit->point, Engine::ForceMode::Impulse);
    if (auto* receiver = hit->object->Get<IDamageReceiver>()) {
        DamageInfo damage(m_RayImpact.m_MaxDamage * share, m_Firearm->Character());
        damage.DamageType = DamageType::Bullet;
        damage.HitPoint = hit->point;
        damage.HitDirection = ray.direction;
        damage.HitImpulse = impulse;
        receiver->HandleDamage(damage);
    }
    const bool moves = hit->body != nullptr;
    Surfaces::SurfaceManager::SpawnEffect(*hit, Surfaces::SurfaceEffects::BulletHit, 1, moves);
}

}  // namespace Trekmont::WieldableSystem
