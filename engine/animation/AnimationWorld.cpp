/*
 * Steps the enabled animators once a frame, in the loop's animation stage. Animators may come and
 * go even from within a clip event, so a running step leaves gaps in the list and closes them at
 * its end.
 */
#include "engine/animation/AnimationWorld.h"

#include <algorithm>

#include "engine/animation/Animator.h"
#include "engine/core/Guard.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Time.h"

namespace Engine {

AnimationWorld& AnimationWorld::Get() {
    static auto* world = new AnimationWorld;
    return *world;
}

AnimationWorld::AnimationWorld() {
    Loop::On(Stage::Animation, [this] { Step(); });
}

void AnimationWorld::Add(Animator& animator) { animators.push_back(&animator); }

void AnimationWorld::Remove(Animator& animator) {
    const auto found = std::find(animators.begin(), animators.end(), &animator);
    if (found == animators.end()) return;
    // Erasing now would shift the next animator into this place, and the loop would skip it.
    if (stepping) {
        *found = nullptr;
    } else {
        animators.erase(found);
    }
}

void AnimationWorld::Step() {
    stepping = true;
    // Clip events may bring new characters in; their time starts with the next frame.
    const auto count = animators.size();
    // By index, since adding an animator may move the vector's storage.
    for (std::size_t i = 0; i < count; ++i) {
        auto* animator = animators[i];
        if (!animator) continue;
        Guarded(animator, "animation",
                [&] { animator->Step(animator->unscaled ? Time::UnscaledDelta() : Time::Delta()); });
    }
    stepping = false;
    std::erase(animators, nullptr);
}

}  // namespace Engine
