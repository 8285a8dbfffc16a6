/*
 * Gives the shop's open state its own type, in which zero means open.
 */
#pragma once

namespace Velmora::Game {

enum class MarketOpenStatus : int { Open = 0, Close = 1 };

}  // namespace Velmora::Game
