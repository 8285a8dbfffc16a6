/*
 * Runs a round of roulette from the first chip to the payout. Laying chips and taking them back
 * changes only the table's own account and the cloth; the player's profile is charged in
 * OnButtonRoll and paid in Settle. A roll sets GameStarted, the ball's result leads to Settle, and
 * Collect opens bets again after a pause. Listeners to OnChanged read BetsEnabled, so the flags
 * behind it are set before that event is raised.
 */
#include "casino-kits/roulette/SceneRoulette.h"

#include "casino-kits/roulette/BallManager.h"
#include "casino-kits/roulette/BetSpace.h"
#include "casino-kits/roulette/CameraController.h"
#include "casino-kits/roulette/LimitBetPlate.h"
#include "casino-kits/roulette/ResultManager.h"
#include "casino-kits/roulette/Wheel.h"
#include "casino-kits/roulette/WheelNumbers.h"
#include "engine/scene/SceneObject.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "legacy/Game/Skills/SkillTree.h"
#include "legacy/SDK/GAZumo.h"
#include "store/Managers/PlayerDatabase.h"

namespace Casino {

using Velmora::GAZumo;
using Velmora::Game::MoneyPurpose;
using Velmora::Game::PlayerDatabase;

void SceneRoulette::OnWake() {
    constexpr int AtFirst = 1000;
    wheel->ball->OnResult.Add(this, &SceneRoulette::Settle);
    // Set before the listener is added, so the opening balance raises no OnChanged.
    account.SetBalance(AtFirst);
    account.OnChanged.Add(this, [this] { OnChanged(); });
}

int SceneRoulette::TotalBet() const { return cloth->TotalBet(); }

int SceneRoulette::Owed() const { return wheel->ball->IsSpinning() ? lastStakes : 0; }

void SceneRoulette::Lay(BetSpace& space, int value) {
    pool.Add(space, value);
    account.ChangeBalance(-value);
}

void SceneRoulette::ApplyBet(BetSpace& space, int chip) {
    if (chip <= 0 || !BetsEnabled()) return;
    if (!PlayerDatabase::Instance()->CanBuy(chip)) return PlayerDatabase::RefuseForMoney();
    Lay(space, chip);
    OnChipLaid();
}

void SceneRoulette::OnButtonUndo() {
    if (CanUndo()) account.ChangeBalance(pool.Undo());
}

void SceneRoulette::OnButtonClear() {
    if (BetsEnabled()) account.ChangeBalance(pool.Clear());
}

void SceneRoulette::OnButtonRebet() {
    if (!CanRebet()) return;
    OnChipLaid();  // all at once
    for (const auto& space : pool.Rebet()) {
        const int value = space->lastBet;
        // A bet over the limit is skipped, but not those after it. If the limit were 100, last
        // bets of 60, 50 and 30 on an empty cloth would give 60 and 30: a total of 110 is refused,
        // 90 is not.
        if (!limits->AllowLimit(TotalBet() + value)) continue;
        if (PlayerDatabase::Instance()->CanBuy(value)) Lay(*space, value);
        else PlayerDatabase::RefuseForMoney();
    }
    OnChanged();
}

void SceneRoulette::OnButtonRoll() {
    const int stakes = TotalBet();
    if (!BetsEnabled() || stakes == 0) return;
    auto& profile = *PlayerDatabase::Instance();
    if (profile.money <= stakes) {
        PlayerDatabase::RefuseForMoney();
        return OnButtonClear();
    }
    profile.Change(-stakes, MoneyPurpose::Stakes);
    // Owed reports this while the ball spins, so it has to be set before SpinRoulette.
    lastStakes = stakes;
    SpinRoulette();
}

void SceneRoulette::SpinRoulette() {
    GameStarted = true;
    cloth->ClearResult();
    wheel->Spin();
    ChangeUI();
}

void SceneRoulette::ChangeUI() {
    camCtrl->GoToTarget();
    OnChanged();
}

void SceneRoulette::Leave() {
    if (wheel->Finish()) TellResult();
    // The pause after a result may still be running; unless it is stopped, it would call
    // EnableBets later. Bets open before OnButtonClear, which does nothing while they are closed.
    if (GameStarted) {
        cloth->ClearChips();
        StopSequence(collecting);
        EnableBets();
    }
    OnButtonClear();
    OnLeft();
}

void SceneRoulette::TellResult() const {
    Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage(
        {"Casino", "Ball fell", {NameOf(lastNumber), OutcomeOf(lastWin)}}, false);
}

void SceneRoulette::BlockBets() {
    // Kept apart from GameStarted, so that closing a menu during a spin doesn't open bets.
    MenuOn = true;
    cloth->ClearResult();
    OnChanged();
}

void SceneRoulette::ReleaseBets() {
    MenuOn = false;
    OnChanged();
}

void SceneRoulette::Settle(int number) {
    const int win = cloth->SetResult(number, wheel->numbers->numLenght);
    lastNumber = number;
    lastWin = win;
    pool.ResetStatus();
    account.ChangeBalance(win);
    if (win > 0) PlayerDatabase::Instance()->Change(win, MoneyPurpose::Stakes);
    // 40 back on stakes of 50 is paid and sent as a win, but earns no skill point.
    if (win > lastStakes) Hollwick::SkillTree::AddNewSkillPoint(Hollwick::SkillPointType::RuletWin);
    GAZumo::SendEvent(win > 0 ? "RulletWin" : "RulleLose");
    OnResult(number, win);
    collecting = StartSequence(Collect());
}

Engine::Sequence SceneRoulette::Collect() {
    camCtrl->GoToOrigin();
    co_await Engine::RealSeconds(Collected);
    EnableBets();
}

void SceneRoulette::EnableBets() {
    cloth->ClearResult();
    GameStarted = false;
    OnChanged();
}

}  // namespace Casino
