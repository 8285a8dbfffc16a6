/*
 * Runs a fire that uses up fuel, gives off heat and cooks what lies in its container. While it
 * burns, each frame scales the elapsed time to the game's clock, takes it off the fuel, derives
 * the heat from the rest and passes the same time on to the items. Fuel, heat and the burning flag
 * have one setter each, which keeps the in-game duration, the temperature effector and the events
 * in step with them.
 */
#include "framework/Building/Placeables/Campfire.h"

#include <algorithm>

#include "engine/scene/Time.h"
#include "framework/Inventory/Containers/ItemContainer.h"
#include "framework/Inventory/ItemDatabase.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/Inventory/Items/ItemProperty.h"
#include "framework/World/TemperatureEffector.h"
#include "framework/World/WorldManager.h"

namespace Trekmont {

using WorldManagement::GameTime;

namespace {

/// Fires keep pace with the clock: after a night's sleep they have burnt down, and the meat is done.
float PaceOfClock() {
    const auto& clock = WorldManagement::WorldManager::Instance;
    // A day of 20 minutes has 1200 seconds: an increment of 1/1200 gives a pace of 1, and one ten
    // times as fast gives 10. Slower clocks are raised to 1.
    return clock ? std::max(1.0f, clock->GetTimeIncrementPerSecond() * clock->GetDayDurationInMinutes() * 60) : 1;
}

}  // namespace

void Campfire::OnStart() {
    Interactable::OnStart();
    // A container that LoadMembers has already set is kept, so the initial items aren't handed out
    // again.
    if (!m_ItemContainer) {
        m_ItemContainer = std::make_shared<InventorySystem::ItemContainer>(
            "Cooking", 100, m_CookingSpots, InventorySystem::ItemContainerFlags::External, std::vector<std::string>(),
            std::vector{m_CookedAmountProperty});
        int place = 0;  // AddItem would refuse those that are already done
        for (const auto& generator : m_InitialItems) (*m_ItemContainer)[place++].SetItem(generator.GenerateItem());
    }
    if (m_TemperatureEffector) m_TemperatureEffector->SetRadius(m_MaxFireRadius);
}

void Campfire::SetFireActive(bool value) {
    // No event without a change: StartFire on a burning fire just adds fuel.
    if (m_FireIsActive == value) return;
    m_FireIsActive = value;
    (value ? onFireStarted : onFireStopped)();
}

void Campfire::StartFire(float fuelDuration) {
    // Listeners hear of the start before the fuel is in. Unlike AddFuel, this doesn't raise
    // onFuelAdded.
    SetFireActive(true);
    Feed(fuelDuration);
}
void Campfire::AddFuel(float fuelDuration) {
    Feed(fuelDuration);
    onFuelAdded(fuelDuration);
}
void Campfire::Feed(float fuelDuration) {
    // Fuel above the limit is lost: with 450 seconds left, a limit of 500 and a factor of 1,
    // adding 100 gives 500.
    SetFuel(std::clamp(m_FireDurationRealtime + m_FuelDurationMod * fuelDuration, 0.0f, m_MaxTemperatureAchieveTime));
}

void Campfire::StopFire() {
    // The event goes out first, so its listeners still see the last fuel and heat.
    SetFireActive(false);
    SetFuel(0);
    SetHeat(0);
    SetDescriptionText("");
}

void Campfire::OnFrame() {
    if (!m_FireIsActive) return;
    // Tested before burning, so the frame that uses up the fuel still cooks, and the fire goes out
    // on the next.
    if (m_FireDurationRealtime <= 0) return StopFire();
    const float seconds = Engine::Time::Delta() * PaceOfClock();
    Burn(seconds);
    for (const auto& slot : m_ItemContainer->Slots()) Cook(*slot, seconds);
    Describe();
}

void Campfire::SetFuel(float duration) {
    m_FireDurationRealtime = duration;
    // The same duration for display; set both here, or the text and the fire disagree.
    m_FireDuration = InGameTime(duration);
}

void Campfire::Burn(float seconds) {
    SetFuel(m_FireDurationRealtime - seconds);
    // Heat follows the fuel in a straight line: 250 seconds left of 500 give 0.5.
    SetHeat(m_FireDurationRealtime / m_MaxTemperatureAchieveTime);
}

void Campfire::SetHeat(float value) {
    m_TemperatureStrength = value;
    if (m_TemperatureEffector) m_TemperatureEffector->TemperatureStrength = value;
}

void Campfire::Cook(InventorySystem::ItemSlot& slot, float seconds) const {
    const auto item = slot.Item();
    auto* cooked = item ? item->GetProperty(m_CookedAmountProperty) : nullptr;
    if (!cooked) return;
    // The whole stack shares one amount, so a larger one cooks more slowly: at 10 seconds apiece,
    // three take 30.
    cooked->SetFloat(cooked->Float() + seconds / (m_ItemCookDuration * static_cast<float>(item->CurrentStackSize())));
    const auto* output = item->GetProperty(m_CookedOutputProperty);
    if (cooked->Float() < 1 || !output) return;
    const auto* result = ItemDatabase::GetItemById(output->ItemId());
    // With no real item to turn into, the food stays in its slot instead of vanishing.
    if (!result || result->m_Id == ItemDatabase::NullItem.m_Id) return;
    // The stack keeps its size: three raw ones become three cooked ones.
    slot.SetItem(std::make_shared<InventorySystem::Item>(*result, item->CurrentStackSize()));
}

Engine::Wording Campfire::Heat() const {
    const int degrees = Engine::RoundToInt(m_TemperatureStrength * static_cast<float>(m_MaxProximityTemperature));
    return {"General1", "Fire heat", {std::to_string(degrees)}};
}

WorldManagement::GameTime Campfire::InGameTime(float fuelDuration) {
    constexpr float MinutesADay = 1440;
    const auto& clock = WorldManagement::WorldManager::Instance;
    // A day of 24 minutes gives 24 / 1440, or one sixtieth. Without a clock the scale is 1.
    const float dayScale = clock ? clock->GetDayDurationInMinutes() / MinutesADay : 1;
    return {std::max(0.0f, fuelDuration), dayScale};
}

Engine::Wording Campfire::Words(const WorldManagement::GameTime& duration) {
    // Captures a copy, because the text may be asked for after the referenced duration is gone.
    return Engine::Wording([duration] {
        const bool isLastMinute = duration.Hours == 0 && duration.Minutes == 0;
        return duration.GetTimeToStringWithSuffixes(true, true, isLastMinute);
    });
}

void Campfire::Describe() { SetDescriptionText({"General1", "Fire state", {TimeLeft(), Heat()}}); }

Engine::ValueList Campfire::SaveMembers() {
    // LoadMembers reads these by position, so keep the order the same in both.
    return {std::static_pointer_cast<Engine::Record>(m_ItemContainer), m_FireDurationRealtime, m_FireIsActive};
}
void Campfire::LoadMembers(const Engine::ValueList& members) {
    if (const auto saved = members.at(0).AsRecord<InventorySystem::ItemContainer>()) m_ItemContainer = saved;
    const bool burns = members.at(2).As<bool>();
    if (!burns) StopFire();  // a new camp's fire burns from the start
    // Must follow StopFire, which sets the fuel to 0. The heat isn't saved; a burning fire derives
    // it again in the next frame.
    SetFuel(members.at(1).As<float>());
    SetFireActive(burns);
}

}  // namespace Trekmont
