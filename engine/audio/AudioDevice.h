#pragma once

#include <future>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/audio/SoundStream.h"

namespace Engine {

struct Voice;

/// The sound card, through OpenAL. It has a fixed number of channels; each carries one voice.
class AudioDevice {
public:
    static constexpr std::size_t Channels = 32;

    /// The devices that could be opened now.
    static std::string List();
    /// None when this computer has no sound, or another program keeps it for itself.
    static std::unique_ptr<AudioDevice> Open();
    /// Whether it was unplugged.
    bool IsLost() const;
    ~AudioDevice();

    /// False while a long clip is still being read in the background.
    bool IsReady(const std::shared_ptr<const AudioClip>& clip);
    /// Plays the voice with its current settings, and reads back its position. False when no channel is free.
    bool Play(Voice& voice, float seconds);
    /// Fades the voice out; its next Play fades it in again from there.
    void Release(Voice& voice);
    /// Called in each frame. Takes back the channels of voices that have fallen silent.
    void FadeOut(float seconds);

    /// Freezes all channels, or continues exactly where they were.
    void Hold(bool held);

private:
    struct Buffer {
        std::shared_ptr<const AudioClip> clip;
        unsigned id = 0;
        std::future<void> filling;
    };
    AudioDevice() = default;
    struct Fading {
        unsigned channel = 0;
        float gain = 0;
        float secondsLeft = 0;
    };
    bool Begin(Voice& voice);
    void Stop(unsigned channel);
    void ForgetUnused();

    void* device = nullptr;
    void* context = nullptr;
    unsigned filter = 0;
    std::vector<unsigned> all;
    std::vector<unsigned> idle;
    std::vector<Fading> fading;  // the first will be silent first
    std::map<const AudioClip*, Buffer> buffers;
    std::map<unsigned, SoundStream> streams;  // by channel
};

}  // namespace Engine
