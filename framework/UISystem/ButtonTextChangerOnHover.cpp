/*
 * Swaps the label's colour on hover and puts back the one it had on waking, even if it was changed
 * since.
 */
#include "framework/UISystem/ButtonTextChangerOnHover.h"

#include "engine/ui/Label.h"

namespace Trekmont::UISystem {

void ButtonTextChangerOnHover::OnWake() { startColor = buttonText->colour; }
void ButtonTextChangerOnHover::ButtonHoverActive() { buttonText->colour = color; }
void ButtonTextChangerOnHover::ButtonHoverDisabled() { buttonText->colour = startColor; }

}  // namespace Trekmont::UISystem
