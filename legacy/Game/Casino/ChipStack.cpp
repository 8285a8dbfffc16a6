/*
 * Keeps a sum both as a number and as a pile of chip objects that follows it. The number changes
 * at once, while the pile is rebuilt as a whole by Show, so what is shown lags behind value as
 * long as received chips are in the air. Heap splits a sum into chips, for the lying pile as well
 * as for a flying batch.
 */
#include "legacy/Game/Casino/ChipStack.h"

#include <ranges>
#include <utility>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/scene/Tween.h"

namespace Casino {

void ChipStack::SetValue(int newValue) {
    if (newValue == value) return;
    const bool isMore = newValue > value;
    value = newValue;
    Show(value);
    if (isMore) Drop(pile->Child(pile->ChildCount() - 1));
}

std::size_t ChipStack::Count() const { return pile ? pile->ChildCount() : 0; }

void ChipStack::Show(int worth) {
    if (pile) pile->Destroy();
    shown = worth;
    pile = Heap(worth);
}

Engine::SceneObject& ChipStack::Heap(int worth) {
    auto& heap = Owner().AddChild("chips");
    int rest = worth;
    // Goes from the dearest kind down. With kinds worth 1, 5 and 25, a worth of 32 gives one 25,
    // one 5 and two 1s; the kind worth 1 brings the rest to 0.
    for (const auto& kind : std::views::reverse(kinds))
        for (; rest >= kind.value; rest -= kind.value) InstantiateChip(kind, heap);
    return heap;
}

/// Adds it on top of the others, turned a little.
void ChipStack::InstantiateChip(const ChipKind& kind, Engine::SceneObject& heap) const {
    constexpr float Turned = 31;
    const auto height = static_cast<float>(heap.ChildCount());
    auto& chip = kind.chip->Make(&heap);
    chip.SetLocalPosition({0, height * chipHeight, 0});
    chip.SetLocalEuler({0, height * Turned, 0});
}

void ChipStack::Receive(int more, Engine::Vec3 from) {
    constexpr float Arc = 0.12f, Seconds = 0.45f;
    value += more;
    auto& flying = Heap(more);
    flying.SetPosition(from);
    const auto top = static_cast<float>(Count()) * chipHeight;
    Engine::Tween::JumpLocal(flying, {0, top, 0}, Arc, 1, Seconds).OnComplete([this, &flying, more] {
        flying.Destroy();
        // With 10 shown and batches of 5 and 20 in the air, value is 35, and the landings show 15,
        // then 35. After Leave both are 0, so a batch of 5 that lands then fails 5 <= 0 and isn't
        // shown.
        if (shown + more <= value) Show(shown + more);  // unless they were taken away meanwhile
    });
}

void ChipStack::Drop(Engine::SceneObject& chip) {
    constexpr float High = 0.14f, Seconds = 0.16f;
    const auto place = chip.LocalPosition();
    chip.SetLocalPosition(place + Engine::Vec3(0, High, 0));
    Engine::Tween::MoveLocal(chip, place, Seconds).SetEase(Engine::Ease::SineIn);
}

void ChipStack::Leave(Engine::Vec3 to, float delay) {
    constexpr float Seconds = 1;
    value = shown = 0;
    if (!pile) return;
    auto& chips = *pile;
    // Detached from pile first, so that Show doesn't destroy the departing chips when new ones are
    // laid.
    leaving = std::exchange(pile, nullptr);
    Engine::Tween::Move(chips, to, Seconds).SetDelay(delay).SetEase(Engine::Ease::SineIn).OnComplete([&chips] {
        chips.Destroy();
    });
}

void ChipStack::Vanish() {
    if (leaving) leaving->Destroy();
}

}  // namespace Casino
