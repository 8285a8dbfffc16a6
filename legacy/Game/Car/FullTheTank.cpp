/*
 * Offers fuel while the driven car qualifies. OnFrame tests this in each frame and shows or hides
 * the offer, whose button runs Fill. Fill charges the price and sets the fuel to 1, a full tank,
 * so CanFill fails at the next test and the offer goes.
 */
#include "legacy/Game/Car/FullTheTank.h"

#include <cmath>

#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Widgets.h"
#include "legacy/Game/Car/CarController.h"
#include "legacy/Game/Car/PlayerCar.h"
#include "legacy/Game/Car/PlayerCarData.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/SDK/GAZumo.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/UI/KeyboardUI/KeyboardUI_Template.h"

namespace Hollwick {

bool FullTheTank::CanFill() const {
    constexpr float Reach = 4.5f, Stopped = 1.5f, Full = 0.97f;
    const auto* car = PlayerCar::Driven.Get();
    return car && car->data->fuel < Full && std::abs(car->controller->Speed()) < Stopped &&
           glm::distance(car->Owner().Position(), Owner().Position()) < Reach;
}

void FullTheTank::OnFrame() {
    if (!text) return;
    if (CanFill()) OpenInteractiveText();
    else CloseIT();
}

void FullTheTank::OpenInteractiveText() {
    // Set before the early return, so the price stays current while the offer is already open.
    text->SetText(Engine::Wording("CarStore", "Fill up") + " " + Engine::FormatDollars(Price()));
    if (text->Owner().ActiveSelf()) return;
    text->SetShown(true);
    text->button->OnClick.Set(this, &FullTheTank::Fill);
}

void FullTheTank::CloseIT() { text->SetShown(false); }

int FullTheTank::Price() {
    // With fuel at 0.25 and a full tank at 200, the rest costs 0.75 * 200 = 150. Needs a driven
    // car, which CanFill has checked.
    return Engine::RoundToInt((1 - PlayerCar::Driven->data->fuel) *
                              static_cast<float>(GameSettings::Instance->carFuelPrice));
}

void FullTheTank::Fill() {
    if (!Velmora::Game::PlayerDatabase::Instance()->TryBuy(Price(), true)) return;
    PlayerCar::Driven->data->fuel = 1;
    Velmora::GAZumo::SendEvent("CarFuel");
}

}  // namespace Hollwick
