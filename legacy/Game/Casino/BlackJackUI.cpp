/*
 * Connects the buttons to a BlackJackNew and draws what that game reports. Presses go straight to
 * the game, which decides whether they count. Its OnChanged leads to Refresh, which reads
 * everything afresh, so the screen keeps no copy of the game's state.
 */
#include "legacy/Game/Casino/BlackJackUI.h"

#include <string>

#include "casino-kits/blackjack/UIButtonsPanel.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"
#include "legacy/Game/Casino/BlackJackNew.h"

namespace Casino {

void BlackJackUI::OnWake() {
    for (const auto& chip : chipButtons) {
        // The value is copied, so the handler does not depend on the list of chips later.
        chip.button->OnClick.Add(this, [this, value = chip.chipValue] { blackJackManager->PlaceChip(value); });
    }
    btnDeal->OnClick.Add(this, [this] { blackJackManager->BedDeal(); });
    btnCancel->OnClick.Add(this, [this] { blackJackManager->BedCancel(); });
    bedButtons->buttonHit->OnClick.Add(this, [this] { blackJackManager->CardHit(); });
    bedButtons->buttonStand->OnClick.Add(this, [this] { blackJackManager->CardStand(); });
    blackJackManager->OnChanged.Add(this, &BlackJackUI::Refresh);
    blackJackManager->OnSettled.Add(this, &BlackJackUI::TellOutcome);
}

void BlackJackUI::OnEnable() {
    // Stops a message still waiting to be sent to an absent player, now that he is back.
    blackJackManager->SitDown();
    Refresh();
}

void BlackJackUI::OnDisable() {
    // The game may already be gone when this is switched off, hence the check.
    if (blackJackManager) blackJackManager->GetUp();
}

void BlackJackUI::Refresh() {
    // Betting, Playing and Settling each show a group of their own; while cards are dealt or the
    // bank plays, none of the three is visible.
    const bool isBetting = blackJackManager->Now() == BlackJackNew::State::Betting;
    const bool isPlaying = blackJackManager->Now() == BlackJackNew::State::Playing;
    gameButtons->SetActive(isBetting);
    if (isPlaying) bedButtons->ShowButtons(false, false);
    else bedButtons->HideButtons();
    outcomeInfo->SetActive(blackJackManager->Now() == BlackJackNew::State::Settling);
    const bool hasBet = blackJackManager->CurrentBed() > 0;
    btnDeal->SetInteractable(hasBet);
    btnCancel->SetInteractable(hasBet);
    totalBidText->SetText(Engine::FormatMoney(blackJackManager->CurrentBed()));
    WritePlayerBedText(blackJackManager->Player().total);
    WriteBankerBedText(blackJackManager->BankerShown());
}

// A gain arrives with the stake included. For a bet of 100, 200 is a win, 100 a push and -100 a
// loss. This relies on the game reporting it before the bet is cleared.
void BlackJackUI::TellOutcome(int change) {
    const int bet = blackJackManager->CurrentBed();
    const bool isBust = blackJackManager->Player().IsBust();
    outcomeText->SetText({"Casino", change > bet    ? "You win"
                                    : change == bet ? "Push"
                                    : isBust        ? "Bust"
                                                    : "The bank wins"});
}

void BlackJackUI::WritePlayerBedText(int playerTotalBedValue) const {
    playerBedTotalText->SetText(std::to_string(playerTotalBedValue));
    playerBedInfo->SetActive(playerTotalBedValue > 0);
}

// The game gives 0 until the hidden card is turned, which keeps the bank's total off the screen
// until then.
void BlackJackUI::WriteBankerBedText(int bankerTotalBedValue) const {
    bankerBedTotalText->SetText(std::to_string(bankerTotalBedValue));
    bankerBedInfo->SetActive(bankerTotalBedValue > 0);
}

}  // namespace Casino
