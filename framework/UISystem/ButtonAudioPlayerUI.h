#pragma once

#include "engine/scene/Component.h"
#include "framework/Audio/SoundPlayer.h"

namespace Trekmont::UISystem {

/// The sound of the button on its object.
class ButtonAudioPlayerUI : public Engine::Component {
public:
    SoundPlayer m_OnClickAudio;

    void OnWake() override;
};

}  // namespace Trekmont::UISystem
