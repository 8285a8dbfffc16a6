/*
 * Each frame makes the object's CanvasGroup visible and touchable while a VelmoraController
 * instance exists, and otherwise transparent and open to touches.
 */
#include "mobile/ShownInShop.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "store/Game/Office/VelmoraController.h"

namespace Velmora {

void ShownInShop::OnFrame() {
    auto& group = Owner().Require<Engine::CanvasGroup>();
    group.blocksPointer = static_cast<bool>(Game::VelmoraController::Instance);
    group.alpha = group.blocksPointer ? 1.0f : 0.0f;
}

}  // namespace Velmora
