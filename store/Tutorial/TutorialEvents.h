#pragma once

#include "engine/core/Event.h"
#include "store/Tutorial/PlayerTutorialActionType.h"

namespace Velmora::Game::Tutorial {

class TutorialController;
class TutorialData;

/// TutorialController inherits these events; code that reports the player's actions needs only this header.
struct TutorialEvents {
    /// The player did something that the tutorial may be waiting for.
    inline static Engine::StaticEvent<PlayerTutorialActionType> QuestTriggerEvent;
    inline static Engine::StaticEvent<TutorialData*, TutorialController&> OnTutorialStarted;
    /// With the completed step.
    inline static Engine::StaticEvent<TutorialController&, TutorialData*> OnTutorialCompleted;
    inline static Engine::StaticEvent<TutorialData*, TutorialController&> OnTutorialLoad;
    inline static Engine::StaticEvent<TutorialData*, TutorialController&> StartNextTutorialEvent;
    inline static Engine::StaticEvent<> OnTutorialEnd;
};

}  // namespace Velmora::Game::Tutorial
