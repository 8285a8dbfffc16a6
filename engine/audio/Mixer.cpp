#include "engine/audio/Mixer.h"

#include <algorithm>
#include <cmath>

#include "engine/audio/Audio.h"
#include "engine/audio/AudioClip.h"
#include "engine/audio/AudioSource.h"
#include "engine/core/Log.h"
#include "engine/core/Static.h"
#include "engine/render/Camera.h"
#include "engine/scene/Loop.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"

namespace Engine {

Mixer& Mixer::Get() {
    static auto* mixer = new Mixer;
    return *mixer;
}

Mixer::Mixer() {
    Loop::On(Stage::Audio, [this] { Step(); });
    Statics::OnReset([this] {
        levels = {};
        volume = 1;
    });
}

void Mixer::Open(bool silent) {
    isSilent = silent;
    FollowDevice();
}

/// Headphones may be unplugged and others plugged in later: the game switches to whatever there is.
void Mixer::FollowDevice() {
    constexpr float BetweenSearches = 2, BetweenTries = 30;
    if (device && device->IsLost()) {
        for (auto& voice : voices) Release(voice);
        device.reset();
    }
    if (device || isSilent) return;
    untilSearch -= Time::UnscaledDelta();
    untilTry -= Time::UnscaledDelta();
    if (untilSearch > 0) return;
    // Listing the devices is quick and quiet; failing to open one is neither. Still, it is worth a retry now and then,
    // as another program may have released the sound card.
    auto there = AudioDevice::List();
    if (there != triedInVain || untilTry <= 0) {
        device = AudioDevice::Open();
        untilTry = BetweenTries;
        if (!device && !triedInVain) Log::Warning("No sound device was found; the game goes on in silence.");
    }
    untilSearch = device ? 0 : BetweenSearches;
    triedInVain = device ? std::nullopt : std::optional(std::move(there));
}

void Mixer::Close() {
    isSilent = true;
    for (auto& voice : voices) Release(voice);
    voices.clear();
    heardCount = 0;
    device.reset();
}

void Mixer::Hold(bool held) {
    if (device) device->Hold(held);
}

int Mixer::Start(Voice voice) {
    const bool isSingle = !voice.loop && !voice.clip->IsStreamed();
    if (isSingle && Audio::IsPaused()) return 0;  // else all clicks would come minutes late, in one bang
    voice.begins = isSingle;
    voice.id = ++lastId;
    voices.push_back(std::move(voice));
    return lastId;
}

Voice* Mixer::Find(int id) {
    const auto found = std::find_if(voices.begin(), voices.end(), [id](auto& voice) { return voice.id == id; });
    return found == voices.end() ? nullptr : &*found;
}

void Mixer::Stop(int id) {
    std::erase_if(voices, [&](auto& voice) {
        if (voice.id == id) Release(voice);
        return voice.id == id;
    });
}

void Mixer::StopAllOf(const AudioSource& source) {
    std::erase_if(voices, [&](auto& voice) {
        const bool its = voice.source == &source;
        if (its) Release(voice);
        return its;
    });
}

void Mixer::MoveTo(Voice& voice, float position) {
    Release(voice);
    voice.position = position;
}

void Mixer::Release(Voice& voice) {
    if (device) device->Release(voice);
}

void Mixer::Step() {
    FollowDevice();
    // Slow motion doesn't affect sounds; only pausing everything does.
    const float seconds = Time::UnscaledDelta();
    levels.Step(seconds);
    const auto* camera = Camera::Main();
    const Mat4 worldToListener = camera ? glm::inverse(camera->Owner().ToWorld()) : Mat4(1);
    for (auto& voice : voices) {
        Follow(voice);
        Place(voice, worldToListener);
    }
    if (device) device->FadeOut(seconds);
    DropDoubles();
    Unite();
    PickHeard();
    if (Audio::IsPaused()) return;
    for (auto& voice : voices) Advance(voice, seconds);
    std::erase_if(voices, [this](auto& voice) { return EndIfOver(voice); });
}

void Mixer::Follow(Voice& voice) const {
    const auto* source = voice.source.Get();
    if (!source) return;
    voice.pitch = source->pitch;
    voice.group = MixLevels::IndexOf(source->group);
    voice.place = source->Owner().Position();
    voice.spatialBlend = source->spatialBlend;
    voice.minDistance = source->minDistance;
    voice.maxDistance = source->maxDistance;
    voice.inUnison = source->inUnison;
    if (!voice.isExtra) voice.loop = source->loop;
}

void Mixer::Place(Voice& voice, const Mat4& worldToListener) const {
    const auto* source = voice.source.Get();
    const float own = source ? (source->mute ? 0 : source->volume) : 1;
    voice.level = volume * levels.Gain(voice.group) * own;
    voice.gain = voice.level * voice.clip->volume * voice.volume;
    voice.treble = levels.Treble(voice.group) * (source ? source->treble : 1);
    voice.direction = Forward;
    if (voice.spatialBlend <= 0) return;

    const Vec3 offset = Vec3(worldToListener * Vec4(voice.place, 1));
    // Falls off realistically at first, but reaches zero at the maximum distance, so that nobody notices the voice end.
    const float nearness = 1 - InverseLerp(voice.minDistance, voice.maxDistance, glm::length(offset));
    voice.gain *= std::lerp(1.0f, nearness * nearness, Clamp01(voice.spatialBlend));
    // A very near sound comes from all around, not from one side.
    const float side = Clamp01(voice.spatialBlend) * Clamp01(glm::length(offset) / std::max(0.1f, voice.minDistance));
    constexpr float Room = 1.3f;  // the room's echo, so that both ears hear it
    voice.direction = Lerp(Forward, Normalized(offset) + Up * Room, side);
    constexpr float BehindTheEars = 0.55f;
    if (source && source->spatialize) voice.treble *= Lerp(1, BehindTheEars, -voice.direction.z);
}

/// The same sound several times at once is only louder, so only the loudest one plays.
void Mixer::DropDoubles() {
    const auto drownsOut = [](const Voice& other, const Voice& voice) {
        return other.begins && other.clip->SoundsLike(*voice.clip) && other.id != voice.id &&
               (other.gain > voice.gain || (other.gain == voice.gain && other.id < voice.id));
    };
    std::vector<int> doubles;
    for (const auto& voice : voices) {
        if (voice.begins && std::ranges::any_of(voices, [&](auto& other) { return drownsOut(other, voice); }))
            doubles.push_back(voice.id);
    }
    for (const int id : doubles) Stop(id);
    for (auto& voice : voices) voice.begins = false;
}

/// Loudspeakers with a channel each would be a few hundredths of a second apart, which sounds like an echo. So the
/// first one plays for all, from their average direction. However many there are, they don't drown out everything else.
/// That limit is for full volume: what the player turns down gets quieter from there.
void Mixer::Unite() {
    constexpr float Loudest = 0.55f;
    for (auto first = voices.begin(); first != voices.end(); ++first) {
        if (!first->inUnison || first->paused) continue;
        float sum = first->gain, power = sum * sum, level = first->level;
        Vec3 towards = first->direction * sum;
        for (auto other = first + 1; other != voices.end(); ++other) {
            if (!other->inUnison || other->paused || other->clip != first->clip) continue;
            sum += other->gain;
            power += other->gain * other->gain;
            level = std::max(level, other->level);
            towards += other->direction * other->gain;
            other->gain = 0;
            other->position = first->position;
        }
        first->gain = std::min(std::sqrt(power), Loudest * level);
        if (sum > 0) first->direction = towards / sum;
    }
}

void Mixer::PickHeard() {
    constexpr float Inaudible = 0.001f;
    audible.clear();
    for (auto& voice : voices) {
        voice.heard = false;
        if (!Audio::IsPaused() && !voice.paused && voice.gain > Inaudible) audible.push_back(&voice);
    }
    if (audible.size() > AudioDevice::Channels) {
        std::nth_element(audible.begin(), audible.begin() + AudioDevice::Channels, audible.end(),
                         [](auto* a, auto* b) { return a->gain > b->gain; });
        audible.resize(AudioDevice::Channels);
    }
    for (auto* voice : audible) voice->heard = true;
    heardCount = static_cast<int>(audible.size());
    // Before any voice starts, so that the channels are free by then.
    for (auto& voice : voices) {
        if (!voice.heard) Release(voice);
    }
}

void Mixer::Advance(Voice& voice, float seconds) {
    if (voice.paused) return;
    if (device && voice.heard) {
        if (!device->IsReady(voice.clip)) return;  // music waits until its clip is read
        if (device->Play(voice, seconds)) return;
    }
    voice.position += seconds * std::max(0.0f, voice.pitch);
}

bool Mixer::EndIfOver(Voice& voice) {
    const float length = voice.clip->Length();
    if (voice.position < length) return false;
    if (voice.loop && length > 0) {
        voice.position = std::fmod(voice.position, length);
        return false;
    }
    Release(voice);
    if (auto* source = voice.source.Get(); source && source->voice == voice.id) {
        source->voice = 0;
        source->position = length;
        source->hasRunOut = true;
    }
    return true;
}

}  // namespace Engine
