#pragma once

#include "framework/UISystem/Gameplay/Items/ItemSlotUI.h"

namespace Engine {
class Graphic;
}

namespace Trekmont::UISystem {

/// One piece of the item wheel.
class WheelSlotUI : public ItemSlotUI {
public:
    Engine::Ref<Engine::Graphic> m_Ground;
    Engine::Colour m_SelectionGraphicColor;             // the ground's
    Engine::Colour m_SelectionGraphicHighlightedColor;  // while it is pointed at
    Engine::Ref<Engine::Graphic> m_SelectionGraphic;    // for what is in the hands now

    enum class SelectionGraphicState : int { Normal = 0, Highlighted = 1 };
    void SetSlotHighlights(SelectionGraphicState state, bool inHands);
};

}  // namespace Trekmont::UISystem
