#include "framework/UISystem/ButtonAudioPlayerUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Widgets.h"

namespace Trekmont::UISystem {

void ButtonAudioPlayerUI::OnWake() {
    button = Owner().Get<Engine::Button>();
    if (hasClickSound) button->OnClick.Add(this, [this] { m_OnClickAudio.Play2D(); });
    button->OnEntered.Add(this, [this] {
        if (hasHoverSound) hoverSound.Play2D();
    });
}

}  // namespace Trekmont::UISystem
