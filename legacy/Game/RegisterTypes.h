#pragma once

namespace Hollwick {

/// Names the saved classes of the town and of the player's profile. Once a start, before a game can be loaded.
void RegisterTypes();

}  // namespace Hollwick
