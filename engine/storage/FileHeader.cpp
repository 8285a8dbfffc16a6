/*
 * Writes a header in front of saved content and checks it later. Both ways build the header afresh
 * from the content; sealing stores it, checking compares it with the stored one.
 */
#include "engine/storage/FileHeader.h"

#include <bit>
#include <cstring>

namespace Engine {
namespace {

static_assert(std::endian::native == std::endian::little, "saved files are little-endian");

// Copied to and from the file as raw memory, so order and width of the fields are the format. The
// checksum is in halves because one 64-bit field would be aligned to offset 16 and make the header
// 24 bytes long.
struct Header {
    char magic[4] = {'V', 'L', 'M', 'R'};
    std::uint32_t version = 1;
    std::uint32_t length = 0;
    std::uint32_t checksumLow = 0;
    std::uint32_t checksumHigh = 0;
};
static_assert(sizeof(Header) == FileHeader::Size);

/// Eight bytes at a time. Each step can be undone, so a change within one word always changes the sum.
std::uint64_t Checksum(const std::uint8_t* bytes, std::size_t size) {
    // The last word is filled up with zeros. Starting from the size still tells three bytes from
    // the same three and a zero.
    std::uint64_t sum = size;
    for (std::size_t at = 0; at < size; at += 8) {
        std::uint64_t word = 0;
        std::memcpy(&word, bytes + at, std::min<std::size_t>(8, size - at));
        sum = (sum ^ word) * 0x9E3779B97F4A7C15ull;
        sum ^= sum >> 32;
    }
    return sum;
}

// Needs at least Size bytes, as the subtraction would wrap around with fewer.
Header Describe(const Bytes& bytes) {
    Header header;
    header.length = static_cast<std::uint32_t>(bytes.size() - FileHeader::Size);
    const auto sum = Checksum(bytes.data() + FileHeader::Size, bytes.size() - FileHeader::Size);
    header.checksumLow = static_cast<std::uint32_t>(sum);
    header.checksumHigh = static_cast<std::uint32_t>(sum >> 32);
    return header;
}

}  // namespace

void FileHeader::Seal(Bytes& bytes) {
    const Header header = Describe(bytes);
    std::memcpy(bytes.data(), &header, Size);
}

const char* FileHeader::Problem(const Bytes& bytes) {
    Header found;
    if (bytes.size() < Size) return "too short";
    std::memcpy(&found, bytes.data(), Size);
    const Header expected = Describe(bytes);
    if (std::memcmp(found.magic, expected.magic, sizeof(found.magic)) != 0) return "not a saved game";
    if (found.version != expected.version) return "written by another version of the format";
    if (found.length != expected.length) return "cut off or too long";
    // The other fields are equal by now, so only the checksum can differ.
    if (std::memcmp(&found, &expected, Size) != 0) return "damaged";
    return nullptr;
}

}  // namespace Engine
