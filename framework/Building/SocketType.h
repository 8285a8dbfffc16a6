#pragma once

namespace Trekmont::BuildingSystem {

/// What can be taken in one socket, as a set. Saved structures hold these numbers.
enum class SocketType : int {
    None = 0,
    Foundation = 1,
    Pillar = 2,
    Wall = 4,
    Floor = 8,
    Roof = 16,
    OuterStairs = 32,
    InnerStairs = 64,
    Door = 128,
    Window = 256,
};

constexpr SocketType SetFlag(SocketType thisFlag, SocketType flag) {
    return static_cast<SocketType>(static_cast<int>(thisFlag) | static_cast<int>(flag));
}
constexpr SocketType UnsetFlag(SocketType thisFlags, SocketType flag) {
    return static_cast<SocketType>(static_cast<int>(thisFlags) & ~static_cast<int>(flag));
}
/// Whether all of `flag` are in the set. Every set has None.
constexpr bool Has(SocketType thisFlags, SocketType flag) { return SetFlag(thisFlags, flag) == thisFlags; }

}  // namespace Trekmont::BuildingSystem
