/*
 * Copies the shared animator states and swaps clips in the copy, so other users keep theirs.
 */
#include "framework/Motion/AnimationOverrideClips.h"

#include "engine/animation/AnimatorStates.h"

namespace Trekmont {

std::shared_ptr<const Engine::AnimatorStates> AnimationOverrideClips::Applied() const {
    auto own = std::make_shared<Engine::AnimatorStates>();
    for (const auto& state : m_Controller->All()) {
        auto& copy = own->Add(state.name, state.clip) = state;
        for (const auto& [original, replaced] : m_Clips) {
            // Compares the shared clip, not the copy's, so swaps don't chain: with A to B and B to
            // C, A becomes B.
            if (state.clip == original) copy.clip = replaced;
        }
    }
    return own;
}

}  // namespace Trekmont
