/*
 * Shows a blackjack hand on screen: cards go into one slot for each side, and `chips` holds the
 * sum that the chip view draws. PayChips and CollectChips are sequences that wait after starting
 * their animation, so a caller who awaits them can clear up afterwards. Neither sets the sum back,
 * so ClearChips has to run before the next stake, or LayChips would add to the old one.
 */
#include "casino-kits/blackjack/UIMain.h"

#include "casino-kits/blackjack/Card.h"
#include "casino-kits/blackjack/CardsSlot.h"
#include "casino-kits/blackjack/ChipBlackJack.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/scene/Tween.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Label.h"
#include "engine/ui/Ui.h"
#include "legacy/Game/Casino/CardBlackJack.h"
#include "legacy/Game/Casino/Hand.h"

namespace Casino::Kit {

using Engine::Tween;

void UIMain::LayCard(Side side, int place, const Casino::Card& card, bool faceUp) {
    constexpr Engine::Vec2 Deck{900, 260};  // beyond the cloth
    // The player's first card moves the stake aside, once a hand. Otherwise `place` isn't needed,
    // as the slot is just given one more card.
    if (side == Side::Player && place == 0) chip->FlyToSide();
    auto& slot = side == Side::Player ? *playerSlot : *bankerSlot;
    auto& object = Engine::Ui::AddCopy(slot.Owner(), *cardPrefab);
    object.Get<CardBlackJack>()->show(card.print);
    slot.AddCard(*object.Get<Card>(), Deck, faceUp);
}

void UIMain::TurnHiddenCard() { bankerSlot->FlipAll(); }

void UIMain::ClearCards() {
    playerSlot->RemoveAll();
    bankerSlot->RemoveAll();
}

void UIMain::LayChips(int sum) {
    chips += sum;
    chip->ShowChips(chips);
}

void UIMain::ClearChips() {
    chips = 0;
    chip->Clear();
}

Engine::Sequence UIMain::PayChips(int sum, bool blackjack) {
    constexpr float ToBeSeen = 0.6f;
    // This has to come before LayChips, which adds the same sum to `chips`. With 100 laid and 150
    // paid, the panel says 250 and the stack then grows to 250; the other way round it would say
    // 400.
    ShowWinChips(chips + sum, blackjack);
    LayChips(sum);
    co_await Engine::Seconds(ToBeSeen);
}

void UIMain::ShowWinChips(int sum, bool blackjack) const {
    constexpr float Appears = 0.2f, Stays = 1.2f;
    winMoneyBlackJack->SetText("+" + Engine::FormatMoney(sum));
    winBJ->SetActive(blackjack);
    auto& panel = *winPanel;
    panel.SetActive(true);
    panel.SetLocalScale(0);
    Tween::Scale(panel, Engine::Vec3(1), Appears).SetEase(Engine::Ease::BackOut);
    // The wait starts together with the growing, so the panel stands at full size for about a
    // second. It outlasts PayChips, which waits only 0.6 seconds.
    Tween::After(panel, Stays, [&panel, Appears] {
        Tween::Scale(panel, Engine::Vec3(0), Appears).OnComplete([&panel] { panel.SetActive(false); });
    });
}

Engine::Sequence UIMain::CollectChips(bool playerWin) {
    constexpr float Gone = 0.4f;
    if (playerWin) chip->FlyToPlayer();
    else chip->FlyToBanker();
    co_await Engine::Seconds(Gone);
}

}  // namespace Casino::Kit
