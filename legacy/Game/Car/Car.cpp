/*
 * Works out what a car costs, from fixed or special prices or from its place in the dealer's
 * range, and words its engine speed for display.
 */
#include "legacy/Game/Car/Car.h"

#include "engine/core/Math.h"
#include "engine/text/NumberFormat.h"
#include "engine/text/Wording.h"
#include "legacy/Game/Car/CarSettings.h"
#include "legacy/Game/Managers/GameSettings.h"

namespace Hollwick {

int Car::Price() const {
    constexpr int Truck = 10'000, FarmTruck = 50'000;
    const int amount = GameSettings::Instance->mainAmount;
    if (isTruck) return Truck;
    if (isFarmTruck) return FarmTruck;
    if (isRaptor) return Engine::ToInt(static_cast<float>(amount) * 30 * 2.5f);
    if (privatePrice) return sellPrice;
    // With an amount of 100 and 5 cars a step is 48,000 / 4 = 12,000, so carID 0 costs 24,000 and
    // carID 4 costs 72,000. A single car has no step, which avoids dividing by zero.
    const int others = static_cast<int>(CarSettings::Instance->carList.size()) - 1;
    return amount * 120 + (carID + 1) * (others > 0 ? amount * 480 / others : 0);
}

Engine::Wording Car::EngineSpeed() const {
    // Captures a copy of the number, so the wording doesn't need this car later.
    const auto number = [rpm = motorRpm] { return Engine::FormatNumber(rpm, "#,##0"); };
    return {"CarStore", "Engine speed", {Engine::Wording(number)}};
}

}  // namespace Hollwick
