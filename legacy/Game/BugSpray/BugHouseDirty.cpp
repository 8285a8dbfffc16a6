/*
 * Runs a nest from its first spray to its removal. Spray kills bugs in two ways, by each bug's own
 * timer when the cloud touches it and by the nest's timer for one more; both go through Kill,
 * which counts the dead. When enough are dead the rest vanish, and after a pause the nest hides
 * and raises OnCleared.
 */
#include "legacy/Game/BugSpray/BugHouseDirty.h"

#include <algorithm>
#include <ranges>
#include <span>

#include "engine/core/Random.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "legacy/Game/BugSpray/Bug.h"

namespace Hollwick {

Engine::Vec3 BugHouseDirty::GetRandomUnusedMovePoint() const { return Engine::Random::Pick(std::span(bugsPoint)); }

Bug* BugHouseDirty::SelectedBug() const {
    for (const auto& bug : std::views::reverse(bugs)) {
        if (!bug->IsDead()) return bug.Get();
    }
    return nullptr;
}

void BugHouseDirty::Spray(Engine::Vec3 point, float seconds) {
    constexpr float Cloud = 0.14f;
    for (const auto& bug : bugs) {
        if (glm::distance(bug->Owner().Position(), point) < Cloud && bug->IncreaseTimer(seconds)) Kill(*bug);
    }
    // The nest's timer runs on even when the cloud has hit a bug, so spraying anywhere on the nest
    // clears it in time.
    timer += seconds;
    if (timer < timerBound) return;
    timer = 0;
    if (auto* bug = SelectedBug()) Kill(*bug);
}

void BugHouseDirty::Kill(Bug& bug) {
    bug.BugClear();
    constexpr std::size_t Enough = 10;  // after this many, the others flee
    // Four bugs must all die, of 25 the tenth ends it. Testing for equality starts the removal
    // once, even if spraying goes on during the pause.
    if (++deaCount != std::min(bugs.size(), Enough)) return;
    for (const auto& other : bugs)
        if (!other->IsDead()) other->Owner().SetActive(false);
    ClearParent();
}

void BugHouseDirty::ClearParent() {
    // Longer than the 0.8 seconds in which a killed bug falls and disappears.
    constexpr float Lie = 1;
    After(Lie, [this] {
        Show(false);
        OnCleared();
    });
}

void BugHouseDirty::Show(bool isThere) {
    if (Owner().ActiveSelf() == isThere) return;
    timer = 0;
    deaCount = 0;
    for (const auto& bug : bugs) bug->Owner().SetActive(true);
    Owner().SetActive(isThere);
}

BugHouseDirty* BugHouseDirty::At(Engine::Vec3 point) {
    constexpr float Cloud = 0.1f;
    for (const auto* collider : Engine::Physics::OverlapSphere(
             point, Cloud, Engine::MaskOf(Engine::Layers::IgnoreRaycast), Engine::Triggers::Hit)) {
        if (auto* nest = collider->Owner().Get<BugHouseDirty>()) return nest;
    }
    return nullptr;
}

}  // namespace Hollwick
