/*
 * Lets the player try changes on a copy of his car's data and pay for them together. Take sets the
 * car and opens the view, and OnOpened copies its data to wanted. The controls then alter wanted
 * through Change, which redraws the car and calls Show for marks and prices. Prices come from
 * comparing wanted with car, and Buy copies wanted back once it is paid. OnClosed keeps only what
 * costs nothing and shows the car's own data again.
 */
#include "legacy/Game/Car/CarWorkshop.h"

#include <algorithm>
#include <tuple>

#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"
#include "legacy/Game/Car/CarController.h"
#include "legacy/Game/Car/CarLook.h"
#include "legacy/Game/Car/CarSettings.h"
#include "legacy/Game/Car/PlayerCar.h"
#include "legacy/Game/City/DayNightCycle.h"
#include "legacy/SDK/GAZumo.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

using Engine::FormatDollars;
using Engine::Wording;
using Velmora::Game::PlayerDatabase;

namespace {

/// The part that the car came with always belongs to the player.
template <class Part>
int PriceOf(const std::vector<Part>& parts, const std::vector<bool>& unlocked, int id) {
    // No part has id -1, which becomes a huge index here and so costs 0 without reaching at().
    const auto index = static_cast<std::size_t>(id);
    return index >= parts.size() || unlocked.at(index) ? 0 : parts[index].Price();
}

template <class Part>
void ShowChoices(const std::vector<CarWorkshop::Choice>& choices, const std::vector<Part>& parts,
                 const std::vector<bool>& unlocked, int chosen) {
    for (int i = 0; i < static_cast<int>(choices.size()); ++i) {
        // The first choice stands for no part, so choice 0 has id -1 and choice 3 has id 2.
        const int id = i - 1, price = PriceOf(parts, unlocked, id);
        const auto& [button, note] = choices[static_cast<std::size_t>(i)];
        button->SetSelected(id == chosen);
        note->SetText(price > 0 ? FormatDollars(price)
                                : Wording("CarStore", id == PlayerCarData::NoPart ? "Standard" : "Yours"));
    }
}

void Unlock(std::vector<bool>& unlocked, int id) {
    // An id of -1 has no entry to unlock.
    if (id >= 0) unlocked.at(static_cast<std::size_t>(id)) = true;
}

}  // namespace

void CarWorkshop::OnWake() { Instance = this; }

// Shared by OnStart, which writes slider changes through these member pointers, and OnOpened,
// which reads the starting values through them. A new slider needs an entry here to get both.
std::vector<std::pair<Engine::Slider*, float PlayerCarData::*>> CarWorkshop::Sliders() const {
    return {{front.Get(), &PlayerCarData::currentFrontSuspansionValue},
            {back.Get(), &PlayerCarData::currentBackSuspansionValue},
            {metallic.Get(), &PlayerCarData::currentColorMetallic},
            {smoothness.Get(), &PlayerCarData::currentColorSmoothness},
            {blend.Get(), &PlayerCarData::colorBlendValue}};
}

void CarWorkshop::OnStart() {
    Device::OnStart();
    for (std::size_t i = 0; i < pages.size(); ++i) pages[i].tab->OnClick.Add(this, [this, i] { ShowPage(i); });
    for (std::size_t i = 0; i < areas.size(); ++i) {
        areas[i]->OnClick.Add(this, [this, i] {
            area = i;
            Show();
        });
    }
    for (std::size_t i = 0; i < colours.size(); ++i) {
        colours[i].button->OnClick.Add(this, [this, i] {
            // Area 0 paints the body, the other one the roof. The area is read at the click, not
            // when the handler is added.
            Change([&](auto& data) { (area == 0 ? data.currentColor : data.currentColor2) = paints[i]; });
        });
    }
    const auto choose = [this](const std::vector<Choice>& choices, int PlayerCarData::*part) {
        for (int i = 0; i < static_cast<int>(choices.size()); ++i)
            choices[static_cast<std::size_t>(i)].button->OnClick.Add(
                this, [this, part, i] { Change([&](auto& data) { data.*part = i - 1; }); });
    };
    choose(wheels, &PlayerCarData::currentWheelID);
    choose(stickers, &PlayerCarData::currentStickersID);
    for (const auto& [slider, field] : Sliders())
        slider->OnChanged.Add(this, [this, field](float value) { Change([=](auto& data) { data.*field = value; }); });
    plate->OnChanged.Add(this, [this](const std::string& text) {
        // Change has this check too, but the line below writes to car directly, and car is empty
        // until the first Take.
        if (!IsOpen()) return;
        car->plakaName = text;  // costs nothing
        // The copy needs the name as well, or the next Buy would write the old one back over it.
        Change([&text](auto& data) { data.plakaName = text; });
    });
    buy->OnClick.Add(this, &CarWorkshop::Buy);
    repair->OnClick.Add(this, &CarWorkshop::Repair);
}

void CarWorkshop::Take(const std::shared_ptr<PlayerCarData>& newCar, Trekmont::ICharacter& owner) {
    // Replacing the car while the view is open would make OnClosed settle the wrong one.
    if (IsOpen()) return;
    car = newCar;
    OnInteract(owner);
}

