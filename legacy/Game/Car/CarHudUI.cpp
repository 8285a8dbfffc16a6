/*
 * Shows a driver's panel and exit key while the player drives a car, and refreshes speed and fuel
 * each frame. A change of the driven car switches the panel, while the figures are read straight
 * from that car.
 */
#include "legacy/Game/Car/CarHudUI.h"

#include <cmath>

#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "engine/ui/Theme.h"
#include "engine/ui/Widgets.h"
#include "legacy/Game/Car/CarController.h"
#include "legacy/Game/Car/FullTheTank.h"
#include "legacy/Game/Car/PlayerCar.h"
#include "legacy/Game/Car/PlayerCarData.h"
#include "store/UI/KeyboardUI/KeyboardUI_Template.h"

namespace Hollwick {

void CarHudUI::OnEnable() {
    WhileEnabled(PlayerCar::OnDrivenChanged, this, &CarHudUI::Show);
    // The event tells of changes, so the present state has to be shown once here.
    Show();
}

void CarHudUI::OnStart() {
    // The key is shown while a car is driven, so Driven is set when it is clicked.
    leave->button->OnClick.Add(this, [] { PlayerCar::Driven->GetOut(); });
    if (FullTheTank::Instance) FullTheTank::Instance->text = fill;
}

void CarHudUI::Show() {
    panel->SetActive(static_cast<bool>(PlayerCar::Driven));
    leave->SetShown(static_cast<bool>(PlayerCar::Driven));
}

void CarHudUI::OnFrame() {
    constexpr float Low = 0.15f;
    if (!PlayerCar::Driven) return;
    const auto& car = *PlayerCar::Driven;
    // Reverse speeds are negative; 10 m/s either way reads 36.
    const float fast = std::abs(car.controller->Speed()) * CarController::KmPerHour;
    speed->SetText({"CarStore", "Speed", {Engine::FormatNumber(fast, "0")}});
    fuel->fillAmount = car.data->fuel;
    const bool isLow = car.data->fuel < Low;
    fuel->style.fill = Engine::Theme::GetColour(isLow ? "dangerOnDark" : "accent");
    // The icon as well, since an empty bar shows no colour.
    fuelIcon->colour = Engine::Theme::GetColour(isLow ? "dangerOnDark" : "textOnDarkMuted");
}

}  // namespace Hollwick
