#pragma once

namespace Velmora {

/// Names the shop's saved classes. Call it once at the start, before a game is loaded.
void RegisterTypes();

}  // namespace Velmora
