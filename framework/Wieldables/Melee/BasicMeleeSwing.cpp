#include "framework/Wieldables/Melee/BasicMeleeSwing.h"

#include "engine/physics/Physics.h"
#include "engine/physics/Rigidbody.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "framework/Surfaces/SurfaceManager.h"
#include "framework/Vitals/DamageInfo.h"
#include "framework/Vitals/IDamageReceiver.h"
#include "framework/Wieldables/IRayGenerator.h"
#include "framework/Wieldables/Wieldable.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont::WieldableSystem {

BasicMeleeSwing::BasicMeleeSwing() : m_DamageType(DamageType::Hit) {
    SwingDuration = 0.3f;
    AttackEffort = 0.05f;
}

void BasicMeleeSwing::DoSwing(ICharacter& user) {
    m_Wieldable->Announce(m_SwingEvent, m_SwingAudio);
    StartSequence(Land(user));
}

Engine::Sequence BasicMeleeSwing::Land(Engine::Ref<ICharacter> user) {
    if (m_AttackDelay > 0) co_await Engine::Seconds(m_AttackDelay);
    const auto ray = UseRay();
    if (const auto hit = Reach(ray)) Strike(*user, ray, *hit);
}

Engine::Ray BasicMeleeSwing::UseRay() const { return m_Wieldable->RayGenerator->GenerateRay(1, m_HitOffset); }

std::optional<Engine::RayHit> BasicMeleeSwing::Reach(const Engine::Ray& ray) const {
    return Engine::Physics::SphereCast(ray.origin, m_HitRadius, ray.direction, m_HitDistance, m_HitMask);
}

void BasicMeleeSwing::Strike(ICharacter& user, const Engine::Ray& ray, const Engine::RayHit& hit) {
    if (hit.body) hit.body->AddForceAt(ray.direction * m_ImpactForce, hit.point, Engine::ForceMode::Impulse);
    if (auto* receiver = hit.object->Get<IDamageReceiver>()) {
        DamageInfo damage(m_Damage, &user);
        damage.DamageType = m_DamageType;
        damage.HitPoint = hit.point;
        damage.HitDirection = ray.direction;
        damage.HitImpulse = m_ImpactForce;
        receiver->HandleDamage(damage);
    }
    Feel(hit, Surfaces::SurfaceEffects::Slash);
}

void BasicMeleeSwing::Feel(const Engine::RayHit& hit, Surfaces::SurfaceEffects effect) const {
    Surfaces::SurfaceManager::SpawnEffect(hit, effect, 1);
    ConsumeItemDurability();
    m_Wieldable->Announce(m_SwingHitEvent, m_HitAudio);
}

}  // namespace Trekmont::WieldableSystem
