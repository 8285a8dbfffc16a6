/*
 * Passes a hit on one part of the body to the health manager, scaled by that part's multiplier,
 * and pushes the part if the hit kills.
 */
#include "framework/Vitals/Hitbox.h"

#include "engine/core/Log.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"
#include "framework/Vitals/DamageInfo.h"
#include "framework/Vitals/IHealthManager.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont {

void Hitbox::OnInitialized() {
    m_Health = GetModule<IHealthManager>();
    // The character's own module comes first; the parents are searched only without one.
    if (!m_Health) m_Health = Owner().GetInParents<IHealthManager>();
    if (m_Health) return;
    Engine::Log::Error("[This HitBox is not part of an entity, like a player, animal, etc, it has no purpose.", this);
    SetEnabled(false);
}

DamageResult Hitbox::HandleDamage(DamageInfo dmgInfo) {
    if (!Enabled() || !m_Health || !m_Health->IsAlive() || dmgInfo.Source == Character()) return DamageResult::Ignored;
    // Changes this method's own copy: 20 damage with a multiplier of 2 arrives as 40.
    dmgInfo.Damage *= m_DamageMultiplier;
    m_Health->ReceiveDamage(dmgInfo);
    auto* body = Owner().Get<Engine::Rigidbody>();
    // He was alive at the check above, so only the killing hit gets here.
    if (body && !m_Health->IsAlive()) {
        body->AddForceAt(dmgInfo.HitDirection * dmgInfo.HitImpulse, dmgInfo.HitPoint, Engine::ForceMode::Impulse);
    }
    return m_IsCritical ? DamageResult::Critical : DamageResult::Default;
}

}  // namespace Trekmont
