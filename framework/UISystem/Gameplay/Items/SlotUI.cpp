/*
 * Adds a sound to what Control does when the pointer enters or presses the slot, and offers the
 * control's state to listeners from Restyle.
 */
#include "framework/UISystem/Gameplay/Items/SlotUI.h"

#include <utility>

namespace Trekmont::UISystem {

void SlotUI::OnPointerEnter(Engine::PointerEvent& event) {
    Control::OnPointerEnter(event);
    m_PointerEnterAudio.Play2D();
}

void SlotUI::OnPointerDown(Engine::PointerEvent& event) {
    Control::OnPointerDown(event);
    m_PointerDownAudio.Play2D();
}

void SlotUI::Restyle() {
    Control::Restyle();
    if (std::exchange(m_State, State()) != m_State) onStateChanged(m_State);
}

}  // namespace Trekmont::UISystem
