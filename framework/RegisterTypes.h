#pragma once

namespace Trekmont {

/// Names the layer's saved classes. Once a start, before a game can be loaded.
void RegisterTypes();

}  // namespace Trekmont
