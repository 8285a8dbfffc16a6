#pragma once

#include "legacy/Game/Tutorial/TutorialData.h"

namespace Velmora::Game {

/// The player's profile, saved as a whole.
class PlayerDatabase : public Engine::Record {
public:
    /// The one that the scene's ScriptableSaver holds; none in scenes without it.
    static PlayerDatabase* Instance();

    int level = 1;
    bool gameOpenedFirstTime = false;  // the player has appeared in the shop before
    Hollwick::TutorialData tutorialData;

    void Visit(Engine::Fields& fields) override;
};

}  // namespace Velmora::Game
