/*
 * Fades the object's canvas group against the message each late frame: a message shown at 0.25
 * leaves 0.75.
 */
#include "framework/UISystem/BehindMessages.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "framework/UISystem/MessageDisplayerUI.h"

namespace Trekmont::UISystem {

void BehindMessages::OnLateFrame() { Owner().Require<Engine::CanvasGroup>().alpha = 1 - MessageDisplayerUI::Shown(); }

}  // namespace Trekmont::UISystem
