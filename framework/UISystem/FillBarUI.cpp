/*
 * Shows a fill level as a bar's length and gradient colour. SetFillAmount replaces the whole
 * colour, alpha included, so an alpha from SetAlpha lasts only until the next fill.
 */
#include "framework/UISystem/FillBarUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Graphic.h"

namespace Trekmont::UISystem {

void FillBarUI::SetActive(bool active) {
    if (m_Background) m_Background->SetActive(active);
    if (m_FillBar) m_FillBar->SetEnabled(active);
    m_Active = active;
}

void FillBarUI::SetFillAmount(float fillAmount) {
    m_FillBar->style.fill = m_ColorGradient.At(fillAmount);
    m_FillBar->fillAmount = fillAmount;
}

void FillBarUI::SetAlpha(float alpha) { m_FillBar->style.fill.a = alpha; }

}  // namespace Trekmont::UISystem
