/*
 * Fills a card with the picture and facts of one car from the settings.
 */
#include "legacy/Game/Car/CarFeaturesCard.h"

#include "engine/text/NumberFormat.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "legacy/Game/Car/CarSettings.h"

namespace Hollwick {

void CarFeaturesCard::SetCarCard(int dataID) const {
    const auto& carSettings = *CarSettings::Instance;
    // A negative ID becomes a huge index, so it throws here like one past the end.
    const auto& car = carSettings.carList.at(static_cast<std::size_t>(dataID));
    car.sprite.ShowIn(*carIcon);
    carName->SetText(car.carName);
    feature1->SetText(car.year);
    feature2->SetText({"CarStore", "Speed", {std::to_string(car.topSpeed)}});
    feature3->SetText(car.EngineSpeed());
    const auto from = [](const auto& parts) {
        // The first part stands for the cheapest, so both lists must begin with it and can't be
        // empty.
        return Engine::Wording("CarStore", "From", {Engine::FormatDollars(parts.front().Price())});
    };
    feature4->SetText(from(carSettings.wheels));
    feature5->SetText(from(carSettings.stickers));
}

}  // namespace Hollwick
