#pragma once

#include "engine/scene/Scenes.h"
#include "store/Tutorial/TutorialController.h"
#include "store/Tutorial/TutorialSaveListHolder.h"

namespace Velmora {

/// For tests of somebody who has played before. Without it, a new player is welcomed after half a second.
inline void SkipWelcome() {
    const auto* tutorial = Engine::Scenes::FindFirst<Game::Tutorial::TutorialController>();
    tutorial->TutorialListHolder()->tutorialStarted = true;
}

}  // namespace Velmora
