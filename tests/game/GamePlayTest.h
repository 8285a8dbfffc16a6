#pragma once

#include <algorithm>

#include "content/Game.h"
#include "engine/scene/Scenes.h"
#include "engine/testing/PlayTest.h"
#include "engine/ui/CanvasGroup.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/Surfaces/SurfaceEffect.h"
#include "framework/UISystem/FadeScreenUI.h"
#include "tests/game/FinishSaving.h"

namespace Velmora {

/// A play test of the whole game.
class GamePlayTest : public Engine::PlayTest {
protected:
    explicit GamePlayTest(bool withPicture = false) : PlayTest(withPicture) { prepareGame = PrepareGame; }

    /// Behind the black cover nothing can be pressed. Who is new in the town then says who he is, and that he
    /// lives alone.
    void WaitForCover() {
        ASSERT_TRUE(PlayUntil(
            [] {
                const auto* cover = Trekmont::UISystem::FadeScreenUI::Instance();
                return !cover || !cover->m_CanvasGroup->blocksPointer;
            },
            5));
        Frames(2);
        if (!IsShown("choose character")) return;
        Press("choose character");
        Press("live alone");
    }
    /// Saves, and comes back to the same place on the next day.
    void SaveAndReturn() {
        const auto place = Engine::Scenes::ActiveName();
        Trekmont::LevelManager::Instance()->SaveGame();
        FinishSaving();
        Restart();
        Load(place);
        WaitForCover();
    }
    /// Whether such a step was heard of late.
    static bool Heard(const char* effect) {
        const auto effects = Engine::Scenes::FindAll<Trekmont::Surfaces::SurfaceEffect>();
        return std::ranges::any_of(effects, [effect](auto* played) { return played->Owner().name == effect; });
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
