#pragma once

namespace Trekmont::BuildingSystem {

/// A free piece stands on any ground; the others join a structure and snap into the sockets of its pieces.
enum class BuildableType : int { Free = 0, SocketBased = 1 };

}  // namespace Trekmont::BuildingSystem
