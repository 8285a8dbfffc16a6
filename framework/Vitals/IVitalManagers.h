#pragma once

#include "engine/core/Event.h"
#include "framework/_Core/ICharacterModule.h"

namespace Trekmont {

/// Something that a body needs, or can have too much of. Each kind below calls it by its own name as well.
class IVitalManager : public virtual ICharacterModule {
public:
    virtual float Value() const = 0;
    virtual void SetValue(float value) = 0;
    virtual float MaxValue() const = 0;
    virtual void SetMaxValue(float value) = 0;
    /// So little is left, or so much has built up, that it costs health.
    virtual bool Hurts() const = 0;
    bool IsFull() const { return MaxValue() - Value() < 0.01f; }
    /// So little is missing that a meal would be wasted.
    bool IsSated() const { return MaxValue() - Value() <= 1; }

    /// Raised for changes by others, not while it drifts by itself.
    Engine::Event<float> onChanged;
    Engine::Event<float> onMaxChanged;
};

class IEnergyManager : public virtual IVitalManager {
public:
    float Energy() const { return Value(); }
    void SetEnergy(float value) { SetValue(value); }
    float MaxEnergy() const { return MaxValue(); }
    void SetMaxEnergy(float value) { SetMaxValue(value); }

    Engine::Event<float>& onEnergyChanged = onChanged;
    Engine::Event<float>& onMaxEnergyChanged = onMaxChanged;
};

/// The more, the better fed.
class IHungerManager : public virtual IVitalManager {
public:
    float Hunger() const { return Value(); }
    void SetHunger(float value) { SetValue(value); }
    float MaxHunger() const { return MaxValue(); }
    void SetMaxHunger(float value) { SetMaxValue(value); }
    bool HasMaxHunger() const { return IsFull(); }

    Engine::Event<float>& onHungerChanged = onChanged;
    Engine::Event<float>& onMaxHungerChanged = onMaxChanged;
};

/// The more, the less thirsty.
class IThirstManager : public virtual IVitalManager {
public:
    float Thirst() const { return Value(); }
    void SetThirst(float value) { SetValue(value); }
    float MaxThirst() const { return MaxValue(); }
    void SetMaxThirst(float value) { SetMaxValue(value); }
    bool HasMaxThirst() const { return IsFull(); }

    Engine::Event<float>& onThirstChanged = onChanged;
    Engine::Event<float>& onMaxThirstChanged = onMaxChanged;
};

class IRadiationManager : public virtual IVitalManager {
public:
    float Radiation() const { return Value(); }
    void SetRadiation(float value) { SetValue(value); }
    float MaxRadiation() const { return MaxValue(); }
    void SetMaxRadiation(float value) { SetMaxValue(value); }
    bool HasMaxRadiation() const { return IsFull(); }
    // Its own events, whatever they are called.
    Engine::Event<float>& onThirstChanged = onChanged;
    Engine::Event<float>& onMaxThirstChanged = onMaxChanged;
};

/// How warm the character is, 0..1.
class ITemperatureManager : public virtual ICharacterModule {
public:
    virtual float Temperature() const = 0;
    virtual void SetTemperature(float value) = 0;
    Engine::Event<float> onTemperatureChanged;
};

}  // namespace Trekmont
