/*
 * Makes, prints and hashes 16-byte ids. New draws them at random, Of derives them from a name
 * alone, so its constants and steps must stay as they are for saved ids to match again.
 */
#include "framework/SaveSystem/Guid.h"

#include <algorithm>
#include <cstring>
#include <random>

namespace Trekmont {
namespace {

// Each step can be undone, as the multipliers are odd, so two different inputs never give the same
// result.
std::uint64_t Scatter(std::uint64_t value) {
    value = (value ^ (value >> 30)) * 0xBF58476D1CE4E5B9ull;
    value = (value ^ (value >> 27)) * 0x94D049BB133111EBull;
    return value ^ (value >> 31);
}

}  // namespace

Guid::Guid(const Engine::Bytes& from) {
    // Any other length leaves the zeros, which IsEmpty recognises.
    if (from.size() == bytes.size()) std::ranges::copy(from, bytes.begin());
}

Guid Guid::New() {
    // The device itself takes microseconds a number, too long for a store of thousands.
    static std::mt19937_64 chance = [] {
        std::random_device device;
        std::seed_seq seeds{device(), device(), device(), device()};
        return std::mt19937_64(seeds);
    }();
    // The generator is shared and has no lock, so calls must not overlap on several threads.
    const std::uint64_t parts[2] = {chance(), chance()};
    Guid guid;
    std::memcpy(guid.bytes.data(), parts, sizeof(parts));
    return guid;
}

Guid Guid::Of(std::string_view name) {
    std::uint64_t sums[2] = {0xCBF29CE484222325ull, 0x9E3779B97F4A7C15ull};
    for (const char letter : name) {
        // The cast gives letters above 127 the same value whether char is signed or not.
        for (auto& sum : sums) sum = Scatter(sum + static_cast<unsigned char>(letter) + 1);
    }
    Guid guid;
    std::memcpy(guid.bytes.data(), sums, sizeof(sums));
    return guid;
}

std::string Guid::ToString() const {
    // Places in `bytes`, with -1 for a dash. A text that starts with "6f9619ff" is stored as ff 19
    // 96 6f, so place 3 is printed first.
    constexpr int Order[] = {3, 2, 1, 0, -1, 5, 4, -1, 7, 6, -1, 8, 9, -1, 10, 11, 12, 13, 14, 15};
    constexpr char Digits[] = "0123456789abcdef";
    std::string text;
    for (const int place : Order) {
        if (place < 0) {
            text += '-';
        } else {
            text += Digits[bytes[place] >> 4];
            text += Digits[bytes[place] & 15];
        }
    }
    return text;
}

}  // namespace Trekmont

std::size_t std::hash<Trekmont::Guid>::operator()(const Trekmont::Guid& guid) const noexcept {
    std::size_t sum;
    // The leading bytes suffice: New and Of spread their values already, and equal ids share them.
    std::memcpy(&sum, guid.bytes.data(), sizeof(sum));
    return sum;
}
