/*
 * Tweens the owner's scale to endVector when it starts or is enabled, as the two flags ask.
 */
#include "store/Utility/ScaleTweenAnimation.h"

#include "engine/scene/SceneObject.h"

namespace Velmora::Utility {

void ScaleTweenAnimation::OnStart() {
    if (playOnStart && animationType == AnimationType::Scale) Play();
}

void ScaleTweenAnimation::OnEnable() {
    if (!playOnEnable || animationType != AnimationType::Scale) return;
    // Play passes only the end scale, so the start has to be set first for the growth to repeat.
    Owner().SetLocalScale(startVector);
    Play();
}

void ScaleTweenAnimation::OnDisable() {
    if (playOnEnable) Engine::Tween::KillAll(Owner());
}

void ScaleTweenAnimation::Play() {
    Engine::Tween::Scale(Owner(), endVector, duration).SetEase(ease).SetLoops(loopCount, loopType);
}

}  // namespace Velmora::Utility
