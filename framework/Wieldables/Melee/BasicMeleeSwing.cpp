/*
 * Carries out a simple blow: the swing is announced at once, and a sequence waits out
 * m_AttackDelay before it looks for something to hit. The ray is made only then, so the blow lands
 * where the user aims at that moment. DoHitCheck casts a sphere along it, pushes and damages what
 * was found, and leaves effect, wear and sound to Feel. Derived swings replace DoHitCheck and
 * share the rest.
 */
#include "framework/Wieldables/Melee/BasicMeleeSwing.h"

#include <algorithm>

#include "engine/physics/Physics.h"
#include "engine/physics/Rigidbody.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "framework/Surfaces/SurfaceManager.h"
#include "framework/Wieldables/IRayGenerator.h"
#include "framework/Wieldables/Wieldable.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont::WieldableSystem {

void BasicMeleeSwing::DoSwing(ICharacter& user) {
    m_Wieldable->Announce(m_SwingEvent, m_SwingAudio);
    StartSequence(Land(user));
}

Engine::Sequence BasicMeleeSwing::Land(Engine::Ref<ICharacter> user) {
    if (m_AttackDelay > 0) co_await Engine::Seconds(m_AttackDelay);
    DoHitCheck(*user, GetUseRay());
}

Engine::Ray BasicMeleeSwing::GetUseRay() const { return m_Wieldable->RayGenerator->GenerateRay(1, m_HitOffset); }

std::optional<Engine::RayHit> BasicMeleeSwing::SphereCast(const ICharacter& user, const Engine::Ray& ray) const {
    const auto hits =
        Engine::Physics::SphereCastAll(ray.origin, m_HitRadius, ray.direction, m_HitDistance, m_HitMask, m_HitTriggers);
    // The user's own colliders are passed over, or he could strike himself. The first one left is
    // taken, so the order of the hits decides.
    const auto other = std::ranges::find_if(hits, [&](const auto& hit) { return !user.HasCollider(hit.collider); });
    return other == hits.end() ? std::nullopt : std::optional(*other);
}

std::optional<Engine::RayHit> BasicMeleeSwing::DoHitCheck(ICharacter& user, const Engine::Ray& ray) {
    const auto hit = SphereCast(user, ray);
    // A miss ends here and costs no durability.
    if (!hit) return {};
    // Things without a body can't be pushed, but they are still damaged.
    if (hit->body) hit->body->AddForceAt(ray.direction * m_ImpactForce, hit->point, Engine::ForceMode::Impulse);
    DealDamage(*hit->collider, m_Damage, m_DamageType, hit->point, ray.direction, m_ImpactForce, &user);
    Feel(*hit, Surfaces::SurfaceEffects::Slash, hit->body != nullptr);
    return hit;
}

void BasicMeleeSwing::Feel(const Engine::RayHit& hit, Surfaces::SurfaceEffects effect, bool moves) const {
    Surfaces::SurfaceManager::SpawnEffect(hit, effect, 1, moves);
    ConsumeItemDurability(m_DurabilityRemove);
    m_Wieldable->Announce(m_SwingHitEvent, m_HitAudio);
}

}  // namespace Trekmont::WieldableSystem
