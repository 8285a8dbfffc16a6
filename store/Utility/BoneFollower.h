#pragma once

#include <string>

#include "engine/scene/Component.h"

namespace Engine {
class Animator;
}

namespace Velmora {

/// Moves its object with a bone of the figure above, for things held in the hand. Only while somebody may see it:
/// people out of sight aren't animated for it.
class BoneFollower : public Engine::Component {
public:
    std::string bone;
    bool hangs = false;  // stays upright, however the bone turns

    void OnWake() override;
    void OnLateFrame() override;

private:
    Engine::Ref<Engine::Animator> animator;
};

}  // namespace Velmora
