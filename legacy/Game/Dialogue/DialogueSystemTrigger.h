#pragma once

#include <string>

#include "engine/scene/Component.h"

namespace Hollwick {

/// Lets a person talk about something.
class DialogueSystemTrigger : public Engine::Component {
public:
    std::string conversation;  // a title in assets/talks/

    void Use(Engine::SceneObject& listener);
    /// Breaks off without a word to anybody.
    void Stop();
};

}  // namespace Hollwick
