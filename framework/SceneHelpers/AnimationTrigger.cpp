/*
 * Lets an animation's event lead to the next scene through NextSceneButton.
 */
#include "framework/SceneHelpers/AnimationTrigger.h"

#include "framework/SceneHelpers/NextSceneButton.h"

namespace Trekmont {

void AnimationTrigger::SceneLoadAnimationTrigged() { NextSceneButton::OnButtonClick(); }

}  // namespace Trekmont
