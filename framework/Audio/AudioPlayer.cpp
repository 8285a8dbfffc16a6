/*
 * Plays one-off and looping sounds through two pools of sources that are created when the
 * character is initialized. A one-off sound takes its source at once, then either plays straight
 * away or waits in a queue until OnFrame finds that its time has come. A loop is only entered in a
 * list: OnFrame starts it from silence, fades it in, and after its stop time fades it out and
 * drops it.
 */
#include "framework/Audio/AudioPlayer.h"

#include <limits>
#include <utility>

#include "engine/audio/AudioSource.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Audio/AudioManager.h"
#include "framework/Audio/ISound.h"

namespace Trekmont {

using Engine::Time;

void AudioPlayer::OnInitialized() {
    auto& root = m_PlayRoot ? *m_PlayRoot : Owner();
    m_MainAudioSources.Fill(root, m_MainAudioSourcesCount, false);
    m_LoopingAudioSources.Fill(root, m_LoopingAudioSourcesCount, true);
}

void AudioPlayer::SourcePool::Fill(Engine::SceneObject& root, int count, bool loop) {
    for (int i = 0; i < count; ++i) {
        auto& source = AudioManager::CreateAudioSource(root);
        source.loop = loop;
        sources.push_back(source);
    }
}

Engine::Ref<Engine::AudioSource> AudioPlayer::SourcePool::Next() {
    // This also keeps the modulo below from dividing by 0.
    if (sources.empty()) return {};
    const auto source = sources[next];
    next = (next + 1) % sources.size();
    return source;
}

void AudioPlayer::PlaySound(std::shared_ptr<ISound> sound) {
    if (!sound || m_MainAudioSources.IsEmpty()) return;
    constexpr float AtOnce = 0.03f;
    // Read before the sound is moved into the queue entry, which leaves this pointer empty.
    const float delay = sound->Delay();
    // The source is claimed now and not when the sound plays, so a delayed sound uses up its turn
    // as soon as it is asked for.
    QueuedSound queued{std::move(sound), Time::Now() + delay, m_MainAudioSources.Next()};
    // A delay of 0.02 seconds plays now; one of 0.05 waits for the first frame that reaches its
    // time.
    if (delay <= AtOnce) queued.Play();
    else m_QueuedSounds.push_back(std::move(queued));
}

void AudioPlayer::PlaySounds(const std::vector<std::shared_ptr<ISound>>& sounds) {
    for (const auto& sound : sounds) PlaySound(sound);
}

void AudioPlayer::LoopSound(std::shared_ptr<ISound> sound, float duration) {
    if (!sound || m_LoopingAudioSources.IsEmpty()) return;
    // Asked for at time 12 with a duration of 5, the loop begins to fade out at 17. Infinity is
    // never reached, so such a loop needs a stop call.
    const float end = duration > 0 ? Time::Now() + duration : std::numeric_limits<float>::infinity();
    // Asked once and kept, since a random sound may answer differently each time and the fade
    // needs a steady goal.
    const float volume = sound->Volume();
    m_LoopingQueuedSounds.push_back({std::move(sound), end, volume, m_LoopingAudioSources.Next()});
}

void AudioPlayer::StopLoopingSound(const std::shared_ptr<ISound>& sound, float stopTime) {
    for (auto& loop : m_LoopingQueuedSounds) {
        // Sounds are compared by pointer, so the caller must pass the same object it gave to
        // LoopSound. The stop time given here counts in seconds from now until the fade begins.
        if (loop.Sound == sound) loop.StopTime = Time::Now() + stopTime;
    }
}

void AudioPlayer::StopAllLoopingSounds() {
    constexpr float Moment = 0.3f;
    for (auto& loop : m_LoopingQueuedSounds) loop.StopTime = Time::Now() + Moment;
}

void AudioPlayer::OnFrame() {
    std::erase_if(m_QueuedSounds, [](auto& queued) {
        if (queued.StopTime > Time::Now()) return false;
        queued.Play();
        return true;
    });
    std::erase_if(m_LoopingQueuedSounds, [](auto& loop) { return !loop.Step(); });
}

void AudioPlayer::QueuedSound::Play() {
    auto clip = Sound->AudioClip();
    if (!clip || !Source) return;
    Source->pitch = Sound->Pitch();
    Source->PlayOneShot(std::move(clip), Sound->Volume());
}

bool AudioPlayer::LoopingQueuedSound::Step() {
    constexpr float FadeSpeed = 2, Inaudible = 0.01f;
    if (!Source) return false;
    if (!Source->IsPlaying()) {
        Source->clip = Sound->AudioClip();
        Source->pitch = Sound->Pitch();
        Source->volume = 0;
        Source->Play();
    }
    const bool over = StopTime <= Time::Now();
    // At a speed of 2 per second, a loop with volume 0.5 takes a quarter of a second to fade in.
    Source->volume = Engine::MoveTowards(Source->volume, over ? 0 : LoopVolume, FadeSpeed * Time::Delta());
    // A loop that has just begun is silent too, so a low volume ends it only once its time is
    // over.
    if (!over || Source->volume >= Inaudible) return true;
    Source->Stop();
    Source->clip = nullptr;
    return false;
}

}  // namespace Trekmont
