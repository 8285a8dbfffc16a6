#pragma once

#include <string>

#include "engine/scene/Component.h"

namespace Engine {
class Animator;
}

namespace Velmora {

/// Keeps its object at a bone of the figure above, so that things below it are held. Only while somebody may see it:
/// people out of sight needn't be posed for it.
class BoneFollower : public Engine::Component {
public:
    std::string bone;
    bool hangs = false;  // upright, whichever way the bone turns

    void OnWake() override;
    void OnLateFrame() override;

private:
    Engine::Ref<Engine::Animator> animator;
};

}  // namespace Velmora
