/*
 * Animates a tab button and reports clicks on it. A click only raises OnSelect; the tab counts as
 * open once Select is called, and stays swollen until UnSelect.
 */
#include "store/UI/Shop/TabsButton.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Theme.h"
#include "engine/ui/Widgets.h"

namespace Velmora::Game::PC {

using Engine::Tween;
using Engine::Vec3;

void TabsButton::OnWake() {
    // Set without animation, and from the flag, in case Select was called before waking.
    tabFocusImage->SetLocalScale({selected ? 1 : 0, 1, 1});
    Owner().Get<Engine::Button>()->OnClick.Add(this, [this] {
        if (!selected) OnSelect();
    });
}

void TabsButton::Select() {
    selected = true;
    Swell(true);
}

void TabsButton::UnSelect() {
    // Does nothing on a tab that wasn't open, so one swollen by the pointer isn't shrunk.
    if (std::exchange(selected, false)) Swell(false);
}

void TabsButton::OnPointerEnter(Engine::PointerEvent&) {
    m_PointerEnterAudio.Play2D();
    Swell(true);
}

void TabsButton::OnPointerExit(Engine::PointerEvent&) {
    if (!selected) Swell(false);
}

void TabsButton::OnPointerDown(Engine::PointerEvent& event) {
    if (event.button == 0) m_PointerDownAudio.Play2D();
}

void TabsButton::Swell(bool value) {
    constexpr float Seconds = 0.4f, Swollen = 1.1f;
    const auto scale = [](Engine::SceneObject& part, Vec3 to) {
        // Stops the previous tween, which would otherwise pull towards the opposite size.
        Tween::KillAll(part);
        Tween::Scale(part, to, Seconds).SetEase(Engine::Theme::GetEase("tab")).Unscaled();
    };
    scale(*nameText, Vec3(value ? Swollen : 1));
    scale(*tabFocusImage, {value ? 1 : 0, 1, 1});
}

}  // namespace Velmora::Game::PC
