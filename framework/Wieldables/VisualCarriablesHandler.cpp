#include "framework/Wieldables/VisualCarriablesHandler.h"

#include "engine/scene/SceneObject.h"
#include "framework/Wieldables/Wieldable.h"

namespace Trekmont::WieldableSystem {

Wieldable* VisualCarriablesHandler::AttachedWieldable() const { return attachedWieldable.Get(); }
void VisualCarriablesHandler::SetAttachedWieldable(Wieldable& wieldable) { attachedWieldable = wieldable; }

void VisualCarriablesHandler::UpdateVisuals(int carriedCount) {
    int index = 0;
    for (const auto& object : m_VisualObjects) object->SetActive(index++ < carriedCount);
}

}  // namespace Trekmont::WieldableSystem
