#pragma once

namespace Velmora::Game {

/// Kinds of stands, and which of them an object may stand on. Flags.
enum class PlaceableConnectType : int { None = 0, Stand = 1, StorageShelf = 2, Computer = 4 };
constexpr PlaceableConnectType operator|(PlaceableConnectType a, PlaceableConnectType b) {
    return static_cast<PlaceableConnectType>(static_cast<int>(a) | static_cast<int>(b));
}

}  // namespace Velmora::Game
