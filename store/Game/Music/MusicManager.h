#pragma once

#include <memory>
#include <vector>

#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Engine {
class AudioSource;
}
namespace Velmora::Data {
struct MusicData;
class MusicDataScriptableObject;
}  // namespace Velmora::Data

namespace Velmora::Game::Music {

/// What the shop's speakers play: all of them the same, at the same place. The first one leads.
/// They are silent until the player starts the music.
class MusicManager : public Engine::Component {
public:
    /// The shop's; none where there is no shop.
    static MusicManager* OfShop();

    /// The next track came by itself.
    inline static Engine::StaticEvent<> OnNextMusicStarted;

    static constexpr float FirstVolume = 0.92f;

    std::shared_ptr<Data::MusicDataScriptableObject> musicDataScriptableObject;

    const std::vector<Engine::Ref<Engine::AudioSource>>& SpeakerAudioSources() const { return speakerAudioSources; }
    const Data::MusicData* CurrentMusic() const { return currentMusic; }
    bool MusicPlaying() const { return musicPlaying; }

    /// The current track goes on where it was paused, another one begins.
    void PlayMusic(const Data::MusicData& track);
    /// After the last one, and after one that isn't in the list, comes the first.
    void PlayNextMusic();
    void PauseMusic();
    void UnpauseMusic();
    void SetMusicVolume(float value);
    void AddSpeaker(Engine::AudioSource& speaker);
    void RemoveSpeaker(Engine::AudioSource& speaker);

    void OnWake() override;
    void OnFrame() override;

private:
    void Begin(const Data::MusicData& track);
    static void ShowPlaying(const Engine::AudioSource& speaker, bool playing);

    std::vector<Engine::Ref<Engine::AudioSource>> speakerAudioSources;  // as they were placed
    const Data::MusicData* currentMusic = nullptr;                      // whoever asked for it keeps it
    float speakerVolume = FirstVolume;
    bool musicPlaying = false;
};

}  // namespace Velmora::Game::Music
