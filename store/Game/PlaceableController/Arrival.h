#pragma once

namespace Velmora::Game {

/// How a product comes to its place on a display.
enum class Arrival {
    ByHand,  // visibly moved there
    AtOnce,  // there from the start
};

}  // namespace Velmora::Game
