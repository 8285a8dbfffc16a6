#define AL_ALEXT_PROTOTYPES
#include "engine/audio/AudioDevice.h"

#include <AL/al.h>
#include <AL/alc.h>
#include <AL/alext.h>
#include <AL/efx.h>
#include <alsa/asoundlib.h>

#include <algorithm>
#include <chrono>
#include <cstdlib>
#include <utility>

#include "engine/audio/AudioClip.h"
#include "engine/audio/Voice.h"

namespace Engine {
namespace {

constexpr float FadeSeconds = 0.2f;  // for voices that break off, and for those that continue
constexpr float TrebleStep = 0.05f;  // per frame, however long; a filter that changes faster clicks

float HeardGain(const Voice& voice) { return std::min(1.0f, voice.gain) * voice.fadedIn; }

void Ignore(const char*, int, const char*, int, const char*, ...) {}

}  // namespace

std::string AudioDevice::List() {
    // OpenAL reads this at its first call. Otherwise it would print an error at every try to open a missing sound card.
    setenv("ALSOFT_LOGLEVEL", "0", 0);
    const char* name = alcGetString(nullptr, ALC_ALL_DEVICES_SPECIFIER);  // names one after another, then an empty one
    std::string all;
    for (; name && *name; name += std::string_view(name).size() + 1) all.append(name) += '\n';
    return all;
}

std::unique_ptr<AudioDevice> AudioDevice::Open() {
    std::unique_ptr<AudioDevice> opened(new AudioDevice);
    auto* device = alcOpenDevice(nullptr);
    opened->device = device;
    constexpr ALCint Settings[] = {ALC_OUTPUT_LIMITER_SOFT, ALC_TRUE, 0};  // better quieter for a moment than distorted
    auto* context = device ? alcCreateContext(device, Settings) : nullptr;
    opened->context = context;
    const bool isOpen = context && alcMakeContextCurrent(context);
    // ALSA prints why there is no sound. Once is enough, however often we try again.
    snd_lib_error_set_handler(isOpen ? nullptr : Ignore);
    if (!isOpen) return nullptr;
    constexpr float Loudness = 3.3f;  // the clips' volumes leave more headroom than they need
    alListenerf(AL_GAIN, Loudness);
    alDistanceModel(AL_NONE);         // we handle distance ourselves, so that it works without a device too
    constexpr std::size_t Spare = 8;  // for those that fade out
    for (std::size_t i = 0; i < Channels + Spare; ++i) {
        ALuint channel = 0;
        alGenSources(1, &channel);
        if (alGetError() != AL_NO_ERROR) break;
        alSourcei(channel, AL_SOURCE_RELATIVE, AL_TRUE);
        opened->all.push_back(channel);
    }
    opened->idle = opened->all;
    if (alcIsExtensionPresent(device, ALC_EXT_EFX_NAME)) {
        alGenFilters(1, &opened->filter);
        alFilteri(opened->filter, AL_FILTER_TYPE, AL_FILTER_LOWPASS);
    }
    return opened;
}

AudioDevice::~AudioDevice() {
    if (!all.empty()) alDeleteSources(static_cast<ALsizei>(all.size()), all.data());
    streams.clear();
    for (auto& [clip, buffer] : buffers) {
        if (buffer.filling.valid()) buffer.filling.wait();
        alDeleteBuffers(1, &buffer.id);
    }
    if (filter) alDeleteFilters(1, &filter);
    alcMakeContextCurrent(nullptr);
    if (context) alcDestroyContext(static_cast<ALCcontext*>(context));
    if (device) alcCloseDevice(static_cast<ALCdevice*>(device));
}

bool AudioDevice::IsLost() const {
    ALCint isConnected = ALC_TRUE;
    alcGetIntegerv(static_cast<ALCdevice*>(device), ALC_CONNECTED, 1, &isConnected);
    return !isConnected;
}

void AudioDevice::Hold(bool held) {
    const char* const name = held ? "alcDevicePauseSOFT" : "alcDeviceResumeSOFT";
    auto* own = static_cast<ALCdevice*>(device);
    if (const auto call = reinterpret_cast<void (*)(ALCdevice*)>(alcGetProcAddress(own, name))) call(own);
}

/// Frees the sounds of a scene that was left.
void AudioDevice::ForgetUnused() {
    std::erase_if(buffers, [](auto& entry) {
        auto& buffer = entry.second;
        if (!buffer.id || buffer.clip.use_count() > 1 || buffer.filling.valid()) return false;
        alGetError();
        alDeleteBuffers(1, &buffer.id);  // fails while a channel uses it
        return alGetError() == AL_NO_ERROR;
    });
}

bool AudioDevice::IsReady(const std::shared_ptr<const AudioClip>& clip) {
    if (clip->IsStreamed()) return true;
    if (!buffers.contains(clip.get())) ForgetUnused();
    auto& buffer = buffers[clip.get()];
    if (!buffer.id) {
        buffer.clip = clip;
        alGenBuffers(1, &buffer.id);
        // A click is read in no time; a long sound would freeze the picture.
        constexpr float LongSeconds = 2;
        const auto when = clip->Length() > LongSeconds ? std::launch::async : std::launch::deferred;
        buffer.filling = std::async(when, [clip, id = buffer.id] {
            const auto samples = clip->Read();
            alBufferData(id, clip->channels == 2 ? AL_FORMAT_STEREO16 : AL_FORMAT_MONO16, samples.data(),
                         static_cast<ALsizei>(samples.size() * sizeof(short)), clip->rate);
        });
    }
    if (!buffer.filling.valid()) return true;
    if (buffer.filling.wait_for(std::chrono::seconds(0)) == std::future_status::timeout) return false;
    buffer.filling.get();
    return true;
}

bool AudioDevice::Begin(Voice& voice) {
    if (idle.empty() && !fading.empty()) {
        Stop(fading.front().channel);
        fading.erase(fading.begin());
    }
    if (idle.empty()) return false;
    voice.channel = idle.back();
    idle.pop_back();
    if (voice.clip->IsStreamed()) {
        streams.try_emplace(voice.channel, *voice.clip, voice.channel, voice.position);
        return true;
    }
    alSourcei(voice.channel, AL_BUFFER, static_cast<ALint>(buffers.at(voice.clip.get()).id));
    alSourcef(voice.channel, AL_SEC_OFFSET, voice.position);
    return true;
}

bool AudioDevice::Play(Voice& voice, float seconds) {
    const bool isNew = !voice.channel;
    if (isNew && !Begin(voice)) return false;
    const auto channel = voice.channel;
    const bool beginsInSilence = voice.position == 0 && !voice.loop;  // a loop is as loud at its seam as anywhere
    if (isNew) voice.fadedIn = beginsInSilence ? 1 : 0;
    else voice.fadedIn = std::min(1.0f, voice.fadedIn + seconds / FadeSeconds);
    voice.filtered = isNew ? voice.treble : MoveTowards(voice.filtered, voice.treble, TrebleStep);
    alSourcef(channel, AL_GAIN, HeardGain(voice));
    alSourcef(channel, AL_PITCH, voice.pitch);
    const auto stream = streams.find(channel);
    alSourcei(channel, AL_LOOPING, voice.loop && stream == streams.end());
    alSourcei(channel, AL_SOURCE_SPATIALIZE_SOFT, voice.spatialBlend > 0 ? AL_TRUE : AL_AUTO_SOFT);  // stereo clips too
    const Vec3 to = voice.direction;
    alSource3f(channel, AL_POSITION, to.x, to.y, -to.z);  // OpenAL's space is right-handed
    if (filter) {
        alFilterf(filter, AL_LOWPASS_GAINHF, voice.filtered);
        alSourcei(channel, AL_DIRECT_FILTER, static_cast<ALint>(voice.filtered < 1 ? filter : AL_FILTER_NULL));
    }
    if (stream != streams.end()) {
        stream->second.Feed(voice.loop);
        voice.position = stream->second.Position();
        return true;
    }
    ALint state = 0;
    alGetSourcei(channel, AL_SOURCE_STATE, &state);
    if (isNew) {
        alSourcePlay(channel);
    } else if (state == AL_STOPPED) {
        voice.position = voice.clip->Length();
    } else {
        alGetSourcef(channel, AL_SEC_OFFSET, &voice.position);
    }
    return true;
}

void AudioDevice::Release(Voice& voice) {
    if (!voice.channel) return;
    ALint state = 0;
    alGetSourcei(voice.channel, AL_SOURCE_STATE, &state);
    const bool isStreamed = streams.contains(voice.channel);  // its position is read in each frame
    if (state == AL_PLAYING && !isStreamed) alGetSourcef(voice.channel, AL_SEC_OFFSET, &voice.position);
    fading.push_back({std::exchange(voice.channel, 0), HeardGain(voice), FadeSeconds});
}

void AudioDevice::FadeOut(float seconds) {
    constexpr float UntilSilent = 0.03f;  // OpenAL moves to a new gain gradually
    std::erase_if(fading, [&](auto& one) {
        const bool isSilent = one.secondsLeft < -UntilSilent;
        if (isSilent) Stop(one.channel);
        else alSourcef(one.channel, AL_GAIN, one.gain * std::max(0.0f, one.secondsLeft) / FadeSeconds);
        // Counted last, because this frame's time passed before the voice was released. It stops at 0 once, so that
        // even a long frame doesn't skip the silence.
        const float left = one.secondsLeft - seconds;
        one.secondsLeft = one.secondsLeft > 0 ? std::max(0.0f, left) : left;
        return isSilent;
    });
}

void AudioDevice::Stop(unsigned channel) {
    alSourceStop(channel);
    alSourcei(channel, AL_BUFFER, 0);
    streams.erase(channel);
    idle.push_back(channel);
}

}  // namespace Engine
