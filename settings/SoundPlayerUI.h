#pragma once

#include "engine/scene/Component.h"
#include "framework/Audio/SoundPlayer.h"

namespace Tunewell {

/// The sounds of an interface object: when it appears, and of the button on it.
class SoundPlayerUI : public Engine::Component {
public:
    Trekmont::SoundPlayer hoverSound;
    Trekmont::SoundPlayer clickSound;
    Trekmont::SoundPlayer onEnableSound;

    void ButtonClick() { clickSound.Play2D(); }

    void OnWake() override;
    void OnEnable() override { onEnableSound.Play2D(); }
};

}  // namespace Tunewell
