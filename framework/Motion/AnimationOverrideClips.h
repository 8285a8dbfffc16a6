#pragma once

#include <memory>
#include <string>
#include <vector>

namespace Engine {
class AnimatorStates;
}

namespace Trekmont {

/// The animator states that many things share, and the clips that one of them replaces with its own.
struct AnimationOverrideClips {
    struct AnimationClipPair {
        std::string Original;
        std::string Override;
    };
    std::shared_ptr<const Engine::AnimatorStates> m_Controller;
    std::vector<AnimationClipPair> m_Clips;

    /// For the thing's animator.
    std::shared_ptr<const Engine::AnimatorStates> Applied() const;
};

}  // namespace Trekmont
