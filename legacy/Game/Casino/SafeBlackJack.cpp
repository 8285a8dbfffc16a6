/*
 * Moves blackjack chips between the player, the cloth and the bank's safes, in one pile for each
 * kind. FlipChip lays a chip on the cloth, and ClosedSafe sends a whole pile off it. Sums are
 * split into chips here, but no total is kept. The two sequences pause between their steps, so the
 * piles change over several frames.
 */
#include "legacy/Game/Casino/SafeBlackJack.h"

#include <algorithm>
#include <utility>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/scene/Tween.h"

namespace Casino {

using Engine::Tween;

void SafeBlackJack::FlipChip(std::size_t chipIndex, Engine::Vec3 startPos) {
    const auto& kind = kinds[chipIndex];
    // Sizes the piles on first use. It has to come before the reference to a pile is taken, since
    // a resize could invalidate that.
    chips.resize(kinds.size());
    auto& pile = chips[chipIndex];
    auto& chip = kind.chipPrefab->Make(&Owner());
    // The new chip isn't in the pile yet, so the first lies at height 0 and the third at 0.025
    // with the default height.
    const auto height = static_cast<float>(pile.size()) * formationValueUP;
    chip.SetLocalPosition(startPos);
    Tween::JumpLocal(chip, kind.currentChipPostion + Engine::Vec3(0, height, 0), jumpFloat, 1, chipFlip);
    Tween::Spin(chip, {360, 0, 0}, chipFlip).SetEase(Engine::Ease::Linear);
    pile.emplace_back(chip);
    OnChipMoved();
}

void SafeBlackJack::Receive(int sum) {
    for (std::size_t i = kinds.size(); i-- > 0;)
        for (; sum >= kinds[i].chipValue; sum -= kinds[i].chipValue) FlipChip(i, playerBedPosition);
}

void SafeBlackJack::Clear() {
    for (auto& pile : chips)
        for (const auto& chip : std::exchange(pile, {}))
            if (chip) chip->Destroy();
}

Engine::Sequence SafeBlackJack::PlayerAddBankerBed(int sum) {
    constexpr float Pause = 0.1f, Longest = 1.2f;
    std::size_t chipCount = 0;
    for (const auto& pile : chips) chipCount += pile.size();
    // Up to 12 chips get 0.1 s each; 24 get 0.05 s, which keeps the matching to about 1.2 s. The
    // max avoids a division by zero on an empty cloth.
    const float pause = std::min(Pause, Longest / static_cast<float>(std::max<std::size_t>(chipCount, 1)));
    for (std::size_t i = 0; i < chips.size(); ++i) {
        const auto& [value, prefab, place, safe] = kinds[i];
        // The pile's size is read once, before FlipChip adds to the same pile; otherwise the bank
        // would go on to match its own chips.
        for (auto left = chips[i].size(); left > 0 && sum >= value; --left, sum -= value) {
            FlipChip(i, safe);
            co_await Engine::Seconds(pause);
        }
    }
    // With kinds 1, 5 and 25, a 5 and a 25 on the cloth and a sum of 40, the loop above leaves 10,
    // which is laid here as two 5s.
    for (std::size_t i = kinds.size(); i-- > 0;)
        for (; sum >= kinds[i].chipValue; sum -= kinds[i].chipValue) FlipChip(i, kinds[i].chipSafe);
}

Engine::Sequence SafeBlackJack::FinishedStatus(bool playerWin) {
    constexpr float FromKindToKind = 0.12f;
    for (std::size_t i = 0; i < chips.size(); ++i) {
        if (chips[i].empty()) continue;
        ClosedSafe(i, playerWin);
        co_await Engine::Seconds(FromKindToKind);
    }
    co_await Engine::Seconds(chipFlip);
}

void SafeBlackJack::ClosedSafe(std::size_t chipIndex, bool playerWin) {
    const auto bankerBedPosition = kinds[chipIndex].chipSafe;
    const auto to = playerWin ? playerBedPosition : bankerBedPosition;
    float delay = 0;
    // The chips leave the pile before they fly, so the next ones laid start again at height 0.
    for (const auto& chip : std::exchange(chips[chipIndex], {})) {
        Tween::JumpLocal(*chip, to, jumpFloat, 1, chipFlip).SetDelay(delay).OnComplete([chip] { chip->Destroy(); });
        delay += 0.02f;
    }
    OnChipMoved();
}

}  // namespace Casino
