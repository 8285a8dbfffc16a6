#pragma once

#include <optional>
#include <string>

#include "engine/storage/Value.h"

namespace Engine {

/// Values as bytes, with a checksum. Decoding survives any bytes: lengths, counts and depth are bounded by what is
/// there, only registered records are made, and damage of any kind gives none.
class ValueCodec {
public:
    /// On the main thread: records are read while it runs, and the bytes are a snapshot of them.
    static Bytes Encode(const Value& value);
    static std::optional<Value> Decode(const Bytes& bytes, std::string* problem = nullptr);
};

}  // namespace Engine
