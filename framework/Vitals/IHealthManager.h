#pragma once

#include "engine/core/Event.h"
#include "framework/_Core/ICharacterModule.h"

namespace Trekmont {

struct DamageInfo;

class IHealthManager : public virtual ICharacterModule {
public:
    virtual bool IsAlive() const = 0;
    virtual float Health() const = 0;
    /// Before the last change.
    virtual float PrevHealth() const = 0;
    virtual float MaxHealth() const = 0;
    virtual void SetMaxHealth(float value) = 0;

    Engine::Event<float> onHealthChanged;
    Engine::Event<float> onMaxHealthChanged;
    /// After onHealthChanged, with what was asked for.
    Engine::Event<float> onHealthRestored;
    /// After onHealthChanged.
    Engine::Event<const DamageInfo&> onDamageTaken;
    Engine::Event<> onDeath;
    Engine::Event<> onRespawn;

    /// Also brings back to life.
    virtual void RestoreHealth(float healthRestore) = 0;
    virtual void ReceiveDamage(const DamageInfo& damageInfo) = 0;
    /// For what wears the character down bit by bit: raises no event for a hit.
    virtual void ReceiveDamage(float damage) = 0;
};

}  // namespace Trekmont
