#include "framework/UISystem/PlayerUIGameplayParent.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/CanvasGroup.h"

namespace Trekmont::UISystem {

void PlayerUIGameplayParent::SetAlpha(float alpha) { Owner().Get<Engine::CanvasGroup>()->alpha = alpha; }

}  // namespace Trekmont::UISystem
