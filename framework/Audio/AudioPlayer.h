/*
 * Declares a player that keeps waiting one-off sounds and running loops in separate lists, each
 * with its own pool of sources, so that a burst of short sounds can't take the source of a loop.
 * The pools are filled in OnInitialized, and requests made before that are dropped. Delayed sounds
 * and loops depend on OnFrame to be heard.
 */
#pragma once

#include "framework/Audio/IAudioPlayer.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Engine {
class AudioSource;
}

namespace Trekmont {

/// A character's voice. Its sources take turns, so that sounds can overlap.
class AudioPlayer : public CharacterBehaviour, public IAudioPlayer {
public:
    Engine::Ref<Engine::SceneObject> m_PlayRoot;  // where the sounds come from
    // Both counts are read once, when the pools are filled. A count of 0 leaves that pool empty
    // and its kind of sound silent.
    int m_MainAudioSourcesCount = 6;
    int m_LoopingAudioSourcesCount = 6;

    void PlaySound(std::shared_ptr<ISound> sound) override;
    void PlaySounds(const std::vector<std::shared_ptr<ISound>>& sounds) override;
    // Sounds that are already playing go on, and so do loops.
    void ClearAllQueuedSounds() override { m_QueuedSounds.clear(); }
    void LoopSound(std::shared_ptr<ISound> sound, float duration) override;
    void StopLoopingSound(const std::shared_ptr<ISound>& sound, float stopTime) override;
    void StopAllLoopingSounds() override;

    /// Leaves out the source whose turn it is.
    void IncrementMainAudioSourcesIndex() { m_MainAudioSources.Next(); }
    void IncrementLoopingAudioSourcesIndex() { m_LoopingAudioSources.Next(); }

    void OnFrame() override;

protected:
    void OnInitialized() override;

private:
    struct QueuedSound {
        std::shared_ptr<ISound> Sound;
        float StopTime;  // when it plays
        Engine::Ref<Engine::AudioSource> Source;
        void Play();
    };
    struct LoopingQueuedSound {
        std::shared_ptr<ISound> Sound;
        // When the fade-out begins, which is a little before the loop falls silent.
        float StopTime;
        float LoopVolume;
        Engine::Ref<Engine::AudioSource> Source;
        /// False when it has faded out.
        bool Step();
    };
    // Hands out its sources in a circle without looking whether the next one is busy: with six
    // sources, the seventh request gets the first one again.
    class SourcePool {
    public:
        void Fill(Engine::SceneObject& root, int count, bool loop);
        bool IsEmpty() const { return sources.empty(); }
        Engine::Ref<Engine::AudioSource> Next();

    private:
        std::vector<Engine::Ref<Engine::AudioSource>> sources;
        std::size_t next = 0;
    };

    std::vector<QueuedSound> m_QueuedSounds;
    std::vector<LoopingQueuedSound> m_LoopingQueuedSounds;
    SourcePool m_MainAudioSources;
    SourcePool m_LoopingAudioSources;
};

}  // namespace Trekmont
