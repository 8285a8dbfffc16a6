/*
 * Gives the spawned object a push and a spin. The base class places and spawns it; the velocity is
 * then the throw plus a tenth of the thrower's own.
 */
#include "framework/Wieldables/WieldableRigidbodyEffect.h"

#include "engine/core/Random.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/Pooling/PoolableObject.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont::WieldableSystem {

using Engine::Random;
using Engine::Vec3;

Vec3 WieldableRigidbodyEffect::Throw() const {
    // With a speed of 2 and a jitter of 0.2, the forward part lies between 1.8 and 2.2 and the
    // sideways parts between -0.2 and 0.2.
    const Vec3 jitter = m_VelocityJitter;
    const float x = Random::Range(-jitter.x, jitter.x), y = Random::Range(-jitter.y, jitter.y),
                z = Random::Range(-jitter.z, jitter.z);
    const auto& frame = m_VelocityAlignment == VelocityAlignment::View ? *User().ViewTransform() : Owner();
    return frame.VectorToWorld({x, y, z + m_Speed});
}

PoolableObject* WieldableRigidbodyEffect::SpawnEffect() {
    constexpr float Along = 0.1f;  // of the thrower's speed
    // This also moves the owner to the root, so Throw() must come after it to use the right
    // direction.
    auto* object = WieldableObjectSpawnEffect::SpawnEffect();
    auto* body = object ? object->Owner().Get<Engine::Rigidbody>() : nullptr;
    if (!body) return object;
    const Vec3 thrown = Throw();
    const auto* motor = User().GetModule<ICharacterMotor>();
    body->SetVelocity((motor ? motor->Velocity() * Along : Vec3(0)) + thrown);
    // A coin toss picks the direction. A spin of 0.3 then becomes 0.21 to 0.39 either way.
    const float side = Random::RangeInclusive(0, 1) == 1 ? -1.0f : 1.0f;
    body->SetAngularVelocity(Vec3(side * Random::Range(0.7f, 1.3f) * m_Spin));
    return object;
}

}  // namespace Trekmont::WieldableSystem
