/*
 * Draws ids at random without comparing them with earlier ones, so a caller that needs unique ids
 * must check for duplicates.
 */
#include "framework/Utilities/IdGenerator.h"

#include "engine/core/Random.h"
#include "engine/storage/Base64.h"

namespace Trekmont {

using Engine::Random;

int IdGenerator::GenerateIntegerId() { return Random::Range(-9'999'999, 9'999'999); }

// Four bytes encode to six Base64 characters and two of padding, so the first five hold no
// padding.
std::string IdGenerator::GenerateStringId() { return Engine::ToBase64(GetRandom(4)).substr(0, 5); }

std::vector<std::uint8_t> IdGenerator::GetRandom(int size) {
    std::vector<std::uint8_t> bytes(static_cast<std::size_t>(size));
    for (auto& byte : bytes) byte = static_cast<std::uint8_t>(Random::Range(0, 256));
    return bytes;
}

}  // namespace Trekmont
