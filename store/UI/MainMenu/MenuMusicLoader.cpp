/*
 * Keeps one song loaded in the source, and when that has played to its end, loads the next and
 * starts it. The very first start has to come from outside.
 */
#include "store/UI/MainMenu/MenuMusicLoader.h"

#include "engine/audio/AudioClip.h"
#include "engine/audio/AudioSource.h"

namespace Velmora::UI {

void MenuMusicLoader::Load() {
    // An empty list throws here, before the remainder by zero below.
    soundSource->clip = Engine::AudioClip::Load(songs.at(next));
    // Wraps around: three songs give 0, 1, 2, 0.
    next = (next + 1) % songs.size();
}

void MenuMusicLoader::OnFrame() {
    // `hasBegun` still holds the last frame's state, so only a change from playing to silent
    // counts, not the silence before the first start.
    const bool isOver = hasBegun && !soundSource->IsPlaying();
    hasBegun = soundSource->IsPlaying();
    if (!isOver) return;
    Load();
    soundSource->SetTime(0);
    soundSource->Play();
}

}  // namespace Velmora::UI
