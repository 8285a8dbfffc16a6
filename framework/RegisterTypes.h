#pragma once

namespace Trekmont {

/// Registers the layer's saved classes by name. Called once at the start, before a game can be loaded.
void RegisterTypes();

}  // namespace Trekmont
