#include "framework/Wieldables/WieldableRigidbodyEffect.h"

#include "engine/core/Random.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/Pooling/PoolableObject.h"
#include "framework/Utilities/GenericExtensions.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont::WieldableSystem {

using Engine::Random;
using Engine::Vec3;

PoolableObject* WieldableRigidbodyEffect::SpawnEffect() {
    constexpr float OfCharacter = 0.1f, AsFastAsItLikes = 10000;
    auto* object = WieldableObjectSpawnEffect::SpawnEffect();
    auto* body = object ? object->Owner().Get<Engine::Rigidbody>() : nullptr;
    if (!body) return object;
    Vec3 way{0, 0, m_Speed};
    for (int axis = 0; axis < 3; ++axis) way[axis] = Jitter(way[axis], m_VelocityJitter[axis]);
    const auto& frame = m_VelocityAlignment == VelocityAlignment::View ? *m_Character->ViewTransform() : Owner();
    const float sign = Random::Range(0, 2) == 1 ? -1.0f : 1.0f, share = Random::Range(0.7f, 1.3f);
    body->SetVelocity(m_Character->GetModule<ICharacterMotor>()->Velocity() * OfCharacter + frame.VectorToWorld(way));
    body->SetMaxAngularVelocity(AsFastAsItLikes);
    body->SetAngularVelocity(Vec3(sign * share * m_Spin));
    return object;
}

}  // namespace Trekmont::WieldableSystem
