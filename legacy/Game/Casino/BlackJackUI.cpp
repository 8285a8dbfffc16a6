#include "legacy/Game/Casino/BlackJackUI.h"

#include <string>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"
#include "legacy/Game/Casino/BlackJackNew.h"

namespace Casino {

void BlackJackUI::OnWake() {
    for (const auto& chip : chipButtons) {
        chip.button->OnClick.Add(this, [this, value = chip.chipValue] { blackJackManager->PlaceChip(value); });
    }
    dealButton->OnClick.Add(this, [this] { blackJackManager->BedDeal(); });
    cancelButton->OnClick.Add(this, [this] { blackJackManager->BedCancel(); });
    hitButton->OnClick.Add(this, [this] { blackJackManager->CardHit(); });
    standButton->OnClick.Add(this, [this] { blackJackManager->CardStand(); });
    blackJackManager->OnChanged.Add(this, &BlackJackUI::Refresh);
}

void BlackJackUI::Refresh() {
    const bool isBetting = blackJackManager->Now() == BlackJackNew::State::Betting;
    const bool isPlaying = blackJackManager->Now() == BlackJackNew::State::Playing;
    gameButtons->SetActive(isBetting);
    bedButtons->SetActive(isPlaying);
    const bool hasBet = blackJackManager->CurrentBed() > 0;
    dealButton->SetInteractable(hasBet);
    cancelButton->SetInteractable(hasBet);
    totalBidText->SetText(std::to_string(blackJackManager->CurrentBed()));
    const int playerTotalBedValue = blackJackManager->Player().total;
    const int bankerTotalBedValue = blackJackManager->BankerShown();
    playerBedTotalText->SetText(std::to_string(playerTotalBedValue));
    bankerBedTotalText->SetText(std::to_string(bankerTotalBedValue));
    playerBedInfo->SetActive(playerTotalBedValue > 0);
    bankerBedInfo->SetActive(bankerTotalBedValue > 0);
}

}  // namespace Casino
