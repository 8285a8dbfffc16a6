/*
 * Runs a play of the slot machine from the pull to the payout. Pull takes the price and draws the
 * stops, the arm calls StartSpin once it is down, and the last reel to stop calls Pay; a timer
 * then allows the next pull. The result is fixed before anything moves, so Leave can pay early and
 * Owed can report the winnings to a saved game. isPaid keeps a play from being paid twice, whether
 * Leave or the reels come first.
 */
#include "legacy/Game/Casino/SlotMachineController.h"

#include <algorithm>
#include <array>
#include <utility>

#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "engine/text/NumberFormat.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "legacy/Game/Casino/MachineArm.h"
#include "legacy/Game/Skills/SkillTree.h"
#include "legacy/SDK/GAZumo.h"
#include "store/Managers/PlayerDatabase.h"

namespace Casino {

using Velmora::GAZumo;
using Velmora::Game::MoneyPurpose;
using Velmora::Game::PlayerDatabase;

namespace {

constexpr int ThreeOfTheBest = 2500, ThreeEqual = 1000, TwoEqual = 25;

}  // namespace

void SlotMachineController::OnWake() {
    spinResultValueList.assign(spinList.size(), 0);
    machineArm->OnTouched.Add(this, &SlotMachineController::Pull);
    machineArm->OnPulled.Add(this, &SlotMachineController::StartSpin);
}

int SlotMachineController::Score(std::span<const int> stops) {
    std::array<int, Garments> slots{};
    // Stops 1 and 5 show the same garment, as both leave 1 when divided by 4.
    for (const int stop : stops) ++slots.at(static_cast<std::size_t>(stop % Garments));
    // Garment 0 is the best: stops 0, 4, 0 pay 2500, while 1, 5, 1 pay 1000 and 1, 5, 2 pay 25.
    if (slots[0] >= 3) return ThreeOfTheBest;
    const int most = std::ranges::max(slots);
    return most >= 3 ? ThreeEqual : most == 2 ? TwoEqual : 0;
}

void SlotMachineController::Pull() {
    auto& profile = *PlayerDatabase::Instance();
    if (isMoving) return;
    if (profile.money <= pricesMachine) return PlayerDatabase::RefuseForMoney();
    isMoving = true;
    profile.Change(-pricesMachine, MoneyPurpose::Stakes);
    GAZumo::SendEvent("JackPotPlay");
    // The reels are drawn now, so that nothing can be lost by leaving.
    for (auto& stop : spinResultValueList) stop = Engine::Random::Range(0, Stops);
    // Set after the draw, because from here on Owed scores these stops.
    isPaid = false;
    machineArm->MoveAndReset();
}

void SlotMachineController::StartSpin() {
    constexpr int Turns = 4;
    constexpr float Step = 360.0f / Stops;
    stopped = 0;
    OnSpin();
    for (std::size_t i = 0; i < spinList.size(); ++i) {
        auto& reel = *spinList[i];
        reel.SetLocalRotation(Engine::NoRotation);  // too fast by now for this jump to be seen
        const float seconds = Engine::Random::Range(1.5f, 2.5f);
        // A step is 45 degrees, so stop 3 gives (4 * 8 + 3) * 45 = 1575: four full turns and 135
        // degrees. This counts from the unrotated reel, which is why it is reset first.
        const float degrees = (Turns * Stops + static_cast<float>(spinResultValueList[i])) * Step;
        Engine::Tween::Spin(reel, {degrees, 0, 0}, seconds).SetEase(Engine::Ease::QuartOut).OnComplete([this] {
            // The reels take random times, so a count tells when the last one stands, not its
            // index.
            if (++stopped == static_cast<int>(spinList.size())) Pay();
        });
    }
    SetMachine();
}

void SlotMachineController::SetMachine() {
    constexpr float UntilNextPull = 4;  // leaves time to see what the reels show
    // The time runs from the start of the spin. The slowest reel needs at most 2.5 s, which leaves
    // at least 1.5 s to look.
    After(UntilNextPull, [this] { ClearMachine(); });
}

void SlotMachineController::Leave() {
    // Read before Pay, after which Owed returns 0.
    const int won = Owed();
    Pay();
    if (won > 0)
        Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage(
            {"Casino", "Machine pays", {Engine::FormatDollars(won)}}, false);
}

void SlotMachineController::Pay() {
    // Reels that stop after Leave has paid end here without effect.
    if (std::exchange(isPaid, true)) return;
    const int resultValue = Score(spinResultValueList);
    if (resultValue > 0) PlayerDatabase::Instance()->Change(resultValue, MoneyPurpose::Stakes);
    // At the default price of 50, a pair pays 25 and earns no skill point.
    if (resultValue > pricesMachine) Hollwick::SkillTree::AddNewSkillPoint(Hollwick::SkillPointType::JackpotWin);
    if (resultValue != TwoEqual) GAZumo::SendEvent(resultValue > 0 ? "JackPotWin" : "JackPotLose");
    // A pair is reported as 25, without its price taken off; only a play that pays nothing is
    // reported as a loss.
    OnResult(resultValue > 0 ? resultValue : -pricesMachine);
}

}  // namespace Casino
