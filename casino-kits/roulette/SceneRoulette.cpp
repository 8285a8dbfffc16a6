#include "casino-kits/roulette/SceneRoulette.h"

#include <numeric>

#include "casino-kits/roulette/BetSpace.h"
#include "casino-kits/roulette/LimitBetPlate.h"
#include "casino-kits/roulette/Wheel.h"
#include "casino-kits/roulette/WheelNumbers.h"
#include "engine/scene/SceneObject.h"
#include "legacy/Game/Casino/ChipStack.h"
#include "legacy/Game/Skills/SkillTree.h"
#include "legacy/SDK/GAZumo.h"
#include "store/Managers/PlayerDatabase.h"

namespace Casino {

using Velmora::GAZumo;
using Velmora::Game::MoneyPurpose;
using Velmora::Game::PlayerDatabase;

void SceneRoulette::OnWake() { wheel->OnResult.Add(this, &SceneRoulette::Settle); }

int SceneRoulette::TotalBet() const {
    return std::accumulate(betSpaces.begin(), betSpaces.end(), 0,
                           [](int sum, const auto& space) { return sum + space->GetValue(); });
}

void SceneRoulette::Lay(BetSpace& space, int value) {
    pool.Add(space, value);
    balance -= value;
    OnChipLaid();
}

void SceneRoulette::ApplyBet(BetSpace& space, int chip) {
    if (chip <= 0 || !CanBet() || !PlayerDatabase::Instance()->CanBuy(chip)) return;
    Lay(space, chip);
    OnChanged();
}

void SceneRoulette::OnButtonUndo() {
    if (!CanUndo()) return;
    balance += pool.Undo();
    OnChanged();
}

void SceneRoulette::OnButtonClear() {
    if (!CanBet()) return;
    balance += pool.Clear();
    OnChanged();
}

void SceneRoulette::OnButtonRebet() {
    if (!CanRebet()) return;
    for (const auto& space : pool.Rebet()) {
        const int value = space->lastBet;
        const int total = TotalBet() + value;
        if (limits->AllowLimit(total) && PlayerDatabase::Instance()->CanBuy(total)) Lay(*space, value);
    }
    OnChanged();
}

void SceneRoulette::OnButtonRoll() {
    const int stakes = TotalBet();
    if (!CanBet() || stakes == 0) return;
    auto& profile = *PlayerDatabase::Instance();
    if (profile.money <= stakes) return OnButtonClear();
    profile.Change(-stakes, MoneyPurpose::Stakes);
    lastStakes = stakes;
    gameStarted = true;
    wheel->Spin();
    wheelView->SetActive(true);
    OnChanged();
}

void SceneRoulette::Leave() {
    wheel->Finish();
    wheelView->SetActive(false);
    OnButtonClear();
}

void SceneRoulette::Settle(int number) {
    const auto toThePlayer = Owner().PointToWorld({0, 0.8f, 0.6f}), toTheBank = Owner().PointToWorld({0, 0.8f, -0.45f});
    int win = 0;
    for (const auto& space : betSpaces)
        win += space->ResolveBet(number, wheel->numbers->numLenght, toThePlayer, toTheBank);
    pool.ResetStatus();
    balance += win;
    if (win > 0) PlayerDatabase::Instance()->Change(win, MoneyPurpose::Stakes);
    if (win > lastStakes) Hollwick::SkillTree::AddNewSkillPoint(Hollwick::SkillPointType::RuletWin);
    GAZumo::SendEvent(win > 0 ? "RulletWin" : "RulleLose");
    OnResult(number, win);
    StartSequence(ReleaseBets());
}

Engine::Sequence SceneRoulette::ReleaseBets() {
    constexpr float ForALook = 1.2f;
    co_await Engine::RealSeconds(ForALook);
    wheelView->SetActive(false);
    co_await Engine::RealSeconds(Collected - ForALook);
    for (const auto& space : betSpaces) space->Highlight(false);
    gameStarted = false;
    OnChanged();
}

}  // namespace Casino
