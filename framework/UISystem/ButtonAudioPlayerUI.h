#pragma once

#include "engine/scene/Component.h"
#include "framework/Audio/SoundPlayer.h"

namespace Engine {
class Button;
}

namespace Trekmont::UISystem {

/// The sounds of the button on its object.
class ButtonAudioPlayerUI : public Engine::Component {
public:
    bool hasClickSound = true;
    SoundPlayer m_OnClickAudio;
    bool hasHoverSound = false;
    SoundPlayer hoverSound;

    void OnWake() override;

private:
    Engine::Ref<Engine::Button> button;
};

}  // namespace Trekmont::UISystem
