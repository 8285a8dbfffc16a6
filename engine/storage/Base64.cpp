/*
 * Packs three bytes at a time into 24 bits and cuts them into four letters of 6 bits each; the way
 * back does the reverse with a table built at compile time.
 */
#include "engine/storage/Base64.h"

#include <array>

namespace Engine {
namespace {

constexpr std::string_view Letters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";
constexpr std::uint8_t NoLetter = 255;

constexpr auto Values = [] {
    std::array<std::uint8_t, 256> values{};
    values.fill(NoLetter);
    for (std::uint8_t i = 0; i < Letters.size(); ++i) values[static_cast<unsigned char>(Letters[i])] = i;
    return values;
}();

}  // namespace

std::string ToBase64(const std::vector<std::uint8_t>& bytes) {
    // One byte gives (1 + 2) / 3 * 4 = 4 characters. Those that the loop doesn't overwrite stay as
    // the padding.
    std::string text((bytes.size() + 2) / 3 * 4, '=');
    auto* next = text.data();
    for (std::size_t i = 0; i < bytes.size(); i += 3) {
        const std::size_t count = std::min<std::size_t>(3, bytes.size() - i);
        std::uint32_t bits = 0;
        // Missing bytes count as zero, so the shifts below are the same for a short last group.
        for (std::size_t k = 0; k < 3; ++k) bits = bits << 8 | (k < count ? bytes[i + k] : 0);
        // One byte needs two letters, two need three and three need four, hence `<=`.
        for (std::size_t k = 0; k <= count; ++k) next[k] = Letters[bits >> (18 - 6 * k) & 63];
        next += 4;
    }
    return text;
}

std::optional<std::vector<std::uint8_t>> FromBase64(std::string_view text) {
    if (text.size() % 4 != 0) return std::nullopt;
    const std::size_t padding = text.ends_with("==") ? 2 : text.ends_with('=') ? 1 : 0;
    std::vector<std::uint8_t> bytes;
    bytes.reserve(text.size() / 4 * 3);
    std::uint32_t bits = 0;
    for (std::size_t i = 0; i < text.size(); ++i) {
        const auto value = Values[static_cast<unsigned char>(text[i])];
        // Only the last one or two characters may be '='; further in it is no letter, and the text
        // is refused.
        const bool pads = i >= text.size() - padding;
        if (value == NoLetter && !pads) return std::nullopt;
        bits = bits << 6 | (pads ? 0 : value);
        if (i % 4 != 3) continue;
        for (const int shift : {16, 8, 0}) bytes.push_back(static_cast<std::uint8_t>(bits >> shift));
    }
    // The last group has pushed three bytes like the others; those that stem from padding go
    // again.
    bytes.resize(bytes.size() - padding);
    return bytes;
}

}  // namespace Engine
