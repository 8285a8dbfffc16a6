#include "framework/UISystem/ButtonGroupUI.h"

#include "engine/scene/SceneObject.h"
#include "framework/UISystem/ButtonGroupChildUI.h"

namespace Trekmont::UISystem {

void ButtonGroupUI::OnWake() {
    const auto buttons = Owner().GetAllInChildren<ButtonGroupChildUI>();
    for (auto* button : buttons) button->OnClick.Add(this, &ButtonGroupUI::SelectButton);
    if (!buttons.empty()) MarkSelected(*buttons.front());
}

void ButtonGroupUI::SelectButton(ButtonGroupChildUI& button) {
    MarkSelected(button);
    m_SelectAudio.Play2D();
}

void ButtonGroupUI::MarkSelected(ButtonGroupChildUI& button) {
    if (m_SelectedButton) m_SelectedButton->SelectButton(false);
    button.SelectButton(true);
    m_SelectedButton = button;
}

}  // namespace Trekmont::UISystem
