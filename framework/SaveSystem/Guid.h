#pragma once

#include <array>
#include <compare>
#include <cstdint>
#include <functional>
#include <string>
#include <string_view>

#include "engine/storage/Value.h"

namespace Trekmont {

/// 16 bytes that name one thing for ever, in the standard order: the first three fields are little-endian.
class Guid {
public:
    Guid() = default;
    /// Empty unless there are 16 bytes.
    explicit Guid(const Engine::Bytes& bytes);
    /// A different one each time, even in two runs with the same random seed.
    static Guid New();
    /// The same one for the same name: for objects that a scene always has.
    static Guid Of(std::string_view name);

    bool IsEmpty() const { return *this == Guid(); }
    Engine::Bytes ToBytes() const { return {bytes.begin(), bytes.end()}; }
    /// "6f9619ff-8b86-d011-b42d-00c04fc964ff"
    std::string ToString() const;
    auto operator<=>(const Guid&) const = default;

private:
    friend struct std::hash<Guid>;
    std::array<std::uint8_t, 16> bytes{};
};

}  // namespace Trekmont

template <>
struct std::hash<Trekmont::Guid> {
    std::size_t operator()(const Trekmont::Guid& guid) const noexcept;
};
