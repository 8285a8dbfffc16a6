#pragma once

#include <string>

#include "engine/text/Wording.h"

namespace Hollwick {

struct TalkAnswer;

/// What the player can answer.
struct Response {
    Engine::Wording formattedText;
    Engine::Wording price;
    std::string icon;
    bool enabled = true;
    const TalkAnswer* answer = nullptr;  // none: there is only "continue"
};

}  // namespace Hollwick
