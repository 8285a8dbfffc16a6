#pragma once

#include <memory>
#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class AudioClip;
class AudioSource;
}  // namespace Engine

namespace Velmora::Game {

/// A loudspeaker that makes announcements to the customers now and then.
class Anons : public Engine::Component {
public:
    float anonsPlayTime = 120;  // seconds between two announcements
    std::vector<std::shared_ptr<const Engine::AudioClip>> anonsClips;

    void OnWake() override;
    void OnFrame() override;

private:
    float timer = 0;
    Engine::Ref<Engine::AudioSource> audioSource;
};

}  // namespace Velmora::Game
