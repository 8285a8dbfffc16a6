#include "casino-kits/roulette/SceneRoulette.h"

#include <algorithm>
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
                           [](int sum, const auto& space) { return sum + space->stack->Value(); });
}

void SceneRoulette::Lay(BetSpace& space, int value) {
    space.stack->SetValue(space.stack->Value() + value);
    footprints.push_back({space, value});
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
    const auto [space, value] = footprints.back();
    footprints.pop_back();
    space->stack->SetValue(space->stack->Value() - value);
    balance += value;
    OnChanged();
}

void SceneRoulette::OnButtonClear() {
    if (!CanBet()) return;
    balance += TotalBet();
    for (const auto& [space, value] : footprints) space->stack->SetValue(0);
    footprints.clear();
    OnChanged();
}

void SceneRoulette::OnButtonRebet() {
    if (!CanRebet()) return;
    for (const auto& [space, value] : rebetList) {
        const int total = TotalBet() + value;
        if (limits->AllowLimit(total) && PlayerDatabase::Instance()->CanBuy(total)) Lay(*space, value);
    }
    rebetList.clear();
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
    int win = 0;
    rebetList.clear();
    for (const auto& space : betSpaces) {
        const int stake = space->stack->Value();
        if (stake == 0) continue;
        rebetList.push_back({space, stake});
        // The bank's side of the table, or the player's.
        constexpr Engine::Vec3 ToTheBank{0, 0, -0.45f}, ToThePlayer{0, 0, 0.6f};
        const bool wins = space->Covers(number);
        if (wins) {
            const int paid = stake * space->Payout(wheel->numbers->numLenght);
            space->stack->SetValue(paid);
            win += paid;
        }
        space->stack->Leave(Owner().PointToWorld((wins ? ToThePlayer : ToTheBank) + Engine::Vec3(0, 0.8f, 0)), 1.5f);
    }
    footprints.clear();
    balance += win;
    if (win > 0) PlayerDatabase::Instance()->Change(win, MoneyPurpose::Stakes);
    if (win > lastStakes) Hollwick::SkillTree::AddNewSkillPoint(Hollwick::SkillPointType::RuletWin);
    GAZumo::SendEvent(win > 0 ? "RulletWin" : "RulleLose");
    OnResult(number, win);
    StartSequence(ReleaseBets());
}

Engine::Sequence SceneRoulette::ReleaseBets() {
    constexpr float ForALook = 1.2f, Collected = 0.8f;
    co_await Engine::RealSeconds(ForALook);
    wheelView->SetActive(false);
    co_await Engine::RealSeconds(Collected);
    gameStarted = false;
    OnChanged();
}

}  // namespace Casino
