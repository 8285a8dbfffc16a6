#pragma once

#include <string>
#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class AudioSource;
}

namespace Velmora::UI {

/// Plays the menu's songs, one after the other. SoundAdjuster starts the first one.
class MenuMusicLoader : public Engine::Component {
public:
    Engine::Ref<Engine::AudioSource> soundSource;
    std::vector<std::string> songs;

    void OnStart() override { Load(); }
    void OnFrame() override;

private:
    void Load();

    std::size_t next = 0;
    bool hasBegun = false;
};

}  // namespace Velmora::UI
