#include "legacy/Game/Car/CarStoreInfoSign.h"

#include <algorithm>
#include <string>

#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Label.h"
#include "legacy/Game/Car/CarSettings.h"
#include "legacy/Game/Car/CarStoreUI.h"

namespace Hollwick {

using Engine::FormatNumber;

int CarStoreInfoSign::BuyPrice() const { return CarSettings::Instance->carList.at(car).Price(); }

void CarStoreInfoSign::OnStart() {
    Interactable::OnStart();
    const auto& facts = CarSettings::Instance->carList.at(car);
    for (Interactable* use : {static_cast<Interactable*>(this), itself.Get()}) {
        use->SetInteractionText({"General", "Buy"});
        use->SetDescriptionText(facts.carName + " " + Engine::FormatDollars(BuyPrice()));
    }
    carNameText->SetText(facts.carName);
    yearText->SetText(facts.year);
    priceText->SetText(Engine::FormatDollars(BuyPrice()));
    maxKmSpeedText->SetText({"CarStore", "Speed", {std::to_string(facts.topSpeed)}});
    maximumMotorRpmText->SetText({"CarStore", "Engine speed", {FormatNumber(facts.motorRpm, "#,##0")}});
}

/// Who stands before the car reads at the crosshair what it costs.
void CarStoreInfoSign::OnFrame() {
    constexpr float Beside = 4.5f, Near = 5.5f, Far = 13, Gone = 15;
    const auto* camera = Engine::Camera::Main();
    if (!camera) return;
    const float away = glm::distance(camera->Owner().Position(), above->Position());
    const float comes = (Gone - away) / (Gone - Far), goes = (away - Beside) / (Near - Beside);
    above->SetLocalScale(std::clamp(std::min(comes, goes), 0.0f, 1.0f));
}

void CarStoreInfoSign::OnInteract(Trekmont::ICharacter& character) {
    Interactable::OnInteract(character);
    CarStoreUI::Instance->Open();
    CarStoreUI::Instance->ChangeFeaturesCar(static_cast<int>(car));
}

}  // namespace Hollwick
