#pragma once

namespace Velmora::Game {

/// What the swings of all lids are called, of shoe boxes and of bins.
struct LidTweens {
    static constexpr const char* Open = "CapOpenId";
    static constexpr const char* Close = "CapCloseId";
};

}  // namespace Velmora::Game
