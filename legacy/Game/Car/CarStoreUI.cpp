/*
 * Runs the showroom page around one shared value, the index of the chosen car. Opening, a click on
 * a row and a finished purchase all lead to ChangeFeaturesCar, which updates list, card and button
 * together. The button asks for approval to buy the car, or sends it to the workshop if it is
 * already the player's.
 */
#include "legacy/Game/Car/CarStoreUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Label.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Widgets.h"
#include "framework/_Core/Player.h"
#include "legacy/Game/Car/CarFeaturesCard.h"
#include "legacy/Game/Car/CarSettings.h"
#include "legacy/Game/Car/CarStore.h"
#include "legacy/Game/Car/CarStoreItem.h"
#include "legacy/Game/Car/CarWorkshop.h"
#include "legacy/Game/UI/QuestionUI.h"

namespace Hollwick {

using Engine::FormatDollars;
using Engine::Wording;

void CarStoreUI::OnWake() {
    Instance = this;
    list->fill = [this](Engine::SceneObject& row, int entry) { Fill(row, entry); };
    buy->OnClick.Add(this, &CarStoreUI::BuyOrCustomise);
}

// Opening resets the choice, so a caller that wants another car, such as CarStoreInfoSign, picks
// it after Open().
void CarStoreUI::OnOpened() { ChangeFeaturesCar(0); }

void CarStoreUI::BuyOrCustomise() {
    auto& store = *CarStore::Instance;
    const auto& car = CarSettings::Instance->carList[static_cast<std::size_t>(chosen)];
    if (const auto players = store.Find(car)) {
        Close();
        CarWorkshop::Instance->Take(players, *Trekmont::Player::LocalPlayer());
    } else {
        const Wording question("CarStore", "Buy this car", {FormatDollars(car.Price())});
        QuestionUI::Instance->OpenQuestionUI(question).OnApprove([this, &store, &car] {
            store.TryBuy(car);
            // Runs whether or not the payment went through: a bought car now offers Customise, an
            // unpaid one keeps its price.
            ChangeFeaturesCar(chosen);
        });
    }
}

void CarStoreUI::Fill(Engine::SceneObject& row, int entry) {
    const auto& store = *CarStore::Instance;
    const auto& car = CarSettings::Instance->carList[static_cast<std::size_t>(entry)];
    const auto& item = *row.Get<CarStoreItem>();
    car.sprite.ShowIn(*item.carIcon);
    item.name->SetText(car.carName);
    item.year->SetText(car.year);
    item.priceText->SetText(store.IsPlayers(car) ? Wording("CarStore", "Yours") : FormatDollars(car.Price()));
    item.button->SetSelected(entry == chosen);
    // The entry is captured by value, as the click comes long after this call has returned.
    item.button->OnClick.Set(this, [this, entry] { ChangeFeaturesCar(entry); });
}

void CarStoreUI::ChangeFeaturesCar(int entry) {
    // Stored before the list is touched, because Fill compares its entry with it to mark the row.
    chosen = entry;
    const auto& store = *CarStore::Instance;
    list->SetCount(CarSettings::Instance->carList.size());
    list->Reveal(entry);
    const auto& car = CarSettings::Instance->carList[static_cast<std::size_t>(entry)];
    card->SetCarCard(entry);
    buy->SetText(store.IsPlayers(car) ? Wording("CarStore", "Customise")
                                      : Wording("General", "Buy") + " " + FormatDollars(car.Price()));
}

}  // namespace Hollwick
