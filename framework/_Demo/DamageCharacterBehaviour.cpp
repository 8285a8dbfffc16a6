/*
 * Deals a random amount of damage between two limits to a character, either on a direct call or
 * repeatedly while it stays in the trigger. The pause between hits is kept for each character
 * separately and applies only to the trigger; direct calls hurt at once.
 */
#include "framework/_Demo/DamageCharacterBehaviour.h"

#include "engine/core/Random.h"
#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Vitals/DamageInfo.h"
#include "framework/Vitals/IHealthManager.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont::Demo {

void DamageCharacterBehaviour::DamageCharacter(ICharacter& character) const {
    const Engine::Vec3 place = Owner().Position();
    const DamageInfo damage(Engine::Random::Range(m_Damage.x, m_Damage.y), DamageType::Cut, place,
                            place - character.Object().Position(), m_HitImpulse, nullptr);
    if (auto* health = character.HealthManager()) health->ReceiveDamage(damage);
    // Raised even if the character has no health manager.
    onHurt(character);
}

void DamageCharacterBehaviour::DamageCollider(const Engine::Collider& collider) const {
    if (auto* character = collider.Owner().Get<ICharacter>()) DamageCharacter(*character);
}

void DamageCharacterBehaviour::OnTriggerStay(Engine::Collider& other) {
    auto* character = other.Owner().Get<ICharacter>();
    // A new character gets an entry of 0 here, so its first contact hurts without a wait. After a
    // hit at 10.0 with a pause of 0.5, the next comes at 10.5 at the earliest.
    if (!character || Engine::Time::Now() < nextTimes[character]) return;
    nextTimes[character] = Engine::Time::Now() + m_Pause;
    DamageCharacter(*character);
}

}  // namespace Trekmont::Demo
