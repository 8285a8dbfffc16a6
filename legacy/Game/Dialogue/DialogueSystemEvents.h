#pragma once

#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Hollwick {

/// What happens in the conversations of the person on whose object this is.
class DialogueSystemEvents : public Engine::Component {
public:
    /// With whom he talked. One of the two comes for each conversation, once, and never before it was started.
    Engine::Event<Engine::SceneObject*> OnConversationEnd, OnConversationCancelled;
};

}  // namespace Hollwick
