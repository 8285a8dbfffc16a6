/*
 * Compares the stamina with the last value on each update: a fall shows the bar, and
 * m_HideDuration after the last change, up or down, it begins to fade.
 */
#include "framework/UISystem/PlayerStaminaUI.h"

#include "engine/scene/Time.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "framework/Vitals/IStaminaController.h"

namespace Trekmont::UISystem {

using Engine::Time;

void PlayerStaminaUI::OnInterfaceUpdate() {
    // At 60 frames a second and speed 1.5, a frame closes 2.5 % of the gap.
    m_CanvasGroup->alpha = Engine::Lerp(m_CanvasGroup->alpha, m_Show ? 1.0f : 0.0f, m_AlphaLerpSpeed * Time::Delta());
    if (Time::Now() > m_HideTime) m_Show = false;
    const float stamina = Module<IStaminaController>().Stamina();
    if (stamina == m_LastStaminaValue) return;
    if (stamina < m_LastStaminaValue) m_Show = true;
    m_HideTime = Time::Now() + m_HideDuration;
    m_StaminaBar->fillAmount = m_LastStaminaValue = stamina;
}

}  // namespace Trekmont::UISystem
