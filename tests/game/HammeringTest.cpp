/*
 * Plays the shop with random input for 60 rounds of 40 steps, to show that no mixture of keys,
 * taps and scene changes brings it down. Each round waits for loading to end, goes back to the
 * shop if a button led elsewhere, and moves the player unless the game is paused. Apart from the
 * wait for loading, nothing is asserted.
 */
#include "engine/core/Random.h"
#include "engine/ui/Widgets.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "tests/game/ShopPlayTest.h"

namespace Velmora {
namespace {

using Engine::Input;
using Engine::KeyCode;
using Engine::Random;
using Engine::Scenes;
using Engine::Vec2;
using Engine::Vec3;

/// Random keys and taps, several in one frame.
class HammeringTest : public ShopPlayTest {
protected:
    void EnterShop() {
        Load("Store");
        if (IsShown("welcome button")) PassWelcome();
    }
    /// A button may lead to another scene, which takes a while on a busy machine, as the last save has to finish first.
    void Arrive() {
        FinishSaving();
        ASSERT_TRUE(PlayUntil([] { return !Trekmont::LevelManager::Instance()->IsLoading(); }, 10));
    }
    /// In front of a display, where customers stand, or anywhere near it.
    void StepBeforeSomething() {
        const auto slots = Scenes::FindAll<Game::PlaceableInteractInfo>();
        const auto& slot = *Random::Pick(std::span(slots));
        const auto& places = slot.ItemTakePoints();
        const Vec3 target = slot.Owner().Position() + Vec3(0, 0.05f, 0);
        const float angle = Random::Range(0.0f, 6.28f);
        const Vec3 beside = target + Vec3(std::cos(angle), 0, std::sin(angle));
        // A display without a usable take point gets a spot one unit away at a random angle
        // instead.
        LookAt(target, places.empty() || !places.front() ? beside : places.front()->Position());
    }
    static void HammerKeys() {
        constexpr KeyCode Keys[] = {KeyCode::E, KeyCode::Q, KeyCode::T,      KeyCode::F,      KeyCode::G,
                                    KeyCode::O, KeyCode::K, KeyCode::R,      KeyCode::X,      KeyCode::Space,
                                    KeyCode::W, KeyCode::D, KeyCode::Return, KeyCode::Mouse0, KeyCode::Mouse1};
        for (int i = Random::Range(0, 5); i > 0; --i) {
            const KeyCode key = Random::Pick(std::span<const KeyCode>(Keys));
            // Each turn feeds the opposite of the key's present state, so a key may stay down into
            // later frames.
            for (int turns = Random::Range(1, 4); turns > 0; --turns) Input::FeedKey(key, !Input::IsDown(key));
        }
    }
    // The count runs down to 1 and odd turns press, so the last event is a press: three turns give
    // down, up, down, and two give up, down. The finger then rests there until a later call lifts
    // it. Any result but 0 from the second draw aims at a button.
    static void HammerScreen() {
        const auto buttons = Scenes::FindAll<Engine::Button>();
        const int finger = Random::Range(1, 4);
        Vec2 place = Engine::Application::ScreenPixels() * Vec2(Random::Range(0.0f, 1.0f), Random::Range(0.0f, 1.0f));
        if (Random::Range(0, 3) && !buttons.empty()) {
            place = Random::Pick(std::span(buttons))->Owner().Get<Engine::Rect>()->ScreenPosition();
        }
        for (int turns = Random::Range(1, 4); turns > 0; --turns) Input::FeedPointer(finger, place, turns % 2);
    }
};

TEST_F(HammeringTest, ShopSurvivesRandomKeysAndTaps) {
    EnterShop();
    for (int round = 0; round < 60; ++round) {
        // This comes first because the active scene's name is of use only once loading has ended.
        Arrive();
        if (Scenes::ActiveName() != "Store") EnterShop();
        if (Mode() != Inputs::PlayerActionType::Pause) StepBeforeSomething();
        for (int frame = 0; frame < 40; ++frame) {
            HammerKeys();
            if (Random::Range(0, 4) == 0) HammerScreen();
            Play(0.02f);
        }
    }
}

}  // namespace
}  // namespace Velmora
