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
    SetInteractionText({"General", "Buy"});
    const auto& facts = CarSettings::Instance->carList.at(car);
    carNameText->SetText(facts.carName);
    yearText->SetText(facts.year);
    priceText->SetText(Engine::FormatDollars(BuyPrice()));
    maxKmSpeedText->SetText(std::to_string(facts.topSpeed) + " km/h");
    maximumMotorRpmText->SetText({"CarStore", "Engine speed", {FormatNumber(facts.motorRpm, "#,##0")}});
}

void CarStoreInfoSign::OnFrame() {
    constexpr float Near = 13, Far = 15;
    const auto* camera = Engine::Camera::Main();
    if (!camera) return;
    const float away = glm::distance(camera->Owner().Position(), above->Position());
    above->SetLocalScale(std::clamp((Far - away) / (Far - Near), 0.0f, 1.0f));
}

void CarStoreInfoSign::OnInteract(Trekmont::ICharacter& character) {
    Interactable::OnInteract(character);
    CarStoreUI::Instance->Open();
    CarStoreUI::Instance->ChangeFeaturesCar(static_cast<int>(car));
}

}  // namespace Hollwick
