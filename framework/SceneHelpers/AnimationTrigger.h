#pragma once

#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Trekmont {

/// What an animation can set off: connect its clip's events to these functions.
class AnimationTrigger : public Engine::Component {
public:
    Engine::Event<> animationTrigger;

    void AnimationTrigged() { animationTrigger(); }
    void SceneLoadAnimationTrigged();
};

}  // namespace Trekmont
