/*
 * Moves the panel's alpha by a share of its remaining distance to 1 or 0 at each update.
 */
#include "framework/UISystem/FadingPanelUI.h"

#include "engine/scene/Time.h"
#include "engine/ui/CanvasGroup.h"

namespace Trekmont::UISystem {

void FadingPanelUI::OnInterfaceUpdate() {
    constexpr float Speed = 20;
    float& alpha = m_CanvasGroup->alpha;
    // Clamped to 1, so a frame longer than 1/20 s lands on the target instead of passing it.
    alpha += ((IsShown() ? 1.0f : 0.0f) - alpha) * Engine::Clamp01(Engine::Time::Delta() * Speed);
}

}  // namespace Trekmont::UISystem
