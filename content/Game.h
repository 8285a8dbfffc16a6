#pragma once

namespace Velmora {

/// What can be loaded by name. That much is known without a window.
void RegisterScenes();
/// Registers these and all saved classes. Once a start, before the first scene is loaded.
void PrepareGame();

}  // namespace Velmora
