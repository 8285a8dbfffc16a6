#pragma once

#include "engine/scene/Component.h"
#include "framework/Audio/SoundPlayer.h"

namespace Velmora {

/// Now and then one sings: never the same twice in a row, and as loud as the day is.
class Birds : public Engine::Component {
public:
    Engine::Ref<Engine::AudioSource> m_Day;
    Engine::Ref<Engine::AudioSource> m_Throat;
    Trekmont::SoundPlayer m_Song;

    void OnStart() override { StartSequence(Sing()); }

private:
    Engine::Sequence Sing();
};

}  // namespace Velmora
