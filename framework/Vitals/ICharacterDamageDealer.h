#pragma once

#include "engine/core/Event.h"
#include "engine/core/Math.h"

namespace Engine {
class Collider;
}

namespace Trekmont {

class ICharacter;
enum class DamageResult : int;
enum class DamageType : int;

/// Does damage in somebody's name: a blade, a shot, an arrow.
class ICharacterDamageDealer {
public:
    virtual ~ICharacterDamageDealer() = default;

    using OnDamageDealtCallback = Engine::Event<DamageResult>;
    /// Raised with the result of the hit.
    OnDamageDealtCallback onDamageDealt;

    /// `Ignored`, without the event, for what can't be hurt.
    DamageResult DealDamage(const Engine::Collider& damageable, float damage, DamageType damageType,
                            Engine::Vec3 hitPoint, Engine::Vec3 hitDirection, float hitImpulse, ICharacter* source);
};

}  // namespace Trekmont
