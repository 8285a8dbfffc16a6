/*
 * Plays a clip on one OpenAL channel through a queue of short buffers. `Feed` takes back those
 * that were played, refills them from the reader and starts the channel if it isn't playing. A
 * buffer is either in `free` or in `pieces`, in the order of the channel's own queue.
 */
#include "engine/audio/SoundStream.h"

#include <AL/al.h>

#include <cmath>

#include "engine/audio/AudioClip.h"

namespace Engine {
namespace {

constexpr int MostPieces = 16;
constexpr int PiecesASecond = 4;

}  // namespace

SoundStream::SoundStream(const AudioClip& clip, unsigned channel, float position)
    : file(clip.File()), reader(file), channel(channel), position(position), free(MostPieces) {
    alGenBuffers(MostPieces, free.data());
    reader.MoveTo(position);
}

SoundStream::~SoundStream() {
    for (const auto& piece : pieces) free.push_back(piece.buffer);
    alDeleteBuffers(MostPieces, free.data());
}

void SoundStream::Feed(bool loop) {
    // Fills the whole queue at first, which takes a few milliseconds: a scene's first frames may last for seconds.
    constexpr int More = 2;
    const int heard = ReclaimPlayedPieces();
    // With 16 queued and one played, 3 are wanted, but only the one just freed can be filled.
    const int wanted = pieces.empty() ? MostPieces : heard + More;
    for (int i = 0; i < wanted && !free.empty() && QueueNext(loop); ++i) continue;
    ALint state = 0;
    alGetSourcei(channel, AL_SOURCE_STATE, &state);
    if (state != AL_PLAYING && !pieces.empty()) alSourcePlay(channel);  // at the beginning, and after a long stall
}

int SoundStream::ReclaimPlayedPieces() {
    ALint heard = 0;
    alGetSourcei(channel, AL_BUFFERS_PROCESSED, &heard);
    for (int i = 0; i < heard; ++i) {
        alSourceUnqueueBuffers(channel, 1, &pieces.front().buffer);
        // Wraps when looping: in a clip of 10 seconds, 9.75 + 0.25 becomes 0.
        position = std::fmod(position + pieces.front().seconds, reader.Length());
        free.push_back(pieces.front().buffer);
        pieces.pop_front();
    }
    return heard;
}

bool SoundStream::QueueNext(bool loop) {
    // Dividing first keeps left and right together: 22050 Hz in stereo gives 5512 * 2 = 11024
    // samples, not the odd 11025.
    samples.resize(static_cast<std::size_t>(reader.Rate() / PiecesASecond * reader.Channels()));
    auto count = reader.Read(samples);
    // An empty clip reads nothing the second time either, and so ends in spite of `loop`.
    if (count == 0 && loop) {
        reader.MoveTo(0);
        count = reader.Read(samples);
    }
    if (count == 0) return false;
    const auto buffer = free.back();
    free.pop_back();
    alBufferData(buffer, reader.Channels() == 2 ? AL_FORMAT_STEREO16 : AL_FORMAT_MONO16, samples.data(),
                 static_cast<ALsizei>(count * sizeof(short)), reader.Rate());
    alSourceQueueBuffers(channel, 1, &buffer);
    pieces.push_back({buffer, static_cast<float>(count) / static_cast<float>(reader.Rate() * reader.Channels())});
    return true;
}

float SoundStream::Position() const {
    if (pieces.empty()) return reader.Length();
    ALfloat offset = 0;
    alGetSourcef(channel, AL_SEC_OFFSET, &offset);
    // OpenAL counts the offset from the first buffer still queued, even if that one has been
    // played, so it fits `position` until the next reclaim.
    return std::fmod(position + offset, reader.Length());
}

}  // namespace Engine
