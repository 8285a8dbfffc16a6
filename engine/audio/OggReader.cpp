/*
 * Decodes an Ogg Vorbis file held in memory into 16-bit samples. The vorbisfile library pulls the
 * bytes through `ReadFile`, `Seek` and `Tell`, which share `place` as the cursor. `Read`,
 * `ReadAll` and `MoveTo` all act on the decoder's one position, so `ReadAll` yields only what is
 * left from there.
 */
#include "engine/audio/OggReader.h"

#include <algorithm>
#include <bit>
#include <cstdio>
#include <cstring>
#include <stdexcept>

namespace Engine {

OggReader::OggReader(std::span<const std::uint8_t> file) : file(file) {
    // There is no close callback, as the memory belongs to the caller.
    if (ov_open_callbacks(this, &decoder, nullptr, 0, {ReadFile, Seek, nullptr, Tell}) != 0) {
        throw std::runtime_error("it isn't an Ogg Vorbis sound");
    }
    const auto* info = ov_info(&decoder, -1);
    channels = info->channels;
    rate = static_cast<int>(info->rate);
    length = static_cast<float>(std::max(0.0, ov_time_total(&decoder, -1)));
    if (channels > 2 || ov_streams(&decoder) != 1) {
        // A destructor doesn't run when its constructor throws, so the decoder must be freed here.
        ov_clear(&decoder);
        throw std::runtime_error("it must be one mono or stereo sound");
    }
}

OggReader::~OggReader() { ov_clear(&decoder); }

std::vector<short> OggReader::ReadAll() {
    constexpr std::size_t Piece = 4096;
    std::vector<short> samples;
    // The extra piece is room for the last resize, which goes past the end before the vector is
    // cut to size.
    samples.reserve(static_cast<std::size_t>(length * static_cast<float>(rate * channels)) + Piece);
    std::size_t filled = 0, read = Piece;
    // `Read` fills its span unless the sound ends or fails, so a short piece is the last one.
    while (read == Piece) {
        samples.resize(filled + Piece);
        read = Read({samples.data() + filled, Piece});
        filled += read;
    }
    samples.resize(filled);
    return samples;
}

std::size_t OggReader::Read(std::span<short> samples) {
    constexpr int BigEndian = std::endian::native == std::endian::big;
    std::size_t filled = 0;
    while (filled < samples.size()) {
        int stream = 0;
        // `ov_read` counts in bytes and may return fewer than asked for, hence the loop.
        const auto room = static_cast<int>((samples.size() - filled) * sizeof(short));
        const long read = ov_read(&decoder, reinterpret_cast<char*>(samples.data() + filled), room, BigEndian,
                                  sizeof(short), 1, &stream);
        if (read == OV_HOLE) continue;  // a damaged part; the rest can still be heard
        if (read <= 0) break;
        filled += static_cast<std::size_t>(read) / sizeof(short);
    }
    return filled;
}

void OggReader::MoveTo(float seconds) { ov_time_seek(&decoder, std::clamp(seconds, 0.0f, length)); }

std::size_t OggReader::ReadFile(void* target, std::size_t size, std::size_t count, void* self) {
    auto& reader = *static_cast<OggReader*>(self);
    const auto bytes = std::min(size * count, reader.file.size() - reader.place);
    std::memcpy(target, reader.file.data() + reader.place, bytes);
    reader.place += bytes;
    return size ? bytes / size : 0;
}

int OggReader::Seek(void* self, ogg_int64_t offset, int from) {
    auto& reader = *static_cast<OggReader*>(self);
    const auto size = static_cast<ogg_int64_t>(reader.file.size());
    if (from == SEEK_CUR) offset += static_cast<ogg_int64_t>(reader.place);
    if (from == SEEK_END) offset += size;
    // The very end is a valid place: vorbisfile goes there and calls `Tell` to learn the size.
    if (offset < 0 || offset > size) return -1;
    reader.place = static_cast<std::size_t>(offset);
    return 0;
}

long OggReader::Tell(void* self) { return static_cast<long>(static_cast<OggReader*>(self)->place); }

}  // namespace Engine
