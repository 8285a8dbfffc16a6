#pragma once

#include <memory>

#include "engine/scene/Component.h"

namespace Engine {
class AudioClip;
class AudioSource;
}  // namespace Engine

namespace Casino::Kit {

/// The sounds of a card game, and its music. One switch silences both.
class SoundManager : public Engine::Component {
public:
    std::shared_ptr<const Engine::AudioClip> click, button, flip, win, failed;  // for a chip, a button, a card, the end
    Engine::Ref<Engine::AudioSource> uiAudio, musicAudio;

    bool IsMute() const;
    void SetMute(bool mute) const;

    void PlayClick() { Play(click); }
    void PlayButton() { Play(button); }
    void PlayFlip() { Play(flip); }
    void PlayWin() { Play(win); }
    void PlayFailed() { Play(failed); }

private:
    void Play(const std::shared_ptr<const Engine::AudioClip>& clip) const;
};

}  // namespace Casino::Kit
