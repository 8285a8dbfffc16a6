#pragma once

#include <string>
#include <vector>

#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "engine/text/Wording.h"

namespace Hollwick {

struct TalkAnswer;

/// What somebody says.
struct Subtitle {
    Engine::Wording formattedText;
};

/// What the player can answer.
struct Response {
    Engine::Wording formattedText;
    Engine::Wording price;
    std::string icon;
    bool enabled = true;
    const TalkAnswer* answer = nullptr;  // none: he only listens
};

/// What happens in the conversations of the person on whose object this is.
class DialogueSystemEvents : public Engine::Component {
public:
    /// With whom he talked. One of the two comes for each conversation, once, and never before it was started.
    Engine::Event<Engine::SceneObject*> OnConversationEnd, OnConversationCancelled;
    /// Before they are shown, so that listeners can change them.
    Engine::Event<Subtitle&> OnConversationLine;
    Engine::Event<std::vector<Response>&> OnConversationResponseMenu;
};

}  // namespace Hollwick
