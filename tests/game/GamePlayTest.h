#pragma once

#include "content/Game.h"
#include "engine/testing/PlayTest.h"
#include "engine/ui/CanvasGroup.h"
#include "framework/UISystem/FadeScreenUI.h"

namespace Velmora {

/// A play test of the whole game.
class GamePlayTest : public Engine::PlayTest {
protected:
    explicit GamePlayTest(bool withPicture = false) : PlayTest(withPicture) { prepareGame = PrepareGame; }

    /// Behind the black cover nothing can be pressed.
    void WaitForCover() {
        ASSERT_TRUE(PlayUntil(
            [] {
                const auto* cover = Trekmont::UISystem::FadeScreenUI::Instance();
                return !cover || !cover->m_CanvasGroup->blocksPointer;
            },
            5));
    }
    /// A new player is greeted first; nothing else can be done until he says that he is ready.
    void PassWelcome() {
        ASSERT_TRUE(PlayUntil([this] { return IsShown("welcome button"); }, 2));
        WaitForCover();
        Press("welcome button");
        Frames(2);
    }
};

}  // namespace Velmora
