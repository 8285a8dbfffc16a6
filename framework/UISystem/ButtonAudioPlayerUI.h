#pragma once

#include "engine/scene/Component.h"
#include "framework/Audio/SoundPlayer.h"

namespace Trekmont::UISystem {

/// The sounds of the button on its object: when it is pressed, and when the pointer comes to it.
class ButtonAudioPlayerUI : public Engine::Component {
public:
    bool hasClickSound = true;
    SoundPlayer m_OnClickAudio;
    bool hasHoverSound = true;
    SoundPlayer hoverSound;

    void OnWake() override;
};

}  // namespace Trekmont::UISystem
