#pragma once

#include <cstddef>

#include "engine/storage/Value.h"

namespace Engine {

/// The first bytes of a saved file: what it is, its format's version, its length, and a checksum of the rest.
class FileHeader {
public:
    static constexpr std::size_t Size = 20;

    /// Fills in the first Size bytes, which the caller left free, for what follows them.
    static void Seal(Bytes& bytes);
    /// None when all is well, else what is wrong.
    static const char* Problem(const Bytes& bytes);
};

}  // namespace Engine
