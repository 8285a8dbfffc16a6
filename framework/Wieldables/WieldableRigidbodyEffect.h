#pragma once

#include "framework/Wieldables/WieldableObjectSpawnEffect.h"

namespace Trekmont::WieldableSystem {

/// Throws what it makes appear: a spent shell, an empty magazine.
class WieldableRigidbodyEffect : public WieldableObjectSpawnEffect {
public:
    enum class VelocityAlignment : int { Local = 0, View = 1 };

    VelocityAlignment m_VelocityAlignment = VelocityAlignment::Local;  // whose forward direction it flies in
    float m_Speed = 2;
    Engine::Vec3 m_VelocityJitter{0.2f};
    float m_Spin = 0.3f;

protected:
    PoolableObject* SpawnEffect() override;

private:
    Engine::Vec3 Throw() const;
};

}  // namespace Trekmont::WieldableSystem
