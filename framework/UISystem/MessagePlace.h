#pragma once

#include <vector>

#include "engine/core/Static.h"
#include "engine/scene/Component.h"

namespace Trekmont::UISystem {

/// Where short messages come while its page is shown, or it is enabled. As with the Focus, the last one counts, and
/// when it lets go, in whatever order, they come where they came before.
class MessagePlace : public Engine::Component {
public:
    /// The scene's, with a MessageDisplayerUI each: in the middle, and where one begins to read.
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
