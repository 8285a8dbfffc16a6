#pragma once

#include "engine/core/Event.h"
#include "store/Tutorial/PlayerTutorialActionType.h"

namespace Velmora::Game::Tutorial {

class TutorialController;
class TutorialData;

/// TutorialController inherits them; whoever reports what the player did needs no more than this header.
struct TutorialEvents {
    /// The player did something that the tutorial may wait for.
    inline static Engine::StaticEvent<PlayerTutorialActionType> QuestTriggerEvent;
    inline static Engine::StaticEvent<TutorialData*, TutorialController&> OnTutorialStarted;
    /// With the step that was done.
    inline static Engine::StaticEvent<TutorialController&, TutorialData*> OnTutorialCompleted;
    inline static Engine::StaticEvent<TutorialData*, TutorialController&> OnTutorialLoad;
    inline static Engine::StaticEvent<TutorialData*, TutorialController&> StartNextTutorialEvent;
    inline static Engine::StaticEvent<> OnTutorialEnd;
};

}  // namespace Velmora::Game::Tutorial
