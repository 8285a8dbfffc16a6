#pragma once

#include <cstdint>
#include <deque>
#include <vector>

#include "engine/audio/OggReader.h"

namespace Engine {

class AudioClip;

/// Reads music and other long sounds while they play: two minutes would take twenty megabytes. It has a channel of the
/// sound card to itself.
class SoundStream {
public:
    /// Begins that many seconds into the clip.
    SoundStream(const AudioClip& clip, unsigned channel, float position);
    /// The channel must have let go of all buffers before.
    ~SoundStream();
    SoundStream(const SoundStream&) = delete;

    /// Called in each frame. Queues what will be heard next.
    void Feed(bool loop);
    /// Seconds into the clip; its whole length when it is over.
    float Position() const;

private:
    struct Piece {
        unsigned buffer;
        float seconds;
    };
    /// Returns the number of pieces.
    int ReclaimPlayedPieces();
    bool QueueNext(bool loop);

    std::vector<std::uint8_t> file;
    OggReader reader;
    unsigned channel;
    float position;  // where the first of the pieces begins
    std::deque<Piece> pieces;
    std::vector<unsigned> free;
    std::vector<short> samples;
};

}  // namespace Engine
