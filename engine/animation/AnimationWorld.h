#pragma once

#include <vector>

namespace Engine {

class Animator;

/// All animators that are enabled, stepped once a frame.
class AnimationWorld {
public:
    static AnimationWorld& Get();
    void Add(Animator& animator);
    void Remove(Animator& animator);

private:
    AnimationWorld();
    void Step();

    std::vector<Animator*> animators;  // null where an animator was removed during a step
    bool stepping = false;
};

}  // namespace Engine
