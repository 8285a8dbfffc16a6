/*
 * Moves the object's vertical scale between two heights, one timed stretch per direction.
 */
#include "framework/SceneHelpers/CustomScaleAnimation.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"

namespace Trekmont {

void CustomScaleAnimation::OnFrame() {
    const float duration = scalingUp ? upDuration : downDuration;
    timer += Engine::Time::Delta();
    // A duration of 0 counts as done at once, so nothing is divided by zero.
    const float done = timer < duration ? timer / duration : 1;
    SetHeight(glm::mix(startYScale, endYScale, scalingUp ? done : 1 - done));
    if (done < 1) return;
    scalingUp = !scalingUp;
    timer = 0;
    // The direction has already turned, so enabling it again makes it shrink.
    if (!loop) SetEnabled(false);
}

void CustomScaleAnimation::SetHeight(float scale) {
    auto size = Owner().LocalScale();
    size.y = scale;
    Owner().SetLocalScale(size);
}

}  // namespace Trekmont
