#pragma once

namespace Velmora {

/// Names the shop's saved classes. Once a start, before a game can be loaded.
void RegisterTypes();

}  // namespace Velmora
