/*
 * Shows the hours passing while the player sleeps. OnAttachment ties the HUD and the night to the
 * sleep handler's events and makes the hour labels once. Each start of sleep runs ShowTheNight,
 * which fades in, waits for the sleep to end and fades out, calling ShowTime on every frame.
 */
#include "framework/UISystem/SleepUI.h"

#include <cmath>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/scene/Time.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Ui.h"
#include "framework/Sleeping/ISleepHandler.h"
#include "framework/UISystem/PlayerUIGameplayParent.h"
#include "framework/World/WorldManager.h"

namespace Trekmont::UISystem {

using WorldManagement::WorldManager;

void SleepUI::OnAttachment() {
    m_SleepHandler = GetModule<ISleepHandler>();
    if (m_Hud) {
        WhileAttached(m_SleepHandler->m_OnSleepStart, m_Hud.Get(), &PlayerUIGameplayParent::SetDisablePlayerUI);
        WhileAttached(m_SleepHandler->m_OnSleepEnd, m_Hud.Get(), &PlayerUIGameplayParent::SetActivePlayerUI);
    }
    WhileAttached(m_SleepHandler->onSleepStart, this, [this](const auto&) {
        // Sleep may start again while the last night still fades out. Two sequences would pull at
        // the same alpha; the new one goes on from where the old one left it.
        StopSequence(night);
        night = StartSequence(ShowTheNight());
    });
    m_CanvasGroup->alpha = 0;
    m_BackgroundRectHalfSize = m_BackgroundRect->LayoutSize().x / 2;
    // Counts what is there already, so attaching again adds no second set.
    while (std::ssize(m_TimeTexts) < 2 * m_NumberOfTemplates) {
        m_TimeTexts.emplace_back(
            Engine::Ui::AddCopy(m_BackgroundRect->Owner(), *m_TimeTextTemplate).Get<Engine::Label>());
    }
}

Engine::Sequence SleepUI::ShowTheNight() {
    constexpr float Way = 90;
    float& alpha = m_CanvasGroup->alpha;
    const auto fade = [&alpha, this](float target) {
        ShowTime();
        // Covers a share of what is left: at speed 3 and 60 frames a second, 5% per frame. It
        // comes ever closer without arriving, hence the small margins in the loops below and the
        // final 0. The clamp stops a long frame from overshooting.
        alpha += (target - alpha) * Engine::Clamp01(m_CanvasLerpSpeed * Engine::Time::Delta());
        m_Content->anchoredPosition.y = (alpha - m_MaxCanvasAlpha) * Way;
    };
    while (alpha < m_MaxCanvasAlpha - 0.01f) {
        fade(m_MaxCanvasAlpha);
        co_await Engine::NextFrame();
    }
    // Looked at only after the fade in, so a very short sleep still comes up fully before it goes.
    while (m_SleepHandler->SleepActive()) {
        ShowTime();
        co_await Engine::NextFrame();
    }
    while (alpha > 0.001f) {
        fade(0);
        co_await Engine::NextFrame();
    }
    alpha = 0;
}

void SleepUI::ShowTime() const {
    if (!WorldManager::Instance) return;
    m_CurrentTimeText->SetText(WorldManager::Instance->GetGameTime().GetTimeToString(true, true, false));
    const float now = WorldManager::Instance->GetNormalizedTime() * 24;
    // With 4 on either side, 22.25 gives the hours 19 to 26, at places from -0.81 to 0.94 of half
    // the strip.
    int hour = Engine::ToInt(now) - m_NumberOfTemplates;
    for (const auto& text : m_TimeTexts) {
        ++hour;
        const float place = (static_cast<float>(hour) - now) / static_cast<float>(m_NumberOfTemplates);
        const float distance = std::abs(place);
        auto& label = *text;
        // Brings hours beyond midnight back into the day: 26 becomes 2, and -3 becomes 21.
        label.SetText(WorldManagement::GameTime((hour + 24) % 24, 0, 0).GetTimeToString(true, true, false));
        label.colour = m_TextColorOverDistance.At(distance);
        label.Owner().SetLocalScale(m_TextSizeOverDistance.Evaluate(distance));
        label.Owner().Get<Engine::Rect>()->anchoredPosition = {place * m_BackgroundRectHalfSize,
                                                               m_TextYPositionOverDistance.Evaluate(distance)};
    }
}

}  // namespace Trekmont::UISystem
