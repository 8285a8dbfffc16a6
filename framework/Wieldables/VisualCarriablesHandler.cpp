/*
 * Switches a list of objects on or off by their position in it.
 */
#include "framework/Wieldables/VisualCarriablesHandler.h"

#include "engine/scene/SceneObject.h"

namespace Trekmont::WieldableSystem {

void VisualCarriablesHandler::UpdateVisuals(int carriedCount) {
    int index = 0;
    // With 3 objects and a count of 2, indices 0 and 1 show.
    for (const auto& object : m_VisualObjects) object->SetActive(index++ < carriedCount);
}

}  // namespace Trekmont::WieldableSystem
