#pragma once

#include "engine/core/Event.h"
#include "framework/_Core/ICharacterModule.h"

namespace Trekmont {

struct DamageInfo;

class IHealthManager : public virtual ICharacterModule {
public:
    virtual bool IsAlive() const = 0;
    virtual float Health() const = 0;
    virtual float MaxHealth() const = 0;
    virtual float PrevHealth() const = 0;
    Engine::Event<float> onHealthChanged;
    Engine::Event<> onDeath;
    /// After onHealthChanged.
    Engine::Event<const DamageInfo&> onDamageTaken;
};

}  // namespace Trekmont
