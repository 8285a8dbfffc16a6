/*
 * Checks when interface elements are attached to a player and detached again, with one that throws
 * and one on a hidden object. Element counts the calls it gets from the manager, and its
 * subscription to onNews shows whether it still listens. Attaching to the first player waits for a
 * later frame, while adding or removing an element works at once.
 */
#include "engine/scene/Scenes.h"
#include "engine/testing/PlayTest.h"
#include "framework/UISystem/PlayerUIBehaviour.h"
#include "framework/UISystem/PlayerUIBehavioursManager.h"
#include "framework/_Core/Character.h"

namespace Trekmont::UISystem {
namespace {

Engine::Event<> onNews;

class Element : public PlayerUIBehaviour {
public:
    bool broken = false;
    int attached = 0, detached = 0, updates = 0, news = 0;
    void OnAttachment() override {
        ++attached;
        // Thrown before the subscription. The manager must report the error and go on with the
        // other elements.
        if (broken) throw std::runtime_error("a label is missing");
        WhileAttached(onNews, this, [this] { ++news; });
    }
    void OnDetachment() override {
        PlayerUIBehaviour::OnDetachment();
        ++detached;
    }
    void OnInterfaceUpdate() override { ++updates; }
};

class PlayerInterfaceTest : public Engine::PlayTest {};

TEST_F(PlayerInterfaceTest, WaitsForThePlayerAndSurvivesABrokenElement) {
    auto& screen = Engine::Scenes::Add("screen");
    auto& manager = screen.Add<PlayerUIBehavioursManager>();
    auto& broken = screen.AddChild("broken").Add<Element>();
    broken.broken = true;
    auto& hidden = screen.AddChild("hidden");
    hidden.SetActive(false);
    auto& element = hidden.Add<Element>();
    Frames(2);

    auto& character = Engine::Scenes::Add("player").Add<Character>();
    manager.AttachToPlayer(&character);
    EXPECT_EQ(element.attached, 0);
    ExpectError("a label is missing");
    Frames(3);
    // The same character again is no change, so attached stays at 1.
    manager.AttachToPlayer(&character);
    EXPECT_EQ(element.Player(), &character);
    EXPECT_EQ(element.attached, 1);
    EXPECT_GT(element.updates, 0);
    // An element that failed to attach still gets its updates.
    EXPECT_EQ(broken.updates, element.updates);

    manager.RemoveBehaviour(element);
    onNews();
    EXPECT_EQ(element.news, 0);
    manager.AddBehaviour(element);
    onNews();
    EXPECT_EQ(element.news, 1);

    screen.SetActive(false);
    // Once for RemoveBehaviour and once for switching off the screen it was added back to.
    EXPECT_EQ(element.detached, 2);
}

}  // namespace
}  // namespace Trekmont::UISystem
