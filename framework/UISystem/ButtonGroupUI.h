#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "framework/Audio/SoundPlayer.h"

namespace Trekmont::UISystem {

class ButtonGroupChildUI;

/// Keeps one of the buttons below it chosen.
class ButtonGroupUI : public Engine::Component {
public:
    SoundPlayer m_SelectAudio;

    void SelectButton(ButtonGroupChildUI& button);
    /// An index out of range chooses the nearest one.
    void SelectBtnAtIndex(int index);
    ButtonGroupChildUI* SelectedButton() const { return m_SelectedButton.Get(); }

    void OnWake() override;

private:
    void MarkSelected(ButtonGroupChildUI& button);

    std::vector<Engine::Ref<ButtonGroupChildUI>> m_Buttons;
    Engine::Ref<ButtonGroupChildUI> m_SelectedButton;
};

}  // namespace Trekmont::UISystem
