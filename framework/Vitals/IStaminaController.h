#pragma once

#include "engine/core/Event.h"
#include "framework/_Core/ICharacterModule.h"

namespace Trekmont {

/// How long the character can still exert itself, 0..1.
class IStaminaController : public virtual ICharacterModule {
public:
    virtual float Stamina() const = 0;
    /// Takes the value as it is: the next change brings it back between 0 and 1.
    virtual void SetStamina(float value) = 0;
    /// Spends or, below 0, gives back; after spending, it takes a while to recover.
    virtual void Spend(float amount) = 0;
    Engine::Event<float> onStaminaChanged;
};

}  // namespace Trekmont
