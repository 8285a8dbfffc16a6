#pragma once

#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Hollwick {

/// The events of a person's conversations. Belongs on that person's object.
class DialogueSystemEvents : public Engine::Component {
public:
    /// With the other person. Each conversation raises exactly one of the two, and never before it has started.
    Engine::Event<Engine::SceneObject*> OnConversationEnd, OnConversationCancelled;
};

}  // namespace Hollwick
