#include "legacy/Game/Car/CarStoreUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Label.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Widgets.h"
#include "legacy/Game/Car/CarStore.h"
#include "legacy/Game/Car/CarStoreItem.h"

namespace Hollwick {

using Engine::FormatNumber;
using Engine::Wording;

void CarStoreUI::OnWake() {
    Instance = this;
    list->fill = [this](Engine::SceneObject& row, int entry) { Fill(row, entry); };
    buy->OnClick.Add(this, [this] {
        CarStore::Instance->TryBuy(CarStore::Instance->carList[static_cast<std::size_t>(chosen)]);
        Choose(chosen);
    });
}

void CarStoreUI::OnOpened() { Choose(0); }

void CarStoreUI::Fill(Engine::SceneObject& row, int entry) {
    const auto& store = *CarStore::Instance;
    const auto& car = store.carList[static_cast<std::size_t>(entry)];
    const auto& item = *row.Get<CarStoreItem>();
    car.sprite.ShowIn(*item.carIcon);
    item.name->SetText(car.carName);
    item.year->SetText(car.year);
    item.priceText->SetText(store.IsPlayers(car) ? Wording("CarStore", "Yours")
                                                 : Wording(FormatNumber(store.Price(car), "$#,##0")));
    item.button->SetSelected(entry == chosen);
    item.button->OnClick.Clear();
    item.button->OnClick.Add(this, [this, entry] { Choose(entry); });
}

void CarStoreUI::Choose(int entry) {
    chosen = entry;
    const auto& store = *CarStore::Instance;
    list->SetCount(store.carList.size());
    const auto& car = store.carList[static_cast<std::size_t>(entry)];
    car.sprite.ShowIn(*picture);
    name->SetText(car.carName);
    year->SetText(car.year);
    topSpeed->SetText(FormatNumber(car.topSpeed, "0") + " km/h");
    engine->SetText(FormatNumber(car.motorRpm, "#,##0") + " rpm");
    const bool isPlayers = store.IsPlayers(car);
    buy->SetInteractable(!isPlayers);
    buy->SetText(isPlayers ? Wording("CarStore", "Yours")
                           : Wording("General", "Buy") + " " + FormatNumber(store.Price(car), "$#,##0"));
}

}  // namespace Hollwick
