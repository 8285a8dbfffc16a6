/*
 * Gives tests the steps of a player at the shop's computer. Use walks up to the desk and sits
 * down, and has to come before Open, which needs the computer's screen. Places are relative to the
 * desk, so they hold wherever it stands.
 */
#pragma once

#include "store/UI/Computer/ComputerController.h"
#include "tests/game/ShopPlayTest.h"

namespace Velmora {

/// Sits at the shop's computer.
class ComputerPlayTest : public ShopPlayTest {
protected:
    using ShopPlayTest::ShopPlayTest;

    static Engine::SceneObject& Desk() {
        return Engine::Scenes::FindFirst<Game::Computer::ComputerController>()->Owner();
    }
    void LookAtScreen() { LookAt(Desk().PointToWorld({0.12f, 1, 0}), Desk().PointToWorld({0.3f, 0, 1.3f})); }
    void Use() {
        const auto beside = [](float side) { return Desk().PointToWorld({side, 0, 1.2f}); };
        LookPastStaff(Desk().PointToWorld({0.12f, 1, 0}), {beside(0.3f), beside(-0.5f), beside(1)});
        Press("interact");
        ASSERT_TRUE(PlayUntil([this] { return IsShown("Shop"); }, 1));
    }
    void Open(const char* window, const char* tab = nullptr) {
        // A window that is still open is left first, since the next one is chosen from the
        // desktop. Without a tab, the window keeps the page it opens with.
        if (IsShown("desktop")) Press("desktop");
        Press(window);
        Frames(2);
        if (tab) Press(tab);
        Frames(2);
    }
    /// On the chest, in the studio.
    void TapGarment() { Tap(Engine::Vec2(0.4f, 0.5f) * Engine::Application::ScreenPixels()); }
    void WatchVideo() {
        Play(6);
        Press("close advertisement");
        Play(0.5f);
    }
};

}  // namespace Velmora
