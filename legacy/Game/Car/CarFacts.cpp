/*
 * Writes one listed car's name, price and top speed on its sign, once at the start.
 */
#include "legacy/Game/Car/CarFacts.h"

#include <string>

#include "engine/text/NumberFormat.h"
#include "engine/ui/Label.h"
#include "legacy/Game/Car/CarSettings.h"

namespace Hollwick {

void CarFacts::OnStart() {
    // An index past the list's end throws.
    const auto& facts = CarSettings::Instance->carList.at(car);
    name->SetText(facts.carName);
    price->SetText(Engine::FormatNumber(facts.Price(), "$#,##0") + "   " + std::to_string(facts.topSpeed) + " km/h");
}

}  // namespace Hollwick
