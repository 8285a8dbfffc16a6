#pragma once

#include <cmath>

#include "engine/core/Math.h"
#include "engine/core/Ref.h"
#include "framework/Vitals/DamageType.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont {

/// What a hit came to.
enum class DamageResult : int { Default = 0, Critical = 1, Blocked = 2, Reflected = 3, Ignored = 4 };

/// One hit. Without a source it was nobody's doing: a fall, or hunger.
struct DamageInfo {
    using Kind = Trekmont::DamageType;

    explicit DamageInfo(float damage, ICharacter* source = nullptr) : DamageInfo(damage, Kind::Generic, source) {}
    DamageInfo(float damage, Kind damageType, ICharacter* source)
        : DamageInfo(damage, damageType, Engine::Vec3(0), Engine::Vec3(0), 0, source) {}
    DamageInfo(float damage, Engine::Vec3 hitPoint, Engine::Vec3 hitDirection, float hitImpulse, ICharacter* source)
        : DamageInfo(damage, Kind::Generic, hitPoint, hitDirection, hitImpulse, source) {}
    DamageInfo(float damage, Kind damageType, Engine::Vec3 hitPoint, Engine::Vec3 hitDirection, float hitImpulse,
               ICharacter* source)
        : Damage(std::abs(damage)),
          Source(source),
          DamageType(damageType),
          HitPoint(hitPoint),
          HitDirection(hitDirection),
          HitImpulse(hitImpulse) {}

    float Damage;  // never negative
    Engine::Ref<ICharacter> Source;
    Kind DamageType;
    Engine::Vec3 HitPoint;  // zero for none
    Engine::Vec3 HitDirection;
    float HitImpulse;  // for the body, if the character dies of it
};

}  // namespace Trekmont
