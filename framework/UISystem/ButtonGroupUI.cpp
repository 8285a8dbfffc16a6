/*
 * Lets a click on one child button move the choice to it. Waking gathers the children, listens to
 * them and marks the first without a sound, while later choices by click or index also play one.
 */
#include "framework/UISystem/ButtonGroupUI.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "framework/UISystem/ButtonGroupChildUI.h"

namespace Trekmont::UISystem {

void ButtonGroupUI::OnWake() {
    for (auto* button : Owner().GetAllInChildren<ButtonGroupChildUI>()) {
        m_Buttons.push_back(button);
        button->OnClick.Add(this, &ButtonGroupUI::SelectButton);
    }
    if (!m_Buttons.empty()) MarkSelected(*m_Buttons.front());
}

void ButtonGroupUI::SelectButton(ButtonGroupChildUI& button) {
    MarkSelected(button);
    m_SelectAudio.Play2D();
}

void ButtonGroupUI::MarkSelected(ButtonGroupChildUI& button) {
    // The old one is cleared first, so choosing the same button again still leaves it selected.
    if (m_SelectedButton) m_SelectedButton->SelectButton(false);
    button.SelectButton(true);
    m_SelectedButton = button;
}

void ButtonGroupUI::SelectBtnAtIndex(int index) {
    const int last = static_cast<int>(m_Buttons.size()) - 1;
    // With three buttons, 7 chooses index 2 and -1 chooses 0; an empty group ignores the call.
    if (last >= 0) SelectButton(*m_Buttons[static_cast<std::size_t>(std::clamp(index, 0, last))]);
}

}  // namespace Trekmont::UISystem
