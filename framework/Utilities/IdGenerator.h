#pragma once

#include <cstdint>
#include <string>
#include <vector>

namespace Trekmont {

/// Ids for authored data.
class IdGenerator {
public:
    /// Of up to seven digits, either side of 0.
    static int GenerateIntegerId();
    /// Five letters.
    static std::string GenerateStringId();
    /// That many random bytes.
    static std::vector<std::uint8_t> GetRandom(int size);
};

}  // namespace Trekmont
