#pragma once

namespace Velmora::Game {

/// How far up people reach.
enum class TakeItemType : int { Down = 0, Mid = 1, Up = 2, High = 3 };

}  // namespace Velmora::Game
