#include "legacy/Game/Car/CarStoreInfoSign.h"

#include <string>

#include "engine/text/NumberFormat.h"
#include "engine/ui/Label.h"
#include "legacy/Game/Car/CarSettings.h"
#include "legacy/Game/Car/CarStoreUI.h"

namespace Hollwick {

using Engine::FormatNumber;

int CarStoreInfoSign::BuyPrice() const { return CarSettings::Instance->carList.at(car).Price(); }

void CarStoreInfoSign::OnStart() {
    Interactable::OnStart();
    SetInteractionText({"General", "Buy"});
    const auto& facts = CarSettings::Instance->carList.at(car);
    carNameText->SetText(facts.carName);
    yearText->SetText(facts.year);
    priceText->SetText(FormatNumber(BuyPrice(), "$#,##0"));
    maxKmSpeedText->SetText(std::to_string(facts.topSpeed) + " km/h");
    maximumMotorRpmText->SetText({"CarStore", "Engine speed", {FormatNumber(facts.motorRpm, "#,##0")}});
}

void CarStoreInfoSign::OnInteract(Trekmont::ICharacter& character) {
    Interactable::OnInteract(character);
    CarStoreUI::Instance->Open();
    CarStoreUI::Instance->Choose(static_cast<int>(car));
}

}  // namespace Hollwick
