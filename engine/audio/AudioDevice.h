#pragma once

#include <future>
#include <map>
#include <memory>
#include <vector>

#include "engine/audio/SoundStream.h"

namespace Engine {

struct Voice;

/// The sound card, through OpenAL. It has a fixed number of channels; each carries one voice.
class AudioDevice {
public:
    static constexpr std::size_t Channels = 32;

    /// None, with one logged line, when this computer has no sound.
    static std::unique_ptr<AudioDevice> Open();
    ~AudioDevice();

    /// False while a long clip is still being read in the background.
    bool IsReady(const std::shared_ptr<const AudioClip>& clip);
    /// Makes the voice heard as it is told to be, and reads back how far it is. False when no channel is free.
    bool Play(Voice& voice);
    /// Silences the voice and gives its channel back; its next Play goes on from there.
    void Release(Voice& voice);

    /// The card stops in the middle of everything, and goes on exactly there.
    void Hold(bool held);

private:
    struct Buffer {
        std::shared_ptr<const AudioClip> clip;
        unsigned id = 0;
        std::future<void> filling;
    };
    AudioDevice() = default;
    bool Begin(Voice& voice);
    void ForgetUnused();

    void* device = nullptr;
    void* context = nullptr;
    unsigned filter = 0;
    std::vector<unsigned> all;
    std::vector<unsigned> idle;
    std::map<const AudioClip*, Buffer> buffers;
    std::map<unsigned, SoundStream> streams;  // by channel
};

}  // namespace Engine
