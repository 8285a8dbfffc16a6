/*
 * Waits 0.1 to 1.8 seconds, takes over the day's current volume, starts a song and begins again.
 */
#include "content/camp/Birds.h"

#include "engine/audio/AudioSource.h"
#include "engine/core/Random.h"

namespace Velmora {

using Engine::Random;

Engine::Sequence Birds::Sing() {
    while (true) {
        co_await Engine::Seconds(Random::Range(0.1f, 1.8f));
        m_Throat->volume = m_Day->volume;
        m_Song.Play(m_Throat.Get(), Random::Range(0.2f, 1.3f));
    }
}

}  // namespace Velmora
