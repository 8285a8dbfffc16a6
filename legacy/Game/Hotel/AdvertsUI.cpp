/*
 * Sells the motel's advertising spaces for a fixed price and number of days. The slot index links
 * a card, its button and an entry in the motel's ads. A click passes through Choose, which may ask
 * for confirmation, to AdvertiseButtonClick, which takes payment, sets the end day and reports the
 * change to MotelManager.
 */
#include "legacy/Game/Hotel/AdvertsUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"
#include "framework/UISystem/CardRow.h"
#include "framework/World/WorldManager.h"
#include "legacy/Game/Hotel/MotelManager.h"
#include "legacy/Game/UI/QuestionUI.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/ScriptableObjects/Billboard/BillboardScriptableObject.h"

namespace Hollwick::Motel {

using Engine::Wording;
using Trekmont::UISystem::CardRow;
using Trekmont::WorldManagement::WorldManager;
using Velmora::Game::PlayerDatabase;

void AdvertsUI::OnWake() {
    if (const auto* terms = Owner().Get<Velmora::BillboardScriptableObject>()) {
        adsPrice = terms->adsPrice;
        adsTime_Day = terms->adsTime_Day;
    }
    for (int slot = 0; slot < MotelData::AdvertSlots; ++slot) {
        templates[static_cast<std::size_t>(slot)]->button->OnClick.Add(this, [this, slot] { Choose(slot); });
    }
}

void AdvertsUI::Refresh() {
    const Wording brings("Motel", "Advert brings",
                         {std::to_string(adsTime_Day), std::to_string(MotelData::GuestsByAdvert)});
    for (int slot = 0; slot < MotelData::AdvertSlots; ++slot) {
        auto& row = *templates[static_cast<std::size_t>(slot)];
        const auto& advert = Data().ads.at(static_cast<std::size_t>(slot));
        // Decides the whole card: a running advert shows its remaining days and locks the button,
        // a free space shows the price and what it brings. An advert that ends on day 13 shows 2
        // on day 11.
        const bool runs = advert.HasAds();
        row.name->SetText(Wording("Motel", "Advert") + " #" + std::to_string(slot + 1));
        row.note->SetText(runs ? Wording("Motel", "Advert runs",
                                         {std::to_string(advert.adsEndDay - WorldManager::Instance->TotalDays())})
                               : Wording("Motel", "PRICE") + " " + Engine::FormatDollars(adsPrice) + " · " + brings);
        row.Show(CardRow::Use::Later);
        row.button->SetInteractable(!runs);
    }
}

void AdvertsUI::Choose(int slot) {
    // CustomerSpawner sends nobody without a bought reception and at least one room, so the player
    // is asked before he pays for nothing.
    if (Data().workersData.reception.purchased && !Data().motelRooms.empty()) return AdvertiseButtonClick(slot);
    QuestionUI::Instance->OpenQuestionUI({"Motel", "Advertise anyway"}).OnApprove([this, slot] {
        AdvertiseButtonClick(slot);
    });
}

void AdvertsUI::AdvertiseButtonClick(int slot) {
    // The running advert is tested first, so a space that is already taken never gets as far as
    // the payment.
    if (Data().ads.at(static_cast<std::size_t>(slot)).HasAds() || !PlayerDatabase::Instance()->TryBuy(adsPrice, true))
        return;
    // Stored as a day, not as a countdown: 3 days bought on day 10 end on day 13, and nothing has
    // to be updated in between.
    Data().ads[static_cast<std::size_t>(slot)].adsEndDay = WorldManager::Instance->TotalDays() + adsTime_Day;
    MotelManager::Instance->OnChanged();
}

}  // namespace Hollwick::Motel
