#pragma once

namespace Velmora {

/// Registers the game's scenes and saved classes. Once a start, before the first scene is loaded.
void PrepareGame();

}  // namespace Velmora