void CarWorkshop::OnOpened() {
    area = 0;
    lamps->SetActive(DayNightCycle::CurrentDarkness() != Darkness::None);
    car->spawnedCarObject->BringToDealer();  // so that a game saved now finds it there
    // Copied after BringToDealer, so that what it changes in the data is in the copy too; Buy
    // later writes the whole copy back.
    wanted = *car;
    car->spawnedCarObject->controller->Place(Owner().Position(), Owner().Euler().y);
    for (const auto& [slider, field] : Sliders()) slider->SetQuietly((*car).*field);
    for (const auto& page : pages) page.tab->SetInteractable(!(car->Model().*page.refused));
    plate->SetTextQuietly(car->plakaName);
    // The first page that this model allows. If it refuses them all, the index equals pages.size()
    // and ShowPage selects none.
    const auto offered =
        std::ranges::find_if(pages, [this](const auto& page) { return !(car->Model().*page.refused); });
    ShowPage(static_cast<std::size_t>(offered - pages.begin()));
    Velmora::EventManager::carCustomizeEntered();
    Velmora::GAZumo::SendEvent("CarCustomize");
}

void CarWorkshop::OnClosed() {
    Velmora::EventManager::carCustomizeExit();
    if (!car->spawnedCarObject) return;  // the scene is ending
    // A price of 0 means no wheels or unlocked ones, which may stay on without Buy. Locked ones
    // are dropped, and so are unpaid paint and suspension, since they are never copied to car.
    if (WheelsPrice() == 0) car->currentWheelID = wanted.currentWheelID;
    if (StickerPrice() == 0) car->currentStickersID = wanted.currentStickersID;
    car->spawnedCarObject->look->Show(*car);
    car->spawnedCarObject->BringToDealer();
}

void CarWorkshop::ShowPage(std::size_t page) {
    for (std::size_t i = 0; i < pages.size(); ++i) {
        pages[i].tab->SetSelected(i == page);
        pages[i].content->SetActive(i == page);
    }
    Show();
}

// The common way for the controls to make a change. It touches only wanted, so nothing is owned
// before Buy.
void CarWorkshop::Change(const std::function<void(PlayerCarData&)>& how) {
    if (!IsOpen()) return;
    how(wanted);
    car->spawnedCarObject->look->Show(wanted);
    Show();
}

void CarWorkshop::Show() {
    const auto& settings = *CarSettings::Instance;
    for (std::size_t i = 0; i < areas.size(); ++i) areas[i]->SetSelected(i == area);
    const auto& paint = area == 0 ? wanted.currentColor : wanted.currentColor2;
    // Marked by colour value, so no button is marked if the paint isn't among the choices.
    for (std::size_t i = 0; i < colours.size(); ++i) colours[i].button->SetSelected(paints[i] == paint);
    ShowChoices(wheels, settings.wheels, wanted.wheelIsUnlockedByIndexs, wanted.currentWheelID);
    ShowChoices(stickers, settings.stickers, wanted.stickerIsUnlockedByIndex, wanted.currentStickersID);

    const int price = Price();
    // Switching to parts he already has costs 0, so there is nothing to buy; OnClosed puts them
    // on.
    buy->SetInteractable(price > 0);
    buy->SetText(Wording("General", "Buy") + (price > 0 ? " " + FormatDollars(price) : ""));
    const bool isDamaged = car->IsDamaged();
    repair->SetInteractable(isDamaged);
    repair->SetText(Wording("CarStore", "Repair") +
                    (isDamaged ? " " + FormatDollars(car->Model().CarRepairPrice()) : ""));
}

// --- money --------------------------------------------------------------------------------------------------------

bool CarWorkshop::IsPaintPaid() const {
    const auto look = [](const PlayerCarData& data) {
        return std::tuple(data.currentColor, data.currentColor2, data.colorBlendValue, data.currentColorMetallic,
                          data.currentColorSmoothness);
    };
    // Going back to the exact old values makes the paint free again.
    return look(wanted) == look(*car);
}

bool CarWorkshop::IsSuspensionPaid() const {
    // Exact comparison works because untouched values are plain copies of the car's.
    return wanted.currentFrontSuspansionValue == car->currentFrontSuspansionValue &&
           wanted.currentBackSuspansionValue == car->currentBackSuspansionValue;
}

int CarWorkshop::WheelsPrice() const {
    return PriceOf(CarSettings::Instance->wheels, car->wheelIsUnlockedByIndexs, wanted.currentWheelID);
}

int CarWorkshop::StickerPrice() const {
    return PriceOf(CarSettings::Instance->stickers, car->stickerIsUnlockedByIndex, wanted.currentStickersID);
}

int CarWorkshop::Price() const {
    const auto& settings = *CarSettings::Instance;
    // Paint and suspension each cost a flat sum, however many of their values differ. With paint
    // at 300 and locked wheels at 150, a new body colour, roof colour and wheels come to 450.
    return (IsPaintPaid() ? 0 : settings.carColorBuyPrice) + (IsSuspensionPaid() ? 0 : settings.suspansionBuyPrice) +
           WheelsPrice() + StickerPrice();
}

void CarWorkshop::Buy() {
    // If the payment fails, both car and wanted stay as they are.
    if (!PlayerDatabase::Instance()->TryBuy(Price(), true)) return;
    // Unlocked in the copy before it is written back, so that car gets the parts too and Price()
    // falls to 0.
    Unlock(wanted.wheelIsUnlockedByIndexs, wanted.currentWheelID);
    Unlock(wanted.stickerIsUnlockedByIndex, wanted.currentStickersID);
    *car = wanted;
    Show();
}

void CarWorkshop::Repair() {
    if (!PlayerDatabase::Instance()->TryBuy(car->Model().CarRepairPrice(), true)) return;
    car->Repair();
    // Without this, the next Buy would copy the damage back to the car.
    wanted.Repair();
    car->spawnedCarObject->look->Show(wanted);
    Show();
}

}  // namespace Hollwick
