#pragma once

#include "framework/Wieldables/WieldableObjectSpawnEffect.h"

namespace Trekmont::WieldableSystem {

/// Throws what it makes, as a rifle its shells.
class WieldableRigidbodyEffect : public WieldableObjectSpawnEffect {
public:
    enum class VelocityAlignment { Local, View };

    VelocityAlignment m_VelocityAlignment = VelocityAlignment::Local;
    float m_Speed = 2;
    Engine::Vec3 m_VelocityJitter{0.2f};
    float m_Spin = 0.3f;

protected:
    PoolableObject* SpawnEffect() override;
};

}  // namespace Trekmont::WieldableSystem
