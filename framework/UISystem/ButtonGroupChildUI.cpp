/*
 * Passes a button's click on with this child as the argument, so that a group knows which one was
 * pressed, and shows the chosen state without raising a click itself.
 */
#include "framework/UISystem/ButtonGroupChildUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Widgets.h"

namespace Trekmont::UISystem {

void ButtonGroupChildUI::OnWake() {
    m_Button = Owner().Get<Engine::Button>();
    m_Button->OnClick.Add(this, [this] { OnClick(*this); });
}

void ButtonGroupChildUI::SelectButton(bool select) {
    Owner().Get<Engine::Button>()->SetSelected(select);  // the group may wake first
    if (m_SelectedGraphic) m_SelectedGraphic->SetActive(select);
}

}  // namespace Trekmont::UISystem
