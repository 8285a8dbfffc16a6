/*
 * Ties the button's press and hover events to 2D sounds; the two switches are read once, on
 * waking, so later changes do nothing.
 */
#include "framework/UISystem/ButtonAudioPlayerUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Widgets.h"

namespace Trekmont::UISystem {

void ButtonAudioPlayerUI::OnWake() {
    auto& button = *Owner().Get<Engine::Button>();
    if (hasClickSound) button.OnClick.Add(this, [this] { m_OnClickAudio.Play2D(); });
    if (hasHoverSound) button.OnEntered.Add(this, [this] { hoverSound.Play2D(); });
}

}  // namespace Trekmont::UISystem
