/*
 * Shows and hides the buttons for a player's moves with a short change of scale. A flag remembers
 * whether they are shown, so repeated calls don't start the animation again.
 */
#include "casino-kits/blackjack/UIButtonsPanel.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Widgets.h"

namespace Casino::Kit {

using Engine::Tween;

void UIButtonsPanel::OnWake() {
    for (const auto& button : {buttonHit, buttonStand, buttonDouble, buttonSplit})
        if (button) button->Owner().SetActive(false);
}

void UIButtonsPanel::ShowButtons(bool showDouble, bool showSplit) {
    // A second call is ignored even if it offers other buttons; hide them first to change the
    // offer.
    if (std::exchange(isShown, true)) return;
    for (const auto& button : {buttonHit, buttonStand}) Show(button, true);
    if (showDouble) Show(buttonDouble, true);
    if (showSplit) Show(buttonSplit, true);
}

void UIButtonsPanel::HideButtons() {
    if (!std::exchange(isShown, false)) return;
    for (const auto& button : {buttonHit, buttonStand, buttonDouble, buttonSplit}) Show(button, false);
}

void UIButtonsPanel::Show(const Engine::Ref<Engine::Button>& button, bool value) const {
    constexpr float Small = 0.2f, Seconds = 0.25f;
    if (!button) return;
    auto& object = button->Owner();
    // Otherwise the end of an unfinished shrink could switch off a button that has just been shown
    // again.
    Tween::KillAll(object);
    button->SetInteractable(value);
    if (value) {
        object.SetActive(true);
        object.SetLocalScale(Small);
        Tween::Scale(object, Engine::Vec3(1), Seconds).SetEase(Engine::Ease::BackOut);
    } else {
        // Switched off only once it has shrunk, but it stops taking clicks at once.
        Tween::Scale(object, Engine::Vec3(0), Seconds).OnComplete([&object] { object.SetActive(false); });
    }
}

}  // namespace Casino::Kit
