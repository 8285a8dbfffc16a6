/*
 * Shows pointing by the ground's colour and the item in use by a graphic of its own, so that
 * neither hides the other.
 */
#include "framework/UISystem/Gameplay/Items/WheelSlotUI.h"

#include "engine/ui/Graphic.h"

namespace Trekmont::UISystem {

void WheelSlotUI::SetSlotHighlights(SelectionGraphicState state, bool inHands) {
    const bool pointedAt = state == SelectionGraphicState::Highlighted;
    m_Ground->colour = pointedAt ? m_SelectionGraphicHighlightedColor : m_SelectionGraphicColor;
    m_SelectionGraphic->SetEnabled(inHands);
}

}  // namespace Trekmont::UISystem
