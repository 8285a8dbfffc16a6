#include "framework/UISystem/Gameplay/Items/WheelSlotUI.h"

#include "engine/ui/Graphic.h"
#include "engine/ui/Theme.h"

namespace Trekmont::UISystem {

void WheelSlotUI::SetSlotHighlights(SelectionGraphicState state, bool inHands) {
    const bool pointedAt = state == SelectionGraphicState::Highlighted;
    m_Ground->colour = Engine::Theme::GetColour(pointedAt ? "surfaceRaised" : "surfaceDark");
    m_SelectionGraphic->SetEnabled(inHands);
}

}  // namespace Trekmont::UISystem
