/*
 * Counts frames over half-second periods of unscaled time, so that slowing or stopping the game's
 * clock does not distort the rate.
 */
#include "framework/UISystem/FPSCounterUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/ui/Label.h"

namespace Trekmont::UISystem {
namespace {

constexpr float k_FpsMeasurePeriod = 0.5f;  // seconds
constexpr const char* k_Display = " FPS";

}  // namespace

void FPSCounterUI::OnStart() {
    m_Text = Owner().Get<Engine::Label>();
    m_FpsNextPeriod = Engine::Time::UnscaledNow() + k_FpsMeasurePeriod;
}

void FPSCounterUI::OnFrame() {
    ++m_FpsAccumulator;
    if (Engine::Time::UnscaledNow() <= m_FpsNextPeriod) return;
    // Two periods make a second: 30 frames give 60. The factor must change with
    // k_FpsMeasurePeriod.
    const int rate = m_FpsAccumulator * 2;
    m_FpsAccumulator = 0;
    // Steps from the planned end, not from now, so lateness does not add up.
    m_FpsNextPeriod += k_FpsMeasurePeriod;
    m_Text->SetText(std::to_string(rate) + k_Display);
    m_Text->colour = m_ColorGradient.At(static_cast<float>(rate) / m_RequiredFPS);
}

}  // namespace Trekmont::UISystem
