#pragma once

#include <vector>

#include "engine/core/Static.h"
#include "engine/scene/Component.h"

namespace Trekmont::UISystem {

/// Where short messages appear while its page is shown, or while it is enabled. As with the Focus, the last one counts;
/// when it lets go, in whatever order, they return to the one before it.
class MessagePlace : public Engine::Component {
public:
    /// The scene's two places, with a MessageDisplayerUI each: in the middle, and on the side where reading begins.
    inline static Engine::Ref<Engine::SceneObject> header, side;

    bool isInHeader = true;
    float fromTop = 34;

    MessagePlace& AtTheSide(float height);
    void OnEnable() override;
    void OnDisable() override { Hold(false); }

private:
    void Hold(bool isHeld);
    inline static Engine::Static<std::vector<Engine::Ref<MessagePlace>>> held;
};

}  // namespace Trekmont::UISystem
