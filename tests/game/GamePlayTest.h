#pragma once

#include "content/Game.h"
#include "engine/testing/PlayTest.h"

namespace Velmora {

/// A play test of the whole game.
class GamePlayTest : public Engine::PlayTest {
protected:
    explicit GamePlayTest(bool withPicture = false) : PlayTest(withPicture) { prepareGame = PrepareGame; }

    /// A new player is greeted first; nothing else can be done until he says that he is ready.
    void PassWelcome() {
        ASSERT_TRUE(PlayUntil([this] { return IsShown("welcome button"); }, 2));
        Press("welcome button");
        Frames(2);
    }
};

}  // namespace Velmora
