#include "framework/UISystem/ButtonAudioPlayerUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Widgets.h"

namespace Trekmont::UISystem {

void ButtonAudioPlayerUI::OnWake() {
    Owner().Get<Engine::Button>()->OnClick.Add(this, [this] { m_OnClickAudio.Play2D(); });
}

}  // namespace Trekmont::UISystem
