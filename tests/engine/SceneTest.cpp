/*
 * Checks the life of scene objects and components, and the sequences, tweens and events that
 * depend on it. Components write their steps into one shared list, which a test takes and empties
 * to compare the order since it last looked. Time passes only when a test advances the loop, by
 * one step or for a number of seconds. Many tests change something in the middle of its own
 * processing, such as an object switched on while it is switched off, since order and ownership
 * matter most there.
 */
#include <memory>
#include <string>
#include <vector>

#include "engine/scene/Loop.h"
#include "engine/scene/Template.h"
#include "engine/scene/Time.h"
#include "engine/scene/Tween.h"
#include "tests/engine/EngineTest.h"

namespace Engine {
namespace {

// Shared by the components below; the fixture empties it before each test and Told() whenever it
// is read.
std::vector<std::string> story;

/// Writes down every step of its life.
class Teller : public Component {
public:
    void OnWake() override { Tell("wake"); }
    void OnEnable() override { Tell("enable"); }
    void OnStart() override { Tell("start"); }
    void OnFrame() override { Tell("frame"); }
    void OnDisable() override { Tell("disable"); }
    void OnDestroy() override { Tell("destroy"); }
    void Tell(const std::string& what) { story.push_back(Owner().name + " " + what); }
};

class EarlyTeller : public Teller {
public:
    // A lower number wakes first, so this one comes before a Teller that was added earlier.
    static constexpr int WakePriority = -10;
};

class SceneTest : public EngineTest {
protected:
    void SetUp() override { story.clear(); }
    // Takes the story and leaves it empty, so each comparison covers only what happened since the
    // last call. Calling it without using the result discards the steps so far.
    static std::vector<std::string> Told() { return std::exchange(story, {}); }
    using Story = std::vector<std::string>;
};

// Loading waits for the end of a step: the first step only wakes and enables, and starting follows
// in the next one, before the first frame. The inactive object tells nothing. When the scene
// changes, the old objects still get their frame, then all are disabled, all destroyed, and only
// then does the new scene wake.
TEST_F(SceneTest, SceneWakesAllThenEnablesAllThenStarts) {
    Scenes::Register("first", [](Scene& scene) {
        scene.Add("a").Add<Teller>();
        auto& off = scene.Add("off");
        off.SetActive(false);
        off.Add<Teller>();
        scene.Add("b").Add<EarlyTeller>();
    });
    // Names are found whatever their case.
    Scenes::Load("FIRST");
    Loop::Step(0.02f);
    EXPECT_EQ(Told(), (Story{"b wake", "a wake", "b enable", "a enable"}));
    Loop::Step(0.02f);
    EXPECT_EQ(Told(), (Story{"b start", "a start", "b frame", "a frame"}));

    Scenes::Register("second", [](Scene& scene) { scene.Add("new").Add<Teller>(); });
    Scenes::Load("second");
    Loop::Step(0.02f);
    EXPECT_EQ(Told(), (Story{"b frame", "a frame", "a disable", "b disable", "a destroy", "b destroy", "new wake",
                             "new enable"}));
}

TEST_F(SceneTest, SceneIndicesStartAtZeroInANewGame) {
    Scenes::Register("of the game before", [](Scene&) {});
    // Forgets the scene registered before, so the next one gets index 0 and not 1.
    Statics::ResetAll();
    Scenes::Register("first", [](Scene&) {});
    EXPECT_EQ(Scenes::IndexOf("first"), 0);
}

// Make() places, wakes and enables the whole object before it returns, parent before child, so the
// caller can use it at once. Starting is left to the next step in which the object is active.
// Switching it off and on repeats enabling, but not waking.
TEST_F(SceneTest, TemplateWakesInsideMakeAndStartsLater) {
    const Template lamp("lamp", [](SceneObject& object) {
        object.Add<Teller>();
        object.AddChild("bulb").Add<Teller>();
    });
    auto& made = lamp.Make({1, 2, 3});
    EXPECT_EQ(Told(), (Story{"lamp wake", "bulb wake", "lamp enable", "bulb enable"}));
    EXPECT_EQ(made.Find("bulb")->Position(), Vec3(1, 2, 3));
    made.SetActive(false);
    EXPECT_EQ(Told(), (Story{"lamp disable", "bulb disable"}));
    Loop::Step(0.02f);
    EXPECT_TRUE(Told().empty()) << "an inactive object doesn't start";
    made.SetActive(true);
    Loop::Step(0.02f);
    EXPECT_EQ(Told(), (Story{"lamp enable", "bulb enable", "lamp start", "bulb start", "lamp frame", "bulb frame"}));

    EXPECT_NE(lamp.Prototype().GetInChildren<Teller>(), nullptr);
    EXPECT_TRUE(Told().empty()) << "a prototype never wakes";
}

TEST_F(SceneTest, DestructionWaitsForTheEndOfTheFrame) {
    auto& object = Scenes::Add("box");
    Ref<Teller> teller = object.Add<Teller>();
    auto& child = object.AddChild("inside");
    Ref<SceneObject> saved = child;
    Told();
    // Only marks the object; a second call must not destroy it twice. Until the step ends its
    // components can be used and its children moved away.
    object.Destroy();
    object.Destroy();
    EXPECT_TRUE(teller) << "usable until the frame ends";
    child.SetParent(nullptr);
    Loop::Step(0.02f);
    EXPECT_FALSE(teller);
    EXPECT_TRUE(saved) << "what was taken out in time survives";
    EXPECT_EQ(Told().back(), "box destroy");
    // A Ref notices that its component is gone and throws when it is followed, instead of reaching
    // into freed memory.
    EXPECT_THROW(teller->Owner(), MissingReference);
}

TEST_F(SceneTest, ReparentingKeepsThePlaceInTheWorld) {
    auto& shelf = Scenes::Add("shelf");
    shelf.SetPose({3, 0, 1}, FromEuler({0, 90, 0}));
    shelf.SetLocalScale(2);
    auto& shirt = Scenes::Add("shirt");
    shirt.SetPose({1, 1, 1}, FromEuler({10, 20, 30}));
    shirt.SetParent(&shelf);
    EXPECT_TRUE(glm::distance(shirt.Position(), Vec3(1, 1, 1)) < 1e-5f);
    EXPECT_TRUE(glm::distance(shirt.Euler(), Vec3(10, 20, 30)) < 1e-3f);
    // The shelf has a scale of 2, so the shirt's local scale has to become 0.5 to keep its size in
    // the world.
    EXPECT_TRUE(glm::distance(shirt.WorldScale(), Vec3(1)) < 1e-5f);
    // x right, y up, z forward: after a quarter turn to the right, forward is where right was.
    EXPECT_TRUE(glm::distance(shelf.Forward(), Right) < 1e-5f);
}

/// Comes back at once when it is switched off.
class Stubborn : public Component {
public:
    Event<> bell;
    int heard = 0;
    void OnEnable() override {
        WhileEnabled(bell, [this] { ++heard; });
    }
    void OnDisable() override {
        // Clears the flag before switching on, so it resists only once; otherwise the object could
        // never be switched off.
        if (std::exchange(stays, false)) Owner().SetActive(true);
    }
    bool stays = true;
};

// The object is switched on again while its components are still being disabled. Those reached
// later must end up enabled as well.
TEST_F(SceneTest, ObjectReactivatedDuringDeactivationWorksNormally) {
    auto& object = Scenes::Add("lamp");
    auto& stubborn = object.Add<Stubborn>();
    auto& light = object.Add<Teller>();
    object.SetActive(false);
    EXPECT_TRUE(object.IsActive());
    EXPECT_TRUE(light.IsActiveAndEnabled());
    stubborn.bell();
    // A second count would mean that the listener of the first enabling was still there when the
    // second one was added.
    EXPECT_EQ(stubborn.heard, 1);
}

// Stubborn tries to switch the object on again while it is being destroyed. Destruction wins:
// there is no second "enable", and the next step tells nothing more.
TEST_F(SceneTest, DestroyedObjectCannotBeReactivated) {
    auto& object = Scenes::Add("lamp");
    object.Add<Stubborn>();
    object.Add<Teller>();
    object.Destroy();
    Loop::Step(0.02f);
    ASSERT_EQ(Told(), (Story{"lamp wake", "lamp enable", "lamp start", "lamp frame", "lamp disable", "lamp destroy"}));
    Loop::Step(0.02f);
    EXPECT_EQ(Told(), Story{});
}

/// Looks at its neighbours once more when it is destroyed.
class Parting : public Component {
public:
    // Asks for a type that the object doesn't have, so the search goes through all its components
    // while one of them is being removed.
    ~Parting() override { EXPECT_FALSE(Owner().Get<EarlyTeller>()); }
};

TEST_F(SceneTest, ComponentCanQueryItsNeighboursWhileBeingDestroyed) {
    auto& object = Scenes::Add("lamp");
    auto& parting = object.Add<Parting>();
    object.Add<Teller>();
    parting.Destroy();
    Loop::Step(0.02f);
    EXPECT_EQ(object.Components().size(), 1u);
}

/// Leaves something behind when it is destroyed.
class Ancestor : public Component {
public:
    // Adds an object while the scenes are being taken down, when nothing new may come to life.
    void OnDestroy() override { Scenes::Add("heir").Add<Teller>(); }
};

TEST_F(SceneTest, ObjectMadeDuringShutdownNeverWakes) {
    auto& object = Scenes::Add("kept");
    object.Add<Ancestor>();
    object.KeepAcrossScenes();
    Scenes::Shutdown();
    EXPECT_EQ(Told(), Story{});

    // The shutdown must not leave the scenes closed: objects made afterwards can be switched on as
    // usual.
    auto& next = Scenes::Add("next");
    next.KeepAcrossScenes();
    next.SetActive(false);
    next.SetActive(true);
    EXPECT_TRUE(next.IsActive()) << "another game may begin";
}

class Walker : public Component {
public:
    std::string log;
    // A running Walk() holds copies of this pointer, so its use count shows whether the sequence's
    // variables have been freed.
    std::shared_ptr<int> token = std::make_shared<int>(1);

