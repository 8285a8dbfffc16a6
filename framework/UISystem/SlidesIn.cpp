/*
 * Slides a panel in from the nearer side when it is shown. Hiding it, or showing it in the
 * background, puts it in its final place without a slide.
 */
#include "framework/UISystem/SlidesIn.h"

#include "engine/app/Application.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Rect.h"
#include "engine/ui/Theme.h"
#include "framework/UISystem/PanelUI.h"

namespace Trekmont::UISystem {

using Engine::Theme;
using Engine::Tween;

void SlidesIn::OnWake() { panel->onToggled.Add(this, &SlidesIn::Slide); }

/// If the player left the program halfway in, the panel would stand there until he is back.
void SlidesIn::OnEnable() {
    WhileEnabled(Engine::Application::OnEnterBackground, [this] { Slide(panel->IsVisible()); });
}

void SlidesIn::Slide(bool shown) {
    // A slide still under way would overwrite the position set below.
    Tween::KillAll(*this);
    auto& rect = *Owner().Get<Engine::Rect>();
    // Anchored in the right half, a panel 400 wide starts at 400, otherwise at -400. Either way it
    // ends at 0.
    const float outside = rect.anchorMin.x > 0.5f ? rect.size.x : -rect.size.x;
    const bool slides = shown && !Engine::Application::IsInBackground();
    rect.anchoredPosition.x = slides ? outside : 0;
    if (!slides) return;
    Tween::Value(
        *this, [outside] { return outside; }, [&rect](float x) { rect.anchoredPosition.x = x; }, 0,
        Theme::GetSize("duration.panel"))
        .SetEase(Theme::GetEase("panelIn"))
        .Unscaled();
}

}  // namespace Trekmont::UISystem
