#include "legacy/Game/Hotel/AdvertsUI.h"

#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"
#include "framework/UISystem/CardRow.h"
#include "framework/World/WorldManager.h"
#include "legacy/Game/Hotel/MotelManager.h"
#include "store/Managers/PlayerDatabase.h"

namespace Hollwick::Motel {

using Engine::Wording;
using Trekmont::UISystem::CardRow;
using Trekmont::WorldManagement::WorldManager;
using Velmora::Game::PlayerDatabase;

void AdvertsUI::OnWake() {
    for (int slot = 0; slot < MotelData::AdvertSlots; ++slot) {
        templates[static_cast<std::size_t>(slot)]->button->OnClick.Add(this,
                                                                       [this, slot] { AdvertiseButtonClick(slot); });
    }
}

void AdvertsUI::Refresh() {
    for (int slot = 0; slot < MotelData::AdvertSlots; ++slot) {
        auto& row = *templates[static_cast<std::size_t>(slot)];
        const bool runs = Data().ads.at(static_cast<std::size_t>(slot)).HasAds();
        row.name->SetText(Wording("Motel", "Advert") + " #" + std::to_string(slot + 1));
        row.note->SetText(runs ? Wording("Motel", "Advert runs") : Wording("Motel", "PRICE") + " " + Price(adsPrice));
        row.Show(CardRow::Use::Later);
        row.button->SetInteractable(!runs);
    }
}

void AdvertsUI::AdvertiseButtonClick(int slot) {
    constexpr int Days = 3;
    if (Data().ads.at(static_cast<std::size_t>(slot)).HasAds() || !PlayerDatabase::Instance()->TryBuy(adsPrice, true))
        return;
    Data().ads[static_cast<std::size_t>(slot)].adsEndDay = WorldManager::Instance->TotalDays() + Days;
    MotelManager::Instance->OnChanged();
}

}  // namespace Hollwick::Motel
