/*
 * Each frame makes the object's CanvasGroup opaque and lets it take touches exactly while a
 * ContainerManager instance exists.
 */
#include "mobile/ShownToPlayers.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "store/Managers/ContainerManager.h"

namespace Velmora {

void ShownToPlayers::OnFrame() {
    auto& group = Owner().Require<Engine::CanvasGroup>();
    group.blocksPointer = static_cast<bool>(ContainerManager::Instance);
    group.alpha = group.blocksPointer ? 1.0f : 0.0f;
}

}  // namespace Velmora
