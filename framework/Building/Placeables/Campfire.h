#pragma once

#include "framework/Interaction/Interactable.h"
#include "framework/Inventory/IExternalContainer.h"
#include "framework/Inventory/Items/ItemGenerator.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "framework/World/GameTime.h"

namespace Trekmont {

namespace InventorySystem {
class ItemSlot;
}
namespace WorldManagement {
class TemperatureEffector;
}

/// Burns as long as it has fuel, warms anybody near it, and cooks what is put into it.
class Campfire : public Interactable, public IExternalContainer, public ISaveableComponent {
public:
    Engine::Event<> onFireStarted;
    Engine::Event<> onFireStopped;
    Engine::Event<float> onFuelAdded;

    int m_CookingSpots = 3;
    std::vector<InventorySystem::ItemGenerator> m_InitialItems;  // in there from the start
    float m_FuelDurationMod = 1;
    int m_CookedAmountProperty = 0;  // 0 raw, 1 done
    int m_CookedOutputProperty = 0;  // what it turns into
    float m_ItemCookDuration = 10;   // seconds for each of a stack
    Engine::Ref<WorldManagement::TemperatureEffector> m_TemperatureEffector;
    float m_MaxTemperatureAchieveTime = 500;  // seconds of fuel that make it burn at its hottest; it takes no more
    float m_MaxFireRadius = 5;
    int m_MaxProximityTemperature = 50;

    const std::shared_ptr<InventorySystem::ItemContainer>& ItemContainer() const override { return m_ItemContainer; }
    bool FireActive() const { return m_FireIsActive; }
    float FireDurationRealtime() const { return m_FireDurationRealtime; }
    /// 0..1.
    float TemperatureStrength() const { return m_TemperatureStrength; }
    /// How many degrees warmer it makes anybody beside it.
    Engine::Wording Heat() const;
    /// What is left of the fuel.
    Engine::Wording TimeLeft() const { return Words(m_FireDuration); }
    /// How long that many seconds of fuel burn, by the game's clock.
    static Engine::Wording BurnTime(float fuelDuration) { return Words(InGameTime(fuelDuration)); }

    void StartFire(float fuelDuration);
    /// Doesn't light it.
    void AddFuel(float fuelDuration);
    void StopFire();

    void OnStart() override;
    void OnFrame() override;
    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;

private:
    void SetFireActive(bool value);
    void Feed(float fuelDuration);
    void Burn(float seconds);
    void Cook(InventorySystem::ItemSlot& slot, float seconds) const;
    void Describe();
    void SetHeat(float value);
    void SetFuel(float duration);
    static WorldManagement::GameTime InGameTime(float fuelDuration);
    static Engine::Wording Words(const WorldManagement::GameTime& duration);

    std::shared_ptr<InventorySystem::ItemContainer> m_ItemContainer;
    float m_FireDurationRealtime = 0;
    bool m_FireIsActive = false;
    float m_TemperatureStrength = 0;
    WorldManagement::GameTime m_FireDuration;
};

}  // namespace Trekmont
