#pragma once

#include <cstdint>
#include <deque>
#include <vector>

#include "engine/audio/OggReader.h"

namespace Engine {

class AudioClip;

/// Music and the like, read while it is heard: two minutes of it would take twenty megabytes. It has one channel of the
/// sound card for itself.
class SoundStream {
public:
    /// Begins that many seconds into the clip.
    SoundStream(const AudioClip& clip, unsigned channel, float position);
    /// The channel has let go of everything.
    ~SoundStream();
    SoundStream(const SoundStream&) = delete;

    /// In each frame: hands on what will be heard next.
    void Feed(bool loop);
    /// Seconds into the clip; all of them when it is over.
    float Position() const;

private:
    struct Piece {
        unsigned buffer;
        float seconds;
    };
    /// How many pieces that were.
    int TakeBackWhatWasHeard();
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
