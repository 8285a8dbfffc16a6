/*
 * Delivers a hit to the IDamageReceiver on the owner of the struck collider. The receiver decides
 * what the hit came to, and that result goes first to the listeners and then back to the caller.
 */
#include "framework/Vitals/ICharacterDamageDealer.h"

#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "framework/Vitals/DamageInfo.h"
#include "framework/Vitals/IDamageReceiver.h"

namespace Trekmont {

DamageResult ICharacterDamageDealer::DealDamage(const Engine::Collider& damageable, float damage, DamageType damageType,
                                                Engine::Vec3 hitPoint, Engine::Vec3 hitDirection, float hitImpulse,
                                                ICharacter* source) {
    auto* receiver = damageable.Owner().Get<IDamageReceiver>();
    if (!receiver) return DamageResult::Ignored;
    const auto result = receiver->HandleDamage({damage, damageType, hitPoint, hitDirection, hitImpulse, source});
    // Raised for a receiver's own Ignored as well, such as a Hitbox whose character is already
    // dead.
    onDamageDealt(result);
    return result;
}

}  // namespace Trekmont
