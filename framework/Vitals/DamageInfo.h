#pragma once

#include <cmath>

#include "engine/core/Math.h"
#include "engine/core/Ref.h"
#include "framework/Vitals/DamageType.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont {

/// What a hit came to.
enum class DamageResult : int { Default = 0, Critical = 1, Blocked = 2, Reflected = 3, Ignored = 4 };

/// One hit. Without a source nobody meant it: a fall, or hunger.
struct DamageInfo {
    explicit DamageInfo(float damage, ICharacter* source = nullptr) : Damage(std::abs(damage)), Source(source) {}

    float Damage;  // never negative
    Engine::Ref<ICharacter> Source;
    Trekmont::DamageType DamageType = Trekmont::DamageType::Generic;
    Engine::Vec3 HitPoint{0};
    Engine::Vec3 HitDirection{0};
    float HitImpulse = 0;  // for the body of whoever dies of it
};

}  // namespace Trekmont
