#define AL_ALEXT_PROTOTYPES
#include "engine/audio/AudioDevice.h"

#include <AL/al.h>
#include <AL/alc.h>
#include <AL/efx.h>

#include <algorithm>
#include <utility>

#include "engine/audio/AudioClip.h"
#include "engine/audio/Voice.h"
#include "engine/core/Log.h"

namespace Engine {

std::unique_ptr<AudioDevice> AudioDevice::Open() {
    std::unique_ptr<AudioDevice> opened(new AudioDevice);
    auto* device = alcOpenDevice(nullptr);
    opened->device = device;
    auto* context = device ? alcCreateContext(device, nullptr) : nullptr;
    opened->context = context;
    if (!context || !alcMakeContextCurrent(context)) {
        Log::Warning("No sound device was found; the game goes on in silence.");
        return nullptr;
    }
    alDistanceModel(AL_NONE);  // distance is our own business, so that it counts the same without a device
    for (std::size_t i = 0; i < Channels; ++i) {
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
    for (const auto& [clip, buffer] : buffers) alDeleteBuffers(1, &buffer.id);
    if (filter) alDeleteFilters(1, &filter);
    alcMakeContextCurrent(nullptr);
    if (context) alcDestroyContext(static_cast<ALCcontext*>(context));
    if (device) alcCloseDevice(static_cast<ALCdevice*>(device));
}

bool AudioDevice::Begin(Voice& voice) {
    if (idle.empty()) return false;
    auto& buffer = buffers[voice.clip.get()];
    if (!buffer.id) {
        const auto* samples = voice.clip->TrySamples();
        if (!samples) return false;
        buffer.clip = voice.clip;
        alGenBuffers(1, &buffer.id);
        alBufferData(buffer.id, voice.clip->channels == 2 ? AL_FORMAT_STEREO16 : AL_FORMAT_MONO16, samples->data(),
                     static_cast<ALsizei>(samples->size() * sizeof(short)), voice.clip->rate);
    }
    voice.channel = idle.back();
    idle.pop_back();
    alSourcei(voice.channel, AL_BUFFER, static_cast<ALint>(buffer.id));
    alSourcef(voice.channel, AL_SEC_OFFSET, voice.position);
    return true;
}

bool AudioDevice::Play(Voice& voice) {
    const bool isNew = !voice.channel;
    if (isNew && !Begin(voice)) return false;
    const auto channel = voice.channel;
    alSourcef(channel, AL_GAIN, std::min(1.0f, voice.gain));
    alSourcef(channel, AL_PITCH, voice.pitch);
    alSourcei(channel, AL_LOOPING, voice.loop);
    alSource3f(channel, AL_POSITION, voice.direction.x, voice.direction.y, -voice.direction.z);  // theirs is right-handed
    if (filter) {
        alFilterf(filter, AL_LOWPASS_GAINHF, voice.treble);
        alSourcei(channel, AL_DIRECT_FILTER, static_cast<ALint>(voice.treble < 1 ? filter : AL_FILTER_NULL));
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
    if (state == AL_PLAYING) alGetSourcef(voice.channel, AL_SEC_OFFSET, &voice.position);
    alSourceStop(voice.channel);
    alSourcei(voice.channel, AL_BUFFER, 0);
    idle.push_back(std::exchange(voice.channel, 0));
}

}  // namespace Engine
