#pragma once

#include <vorbis/vorbisfile.h>

#include <cstdint>
#include <span>
#include <vector>

namespace Engine {

/// Reads an Ogg Vorbis file from memory, which must outlive the reader. Throws std::runtime_error if it isn't one.
class OggReader {
public:
    explicit OggReader(std::span<const std::uint8_t> file);
    ~OggReader();
    OggReader(const OggReader&) = delete;

    int Channels() const { return channels; }
    int Rate() const { return rate; }
    float Length() const { return length; }
    std::vector<short> ReadAll();
    /// Reads as many samples as fit and are left, and returns how many.
    std::size_t Read(std::span<short> samples);
    void MoveTo(float seconds);

private:
    static std::size_t ReadFile(void* target, std::size_t size, std::size_t count, void* self);
    static int Seek(void* self, ogg_int64_t offset, int from);
    static long Tell(void* self);

    std::span<const std::uint8_t> file;
    std::size_t place = 0;
    OggVorbis_File decoder{};
    int channels = 0;
    int rate = 0;
    float length = 0;
};

}  // namespace Engine
