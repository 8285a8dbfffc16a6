#include "legacy/Game/Casino/ChipStack.h"

#include <ranges>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/scene/Tween.h"

namespace Casino {

void ChipStack::SetValue(int newValue) {
    if (newValue == value) return;
    const bool isMore = newValue > value;
    value = newValue;
    if (pile) pile->Destroy();
    pile = Owner().AddChild("chips");
    int rest = value, height = 0;
    for (const auto& kind : std::views::reverse(kinds)) {
        for (; rest >= kind.value; rest -= kind.value, ++height) {
            auto& chip = kind.chip->Make(pile.Get());
            chip.SetLocalPosition({0, static_cast<float>(height) * chipHeight, 0});
            chip.SetLocalEuler({0, static_cast<float>(height * 31), 0});
        }
    }
    if (isMore) Drop(pile->Child(pile->ChildCount() - 1));
}

void ChipStack::Drop(Engine::SceneObject& chip) {
    constexpr float High = 0.14f, Seconds = 0.16f;
    const auto place = chip.LocalPosition();
    chip.SetLocalPosition(place + Engine::Vec3(0, High, 0));
    Engine::Tween::MoveLocal(chip, place, Seconds).SetEase(Engine::Ease::SineIn);
}

void ChipStack::Leave(Engine::Vec3 to, float delay) {
    constexpr float Seconds = 0.8f;
    value = 0;
    if (!pile) return;
    auto& leaving = *pile;
    pile = nullptr;
    Engine::Tween::Move(leaving, to, Seconds).SetDelay(delay).SetEase(Engine::Ease::SineIn).OnComplete([&leaving] {
        leaving.Destroy();
    });
}

}  // namespace Casino
