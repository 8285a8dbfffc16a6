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

    /// What there is to open now.
    static std::string List();
    /// None when this computer has no sound, or another program keeps it for itself.
    static std::unique_ptr<AudioDevice> Open();
    /// Somebody has pulled it out.
    bool IsLost() const;
    ~AudioDevice();

    /// False while a long clip is still being read in the background.
    bool IsReady(const std::shared_ptr<const AudioClip>& clip);
    /// Makes the voice heard as it is told to be, and reads back how far it is. False when no channel is free.
    bool Play(Voice& voice, float seconds);
    /// Silences the voice little by little; its next Play goes on from there, as gently.
    void Release(Voice& voice);
    /// In each frame: takes back the channels of those that have fallen silent.
    void FadeOut(float seconds);

    /// The card stops in the middle of everything, and goes on exactly there.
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
