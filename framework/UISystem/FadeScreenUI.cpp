/*
 * Covers the view with black and clears it again, with loading text where needed. Fade replaces a
 * running fade by a new one, which waits, then moves the alpha evenly to its target. Blocking the
 * pointer also serves as the sign, for other code, that the view is covered.
 */
#include "framework/UISystem/FadeScreenUI.h"

#include <algorithm>
#include <cmath>

#include "engine/audio/Audio.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/ui/CanvasGroup.h"
#include "framework/SaveSystem/LevelManager.h"

namespace Trekmont::UISystem {

void FadeScreenUI::OnAwake() {
    const auto* levels = LevelManager::Instance();
    const bool loads = levels && levels->IsLoading();
    if (loads) fadeActive = true;  // the last scene's cover may not have had the time to turn quite black
    m_CanvasGroup->alpha = fadeActive ? 1.0f : 0.0f;
    m_CanvasGroup->blocksPointer = loads;
    ShowLoading(loads);
    LevelManager::onGameLoadStart.Add(this, &FadeScreenUI::OnGameLoadStart);
    LevelManager::onGameLoaded.Add(this, &FadeScreenUI::OnGameLoaded);
}

bool FadeScreenUI::CoversView() {
    const auto* cover = Instance();
    // True from the start of a fade to black, even during its delay, and false once clearing
    // begins, though the screen is still dark.
    return cover && cover->m_CanvasGroup->blocksPointer;
}

void FadeScreenUI::Fade(bool enable, float fadeDelay, float speedMod, int place) {
    // Two fades at once would pull the alpha in opposite directions.
    StopSequence(fade);
    // Place 1 brings the loading text with the black, and place 2 removes it when clearing; others
    // leave it as it is.
    if (enable && place == 1) ShowLoading(true);
    fade = StartSequence(FadeTo(enable, fadeDelay, m_FadeSpeed * speedMod, place == 2));
    Engine::Audio::TransitionTo(enable ? m_FadeSnapshot : m_DefaultSnapshot, 1 / speedMod);
}

Engine::Sequence FadeScreenUI::FadeTo(bool black, float delay, float speed, bool endsLoading) {
    constexpr float Instant = 0.01f, Close = 0.01f;
    const float target = black ? 1.0f : 0.0f;
    if (black) m_CanvasGroup->blocksPointer = true;
    if (delay > Instant) co_await Engine::Seconds(delay);
    m_CanvasGroup->blocksPointer = black;           // nobody presses what he can't see yet
    if (!black && endsLoading) ShowLoading(false);  // until now the black screen needs its text
    while (std::abs(m_CanvasGroup->alpha - target) > Close) {
        const float step = speed * Engine::Time::UnscaledDelta();  // a page may stop the clock meanwhile
        // The clamp makes the last step land on the target. At speed 2 and 0.02 seconds a frame,
        // black takes 25 steps of 0.04.
        m_CanvasGroup->alpha += std::clamp(target - m_CanvasGroup->alpha, -step, step);
        co_await Engine::NextFrame();
    }
    m_CanvasGroup->alpha = target;
    // Not reached by a fade that is stopped, so the flag then keeps its former state.
    fadeActive = black;
}

void FadeScreenUI::ShowLoading(bool show) {
    if (loadingGameObject) loadingGameObject->SetActive(show);
}

}  // namespace Trekmont::UISystem
