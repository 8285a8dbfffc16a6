#pragma once

namespace Hollwick {

/// While a screen of the town fills the view: the player stands still, and nothing else lies over it.
struct ScreenHold {
    static void Begin();
    static void End();
};

}  // namespace Hollwick
