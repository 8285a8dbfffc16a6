#include "legacy/Game/Car/CarStoreInfoSign.h"

#include <cmath>
#include <string>

#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Label.h"
#include "legacy/Game/Car/CarSettings.h"
#include "legacy/Game/Car/CarStoreUI.h"

namespace Hollwick {

int CarStoreInfoSign::BuyPrice() const { return CarSettings::Instance->carList.at(car).Price(); }

void CarStoreInfoSign::OnStart() {
    Interactable::OnStart();
    const auto& facts = CarSettings::Instance->carList.at(car);
    for (Interactable* use : {static_cast<Interactable*>(this), itself.Get()}) {
        if (!use) continue;
        use->SetInteractionText({"General", "Buy"});
        use->SetDescriptionText(facts.carName + " " + Engine::FormatDollars(BuyPrice()));
    }
    carNameText->SetText(facts.carName);
    yearText->SetText(facts.year);
    priceText->SetText(Engine::FormatDollars(BuyPrice()));
    maxKmSpeedText->SetText({"CarStore", "Speed", {std::to_string(facts.topSpeed)}});
    maximumMotorRpmText->SetText(facts.EngineSpeed());
}

/// Hides the facts from a player right in front of the car, who reads the price at the crosshair, and from one who
/// looks along the row, where one sign would cover the next.
void CarStoreInfoSign::OnFrame() {
    constexpr float Beside = 4.5f, Gone = 15, Seconds = 0.2f;
    constexpr float Along = 0.5f;  // share of the distance that must lead away from the row
    const auto* camera = Engine::Camera::Main();
    if (!camera) return;
    const auto way = camera->Owner().Position() - above->Position();
    const float away = glm::length(way);
    const bool isShown = away > Beside && away < Gone && std::abs(glm::dot(way, toStreet)) > Along * away;
    const float size = above->LocalScale().x;
    above->SetLocalScale(Engine::MoveTowards(size, isShown ? 1.0f : 0.0f, Engine::Time::Delta() / Seconds));
}

void CarStoreInfoSign::OnInteract(Trekmont::ICharacter& character) {
    Interactable::OnInteract(character);
    CarStoreUI::Instance->Open();
    CarStoreUI::Instance->ChangeFeaturesCar(static_cast<int>(car));
}

}  // namespace Hollwick
