#include "legacy/Game/Casino/BlackJackUI.h"

#include <string>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"
#include "legacy/Game/Casino/BlackJackNew.h"

namespace Casino {

void BlackJackUI::OnWake() {
    for (const auto& chip : chips) {
        chip.button->OnClick.Add(this, [this, value = chip.value] { table->PlaceChip(value); });
    }
    dealButton->OnClick.Add(this, [this] { table->BedDeal(); });
    cancelButton->OnClick.Add(this, [this] { table->BedCancel(); });
    hitButton->OnClick.Add(this, [this] { table->CardHit(); });
    standButton->OnClick.Add(this, [this] { table->CardStand(); });
    table->OnChanged.Add(this, &BlackJackUI::Refresh);
}

void BlackJackUI::Refresh() {
    const bool isBetting = table->Now() == BlackJackNew::State::Betting;
    const bool isPlaying = table->Now() == BlackJackNew::State::Playing;
    gameButtons->SetActive(isBetting);
    bedButtons->SetActive(isPlaying);
    const bool hasBet = table->CurrentBed() > 0;
    dealButton->SetInteractable(hasBet);
    cancelButton->SetInteractable(hasBet);
    totalBidText->SetText(std::to_string(table->CurrentBed()));
    const auto show = [](const Engine::Ref<Engine::Label>& label, int total) {
        label->SetText(std::to_string(total));
        label->Owner().Parent()->SetActive(total > 0);
    };
    show(playerBedTotalText, table->Player().total);
    show(bankerBedTotalText, table->BankerShown());
}

}  // namespace Casino
