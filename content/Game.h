#pragma once

namespace Velmora {

/// Registers the scenes, so that they can be loaded by name. Works without a window.
void RegisterScenes();
/// Registers these and all saved classes. Called once at the start, before the first scene is loaded.
void PrepareGame();

}  // namespace Velmora
