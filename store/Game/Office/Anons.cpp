/*
 * Counts up frame time and, once it exceeds `anonsPlayTime`, starts over and plays a randomly
 * picked clip on its own object's audio source.
 */
#include "store/Game/Office/Anons.h"

#include "engine/audio/AudioSource.h"
#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"

namespace Velmora::Game {

void Anons::OnWake() { audioSource = Owner().Get<Engine::AudioSource>(); }

void Anons::OnFrame() {
    timer += Engine::Time::Delta();
    if (timer <= anonsPlayTime) return;
    timer = 0;
    audioSource->clip =
        anonsClips.at(static_cast<std::size_t>(Engine::Random::Range(0, static_cast<int>(anonsClips.size()))));
    audioSource->Play();
}

}  // namespace Velmora::Game
