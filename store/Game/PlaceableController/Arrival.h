#pragma once

namespace Velmora::Game {

/// How a product comes to its place on a display.
enum class Arrival {
    ByHand,  // everybody sees it go there
    AtOnce,  // it lay there before anybody looked
};

}  // namespace Velmora::Game
