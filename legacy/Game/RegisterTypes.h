#pragma once

namespace Hollwick {

/// Names the saved classes of the town and of the player's profile. Call it once at the start, before a game is loaded.
void RegisterTypes();

}  // namespace Hollwick
