/*
 * Connects each chip's button to its growing, shrinking and selection, and keeps the index that
 * GetSelectedValue reads. `Chips` has to be filled before waking, as buttons added later get no
 * handlers.
 */
#include "casino-kits/roulette/ChipManager.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Widgets.h"

namespace Casino {

using Engine::SceneObject;
using Engine::Tween;

namespace {

constexpr float Grown = 1.2f;

void Resize(SceneObject& chip, float scale, float seconds) {
    // Ends a resize that is still running, so that a pointer passing quickly doesn't pull the chip
    // both ways.
    Tween::KillAll(chip);
    Tween::Scale(chip, Engine::Vec3(scale), seconds);
}

void Shake(SceneObject& chip) {
    Tween::KillAll(chip);
    // A clicked chip is under the pointer, so the punch starts from the grown size, wherever the
    // tween just killed had left it.
    chip.SetLocalScale(Grown);
    Tween::Punch(chip, Engine::Vec3(0.2f), 0.3f);
}

}  // namespace

void ChipManager::OnWake() {
    for (std::size_t i = 0; i < Chips.size(); ++i) {
        auto& button = *Chips[i].button;
        auto& chip = button.Owner();
        button.OnEntered.Add(this, [&chip] { Resize(chip, Grown, 0.3f); });
        button.OnExited.Add(this, [&chip] { Resize(chip, 1, 0.2f); });
        // `i` is copied because it changes with the loop, while `chip` refers to the scene object
        // itself and outlives it.
        button.OnClick.Add(this, [this, i, &chip] {
            Select(i);
            Shake(chip);
        });
    }
    Select(0);
}

/// A chip that is hidden under the pointer isn't told that the pointer has left.
void ChipManager::OnDisable() {
    for (const auto& chip : Chips) Resize(chip.button->Owner(), 1, 0);
}

void ChipManager::Select(std::size_t chip) {
    selected = chip;
    for (std::size_t i = 0; i < Chips.size(); ++i) Chips[i].button->SetSelected(i == chip);
}

void ChipManager::EnableChips(bool value) const {
    for (const auto& chip : Chips) chip.button->SetInteractable(value);
}

}  // namespace Casino
