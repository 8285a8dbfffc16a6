#pragma once

#include <optional>
#include <string>

#include "engine/storage/Value.h"

namespace Engine {

/// Values as bytes, with a checksum. Decoding survives any bytes: lengths, counts and depth are bounded by what is
/// there, only registered records are made, and damage of any kind gives none.
class ValueCodec {
public:
    static constexpr int MaxDepth = 128;
    /// On the main thread: records are read while it runs, and the bytes are a snapshot of them. A record that several
    /// values share is still shared after decoding. What can't be saved (an unregistered record, one that contains
    /// itself, deeper nesting than MaxDepth) is logged and becomes none, so that the rest of a game is not lost.
    static Bytes Encode(const Value& value);
    /// `OnLoaded` is called when the whole value is read, for inner records first. Records of an unknown name read as
    /// none.
    static std::optional<Value> Decode(const Bytes& bytes, std::string* problem = nullptr);
};

}  // namespace Engine
