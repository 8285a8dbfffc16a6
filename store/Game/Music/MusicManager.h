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

/// The music of the shop's speakers. They all play the same at the same time; the first one leads. They are silent
/// until the player starts the music.
class MusicManager : public Engine::Component {
public:
    /// The shop's manager; none if there is no shop.
    static MusicManager* OfShop();

    /// The next track has started by itself.
    inline static Engine::StaticEvent<> OnNextMusicStarted;

    static constexpr float FirstVolume = 0.92f;

    std::shared_ptr<Data::MusicDataScriptableObject> musicDataScriptableObject;

    const std::vector<Engine::Ref<Engine::AudioSource>>& SpeakerAudioSources() const { return speakerAudioSources; }
    const Data::MusicData* CurrentMusic() const { return currentMusic; }
    bool MusicPlaying() const { return musicPlaying; }

    /// The current track continues where it was paused; a different one starts at its beginning.
    void PlayMusic(const Data::MusicData& track);
    /// The first track follows the last one, and any track that isn't in the list.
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

    std::vector<Engine::Ref<Engine::AudioSource>> speakerAudioSources;  // in the order in which they were placed
    const Data::MusicData* currentMusic = nullptr;                      // in the track list, or owned by the caller
    float speakerVolume = FirstVolume;
    bool musicPlaying = false;
};

}  // namespace Velmora::Game::Music
