#pragma once

#include "framework/Vitals/IDamageReceiver.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Trekmont {

class IHealthManager;

/// A part of a body that can be hit.
class Hitbox : public CharacterBehaviour, public IDamageReceiver {
public:
    bool m_IsCritical = false;
    float m_DamageMultiplier = 1;

    /// Nobody can hit himself, or the dead.
    DamageResult HandleDamage(DamageInfo dmgInfo) override;

protected:
    void OnInitialized() override;

private:
    Engine::Ref<IHealthManager> m_Health;
};

}  // namespace Trekmont
