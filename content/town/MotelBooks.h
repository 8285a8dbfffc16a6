#pragma once

#include "content/computer/ComputerParts.h"

namespace Velmora {

/// Rooms, income, staff and adverts of the motel, a tab for each.
ComputerParts::Window& AddMotelBooks(Engine::SceneObject& parent);

}  // namespace Velmora
