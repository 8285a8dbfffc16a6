/*
 * Tweens the alpha of the panel's CanvasGroup and, on showing, the height of its content. Both
 * tweens belong to this component, so a new fade stops whatever still runs.
 */
#include "framework/UISystem/PanelAnimator.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Rect.h"
#include "engine/ui/Theme.h"

namespace Trekmont::UISystem {

using Engine::Theme;
using Engine::Tween;

void PanelAnimator::OnWake() {
    // Read before Show first moves the content, as each rise ends at this height.
    if (m_Content) restsAt = m_Content->anchoredPosition.y;
}

void PanelAnimator::Show() {
    constexpr float Below = 24;
    const float seconds = Theme::GetSize("duration.panel") / m_ShowSpeed;
    // Must come before the rise is started: Fade kills all tweens of this component, the rise
    // included.
    Fade(1, seconds);
    if (!m_Content) return;
    float& height = m_Content->anchoredPosition.y;
    height = restsAt - Below;
    Tween::Value(
        *this, [&height] { return height; }, [&height](float value) { height = value; }, restsAt, seconds)
        .SetEase(Theme::GetEase("panelIn"))
        .Unscaled();
}

void PanelAnimator::Hide() { Fade(0, Theme::GetSize("duration.fade") / m_HideSpeed); }

void PanelAnimator::HideAtOnce() {
    // A fade still running would overwrite the 0.
    Tween::KillAll(*this);
    Owner().Get<Engine::CanvasGroup>()->alpha = 0;
}

void PanelAnimator::Fade(float alpha, float seconds) {
    Tween::KillAll(*this);
    auto& group = *Owner().Get<Engine::CanvasGroup>();
    Tween::Value(
        *this, [&group] { return group.alpha; }, [&group](float value) { group.alpha = value; }, alpha, seconds)
        .SetEase(Theme::GetEase("fade"))
        .Unscaled();
}

}  // namespace Trekmont::UISystem
