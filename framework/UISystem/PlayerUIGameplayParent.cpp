/*
 * Sets the alpha of the whole player's screen and makes it interactable only while that is above
 * 0.
 */
#include "framework/UISystem/PlayerUIGameplayParent.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/CanvasGroup.h"

namespace Trekmont::UISystem {

void PlayerUIGameplayParent::SetAlpha(float alpha) {
    auto& group = *Owner().Get<Engine::CanvasGroup>();
    group.alpha = alpha;
    group.interactable = alpha > 0;
}

}  // namespace Trekmont::UISystem
