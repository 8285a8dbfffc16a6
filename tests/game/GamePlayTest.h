#pragma once

#include <algorithm>
#include <cmath>
#include <functional>

#include "content/Game.h"
#include "engine/scene/Scenes.h"
#include "engine/testing/PlayTest.h"
#include "engine/ui/CanvasGroup.h"
#include "framework/Camera/ILookHandler.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/SaveSystem/SaveLoadManager.h"
#include "framework/Surfaces/SurfaceEffect.h"
#include "framework/UISystem/FadeScreenUI.h"
#include "framework/_Core/Player.h"
#include "tests/game/FinishSaving.h"

namespace Velmora {

/// A play test of the whole game.
class GamePlayTest : public Engine::PlayTest {
protected:
    explicit GamePlayTest(bool withPicture = false) : PlayTest(withPicture) { prepareGame = PrepareGame; }
    /// For constructors: adds a scene of the test's own to those of the game.
    void AddScene(const char* name, const std::function<void(Engine::Scene&)>& build) {
        prepareGame = [=] {
            PrepareGame();
            Engine::Scenes::Register(name, build);
        };
    }

    /// Behind the black cover nothing can be pressed. A player who is new in the town then chooses a character, and
    /// that he lives alone.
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
    /// Turns the player's eyes that way, `down` degrees below the horizon.
    static void LookAlong(Engine::Vec3 way, float down) {
        Trekmont::Player::LocalPlayer()->lookHandler->SetLook(glm::degrees(std::atan2(way.x, way.z)), down);
    }
    /// Turns the player's eyes to that place.
    static void Face(Engine::Vec3 place) {
        const Engine::Vec3 way = place - Trekmont::Player::LocalPlayer()->ViewTransform()->Position();
        LookAlong(way, -glm::degrees(std::atan2(way.y, std::hypot(way.x, way.z))));
    }
    /// Saves, and comes back to the same place through the menu, as on the next day.
    void SaveAndReturn() {
        const auto place = Engine::Scenes::ActiveName();
        const int slot = Trekmont::SaveLoadManager::slot;
        Trekmont::LevelManager::Instance()->SaveGame();
        FinishSaving();
        Restart();
        Load("MainMenu");
        Trekmont::LevelManager::Instance()->LoadGame(slot);
        ASSERT_TRUE(PlayUntil(
            [&] { return Engine::Scenes::ActiveName() == place && !Trekmont::LevelManager::Instance()->IsLoading(); },
            5));
        WaitForCover();
    }
    /// Whether such a step was heard recently.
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
