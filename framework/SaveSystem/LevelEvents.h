#pragma once

#include "engine/core/Event.h"

namespace Trekmont {

/// Events of changing scenes, saving and loading. LevelManager inherits them; listeners need no more than this header.
struct LevelEvents {
    inline static Engine::StaticEvent<> onGameSaveStart;
    inline static Engine::StaticEvent<> onGameSaved;
    inline static Engine::StaticEvent<> onGameLoadStart;
    /// A scene is ready to play: after each change of scene, after a saved game is restored, and once at the start.
    inline static Engine::StaticEvent<> onGameLoaded;
    /// The saved game that somebody wants to continue is of another version, or damaged. Nothing else happens.
    inline static Engine::StaticEvent<> onGameUnreadable;
    /// A scene was entered without a saved game; just before onGameLoaded.
    inline static Engine::StaticEvent<> newGameStarted;
};

}  // namespace Trekmont
