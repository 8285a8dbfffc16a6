#pragma once

#include <string>

#include "engine/scene/Component.h"

namespace Hollwick {

/// Starts a person's conversation about something.
class DialogueSystemTrigger : public Engine::Component {
public:
    std::string conversation;  // a title in assets/talks/

    void Use(Engine::SceneObject& listener);
    /// Stops without raising any event.
    void Stop();
};

}  // namespace Hollwick