    Sequence Inner() {
        log += "i";
        co_await NextFrame();
        log += "j";
    }
    Sequence Walk() {
        auto held = token;
        log += "a";
        co_await Seconds(0.05f);
        log += "b";
        co_await Inner();
        // The condition has its own copy of the pointer and holds until the test sets the number
        // to 2.
        const auto ready = [held] { return *held == 2; };
        co_await Until(ready);
        log += "c";
        co_await EndOfFrame();
        log += "d";
    }
    Sequence Stumble() {
        co_await NextFrame();
        throw std::runtime_error("tripped");
    }
    Sequence StopsItself() {
        co_await NextFrame();
        // Called from within a sequence, this doesn't cut it off in the middle: it runs on to its
        // next wait and is never resumed from there.
        StopAllSequences();
        log += "rest of the slice";
        co_await NextFrame();
        log += "never";
    }
};

TEST_F(SceneTest, SequencesRunToTheirFirstWaitAndStopWithTheirObject) {
    auto& walker = Scenes::Add("walker").Add<Walker>();
    // Runs at once up to the first wait, hence "a" before any step.
    const auto handle = walker.StartSequence(walker.Walk());
    EXPECT_EQ(walker.log, "a");
    Time::SetScale(0);
    Loop::Run(1);
    EXPECT_EQ(walker.log, "a") << "game time stands still";
    Time::SetScale(1);
    Loop::Run(0.06f);
    // The 0.05 s are over, so "b" follows, and the inner sequence runs to its own first wait. The
    // outer one goes on only when the inner one has ended.
    EXPECT_EQ(walker.log, "abi");
    Loop::Run(0.1f);
    EXPECT_EQ(walker.log, "abij");
    *walker.token = 2;
    Loop::Step(0.02f);
    // The condition is met, and the wait for the end of the frame ends within the same step, so
    // both letters come together.
    EXPECT_EQ(walker.log, "abijcd");
    EXPECT_FALSE(handle.IsRunning());
    EXPECT_EQ(walker.token.use_count(), 1) << "its variables are gone";

    walker.log.clear();
    walker.StartSequence(walker.Walk());
    walker.Owner().SetActive(false);
    walker.Owner().SetActive(true);
    Loop::Run(0.2f);
    // Switching the object off ends its sequences for good; switching it on again doesn't resume
    // them.
    EXPECT_EQ(walker.log, "a");

    walker.StartSequence(walker.Stumble());
    Loop::Run(0.1f);
    ASSERT_EQ(logged.size(), 1u);
    // An exception in a sequence is logged with the names of object and component and doesn't
    // leave the loop.
    EXPECT_NE(logged[0].find("tripped [walker: Walker]"), std::string::npos) << logged[0];

    walker.log.clear();
    walker.StartSequence(walker.StopsItself());
    Loop::Run(0.2f);
    EXPECT_EQ(walker.log, "rest of the slice");
}

/// What its first sequence holds starts another one when it is destroyed.
class Relay : public Component {
public:
    int steps = 0;
    struct Baton {
        explicit Baton(Relay& relay) : relay(relay) {}
        // Runs when the variables of First() are freed, which is in the middle of stopping the
        // sequences.
        ~Baton() { relay.StartSequence(relay.Second()); }
        Relay& relay;
    };
    Sequence First() {
        const Baton baton(*this);
        co_await Seconds(100);
    }
    Sequence Second() {
        ++steps;
        co_await NextFrame();
        ++steps;
    }
};

TEST_F(SceneTest, SequenceCanStartWhileAnotherIsBeingDestroyed) {
    auto& relay = Scenes::Add("relay").Add<Relay>();
    // Each one runs to its wait at once and so has made its baton; one that had not begun would
    // start nothing when stopped.
    for (int i = 0; i < 3; ++i) relay.StartSequence(relay.First());
    relay.StopAllSequences();
    Loop::Run(0.1f);
    // Each of the three stopped sequences starts a Second(), which counts twice: 3 * 2 = 6. Fewer
    // would mean that the new ones were stopped along with the old.
    EXPECT_EQ(relay.steps, 6);
}

TEST_F(SceneTest, TweenReadsItsStartWhenItBeginsAndEndsWithItsTarget) {
    auto& box = Scenes::Add("box");
    int completed = 0;
    Tween::Move(box, {10, 0, 0}, 0.1f).SetEase(Ease::Linear).OnComplete([&] { ++completed; });
    // Moved after the tween was made but before it begins, so the way goes from 5 to 10. The tween
    // also runs on while its object is inactive.
    box.SetPosition({5, 0, 0});
    box.SetActive(false);
    Loop::Run(0.06f);
    EXPECT_GT(box.Position().x, 5);
    EXPECT_LT(box.Position().x, 10);
    Loop::Run(0.1f);
    EXPECT_EQ(box.Position().x, 10);
    EXPECT_EQ(completed, 1);

    const auto count = [&] { ++completed; };
    Tween::After(box, 0, count).SetId("7");
    EXPECT_EQ(completed, 1) << "never inline";
    Tween::After(box, 0, count).SetId(7);
    // Kills only the one named by text, so of the two waiting calls just one is counted.
    Tween::Kill("7");
    Loop::Run(0.04f);
    EXPECT_EQ(completed, 2) << "text and number are different names";

    Tween::After(box, 0.1f, count);
    box.Destroy();
    // The tween belongs to the box and ends with it, without calling back.
    Loop::Run(0.3f);
    EXPECT_EQ(completed, 2);
}

TEST_F(SceneTest, KillingATweenFreesTheTweensQueuedAfterIt) {
    auto& box = Scenes::Add("box");
    const auto token = std::make_shared<int>();
    auto first = Tween::After(box, 1, [] {});
    first.Then(Tween::After(box, 1, [token] {}));
    Loop::Run(0.1f);
    // One count is the test's own and one is held by the callback of the tween that waits for the
    // first.
    EXPECT_EQ(token.use_count(), 2);
    first.Kill();
    first = Tween::After(box, 1, [] {});
    Loop::Run(0.1f);
    // The queued tween would wait for one that can no longer end, so it has to be freed together
    // with it.
    EXPECT_EQ(token.use_count(), 1);
}

TEST_F(SceneTest, PathTweenFacesForwardAndKeepsASteadySpeed) {
    auto& truck = Scenes::Add("truck");
    Tween::Path(truck, {{0, 0, 0}, {0, 0, 3}, {1, 0, 3}}, 0.4f);
    Vec3 last = truck.Position();
    for (int frame = 0; frame < 9; ++frame) {
        Loop::Run(0.02f);
        const Vec3 step = truck.Position() - last;
        // The path is 3 + 1 = 4 m long and takes 0.4 s, so 0.02 s cover 0.2 m. Nine of them make
        // 1.8 m, still on the first leg, where the truck faces forward.
        EXPECT_LE(glm::length(step), 0.21f);
        last = truck.Position();
    }
    EXPECT_LT(glm::distance(truck.Forward(), Forward), 0.001f);
    Loop::Run(0.5f);
    EXPECT_LT(glm::distance(truck.Position(), Vec3(1, 0, 3)), 0.001f);
    EXPECT_LT(glm::distance(truck.Forward(), Right), 0.001f) << "and stands as it arrived";
}

// Raising calls those who listened when it began: the first listener clears the list and adds
// another, yet the second and third are still called and the new one is not. The exception of the
// second is logged and doesn't keep the third from its turn, which gives "1" and then "2".
TEST_F(SceneTest, EventCallsAllListenersDespiteChangesAndExceptions) {
    Event<int> event;
    auto& owner = Scenes::Add("owner");
    std::string log;
    event.Add(nullptr, [&](int) {
        log += "1";
        event.Clear();
        event.Add(nullptr, [&](int) { log += "new"; });
    });
    event.Add(&owner, [&](int) { throw std::runtime_error("oops"); });
    event.Add(&owner, [&](int value) { log += std::to_string(value); });
    event(2);
    EXPECT_EQ(log, "12") << "all that listened when it was raised";
    EXPECT_EQ(logged.size(), 1u);
    event.Clear();
    event.Add(&owner, [&](int) { log += "!"; });
    owner.Destroy();
    Loop::Step(0.02f);
    // The listener was added for an owner that is gone by now, so it is no longer called.
    event(3);
    EXPECT_EQ(log, "12");
}

class Neighbour : public Component {
public:
    void OnEnable() override {
        WhileEnabled(*bell, [] { story.push_back("rang"); });
    }
    // Held by pointer, so that a test can destroy the event while the component still listens to
    // it.
    std::unique_ptr<Event<>> bell = std::make_unique<Event<>>();
};

TEST_F(SceneTest, ListenerSurvivesTheDestructionOfItsEvent) {
    auto& neighbour = Scenes::Add("neighbour").Add<Neighbour>();
    neighbour.bell->Raise();
    neighbour.SetEnabled(false);
    neighbour.bell->Raise();
    EXPECT_EQ(Told(), Story{"rang"});

    neighbour.SetEnabled(true);
    neighbour.bell.reset();
    // Disabling takes the listener back from its event, which no longer exists; this must pass
    // without an error.
    neighbour.SetEnabled(false);
    EXPECT_TRUE(logged.empty());
}

}  // namespace
}  // namespace Engine
