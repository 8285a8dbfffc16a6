#pragma once

#include "engine/core/Event.h"
#include "framework/_Core/ICharacterModule.h"

namespace Trekmont {

/// Something that a body needs, or can have too much of.
class IVitalManager : public virtual ICharacterModule {
public:
    virtual float Value() const = 0;
    virtual void SetValue(float value) = 0;
    virtual float MaxValue() const = 0;
    virtual void SetMaxValue(float value) = 0;
    bool IsFull() const { return MaxValue() - Value() < 0.01f; }

    /// By others; it drifts without a word.
    Engine::Event<float> onChanged;
    Engine::Event<float> onMaxChanged;
};

class IEnergyManager : public virtual IVitalManager {};
class IHungerManager : public virtual IVitalManager {};  // full is well fed
class IThirstManager : public virtual IVitalManager {};  // full isn't thirsty
class IRadiationManager : public virtual IVitalManager {};

/// How warm the character is, 0..1.
class ITemperatureManager : public virtual ICharacterModule {
public:
    virtual float Temperature() const = 0;
    virtual void SetTemperature(float value) = 0;
    Engine::Event<float> onTemperatureChanged;
};

}  // namespace Trekmont
