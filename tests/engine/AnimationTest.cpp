/*
 * Tests curves, clips and the animator by running the engine loop for set times and comparing
 * state names, clip events and bone directions. MakePerson builds a small model in code, and
 * MakeStates the state table that refers to its clips by name. AddPerson joins the two on a new
 * scene object and records fired clip events in the fixture's list, which several animators in one
 * test share.
 */
#include <string>
#include <vector>

#include "engine/animation/AnimationClip.h"
#include "engine/animation/Animator.h"
#include "engine/animation/Curve.h"
#include "engine/render/Model.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Time.h"
#include "tests/engine/EngineTest.h"

namespace Engine {
namespace {

// A quaternion holds the half angle: the cosine and sine of 45 degrees are both 0.70710678.
constexpr Quat QuarterTurn{0.70710678f, 0.70710678f, 0, 0};  // about x

std::shared_ptr<AnimationClip> MakeClip(std::string name, float length, bool loop) {
    auto clip = std::make_shared<AnimationClip>();
    clip->name = std::move(name);
    clip->length = length;
    clip->loop = loop;
    return clip;
}

/// Hips a metre up, a leg, and a right arm that hangs down half a metre.
std::shared_ptr<const Model> MakePerson() {
    auto skeleton = std::make_shared<Skeleton>();
    const auto bone = [&](std::string name, int parent, Vec3 place) {
        skeleton->bones.push_back({std::move(name), parent, {place, NoRotation}, Mat4(1)});
    };
    // Parents are positions in this list, so the order matters: foreR is 3 and hangs from armR,
    // which is 2.
    bone("hips", -1, {0, 1, 0});
    bone("thighR", 0, {-0.1f, 0, 0});
    bone("armR", 0, {-0.2f, 0.4f, 0});
    bone("foreR", 2, {0, -0.25f, 0});
    bone("handR", 3, {0, -0.25f, 0});

    auto model = std::make_shared<Model>();
    model->name = "person";
    model->skeleton = skeleton;
    const auto add = [&](std::shared_ptr<AnimationClip> clip) { model->clips[clip->name] = clip; };
    add(MakeClip("Idle", 1, true));
    auto walk = MakeClip("Walk", 0.5f, true);
    walk->speed = 1.2f;
    // Events at the very start and end of the clip are the ones a loop could easily skip or
    // repeat.
    walk->events = {{0, "left"}, {0.25f, "right"}, {0.5f, "end"}};
    // Bone 1 is thighR. It has no position keys, only a rotation from rest to a quarter turn at
    // 0.5 s.
    walk->tracks = {{1, {0, 0.5f}, {}, {NoRotation, QuarterTurn}}};
    add(walk);
    auto take = MakeClip("Take", 1, false);
    take->events = {{0.4f, "take"}, {1, "put away"}};
    add(take);
    auto carry = MakeClip("Carry", 1, true);
    // Turns the leg as well as the arm, so that a layer limited to the arm can be told from the
    // whole pose.
    carry->tracks = {{1, {0}, {}, {QuarterTurn}}, {2, {0}, {}, {QuarterTurn}}};
    add(carry);
    return model;
}

std::shared_ptr<const AnimatorStates> MakeStates() {
    auto states = std::make_shared<AnimatorStates>();
    states->Add("Idle", "Idle");
    // Pace scales the playback speed. Tests that leave it unset get the normal speed.
    states->Add("Walk", "Walk").While("Speed", 0.1f).SpeedFrom("Pace");
    states->Add("Take", "Take").On("Take").Then("Idle");
    // MakePerson has no clip named Sitting; the test of unknown names relies on that.
    states->Add("Sit", "Sitting").On("Sit");
    return states;
}

class AnimationTest : public EngineTest {
protected:
    Animator& AddPerson(std::shared_ptr<const Model> model) {
        auto& animator = Scenes::Add("person").Add<Animator>();
        animator.model = std::move(model);
        animator.states = MakeStates();
        animator.OnClipEvent.Add(nullptr, [this](const std::string& name) { events.push_back(name); });
        return animator;
    }
    std::vector<std::string> events;
};

void ExpectNear(Vec3 a, Vec3 b) { EXPECT_LT(glm::distance(a, b), 1e-3f) << a.x << ' ' << a.y << ' ' << a.z; }

TEST_F(AnimationTest, CurveIsSmoothBetweenKeysAndFlatOutsideThem) {
    const Curve curve({{0, 1}, {0.8f, 0.5f}, {1, 0}});
    EXPECT_FLOAT_EQ(curve.Evaluate(-1), 1);
    // Halfway between two keys with equal slopes, a smooth curve is at their mean: (1 + 0.5) / 2 =
    // 0.75.
    EXPECT_FLOAT_EQ(curve.Evaluate(0.4f), 0.75f);
    EXPECT_FLOAT_EQ(curve.Evaluate(0.8f), 0.5f);
    EXPECT_FLOAT_EQ(curve.Evaluate(7), 0);
    // Slopes of 2 at the keys (1, 0) and (3, 4) make a straight line, so 1.5 gives 0.5 * 2 = 1.
    const Curve line({{1, 0, 2, 2}, {3, 4, 2, 2}});
    EXPECT_FLOAT_EQ(line.Evaluate(1.5f), 1);
    EXPECT_FLOAT_EQ(Curve().Evaluate(1), 0);
}

TEST_F(AnimationTest, ClipSamplesUnevenlySpacedKeysAndWrapsWhenLooping) {
    auto clip = MakeClip("Lift", 10, true);
    clip->tracks = {{0, {0, 0.1f, 0.2f, 9, 10}, {Vec3(0), Vec3(1), Vec3(2), Vec3(3), Vec3(4)}, {}}};
    std::vector<BonePose> pose(1);
    // 4.6 is halfway between the keys at 0.2 and 9, hence 2.5. A time of exactly 10 still gives
    // the last key, while 10.05 wraps to 0.05.
    for (const auto& [time, height] : std::vector<std::pair<float, float>>{
             {0, 0}, {0.05f, 0.5f}, {0.2f, 2}, {4.6f, 2.5f}, {9.5f, 3.5f}, {10, 4}, {10.05f, 0.5f}}) {
        clip->Sample(time, pose);
        EXPECT_NEAR(pose[0].position.y, height, 1e-4f) << time;
    }
}

TEST_F(AnimationTest, GesturePlaysToItsEndThenReturnsToWalking) {
    auto& person = AddPerson(MakePerson());
    Loop::Step(0.02f);
    EXPECT_EQ(person.State(), "Idle");
    person.SetFloat("Speed", 1);
    Loop::Step(0.02f);
    EXPECT_EQ(person.State(), "Walk");
    person.SetTrigger("Take");
    // Take lasts 1 s: 0.9 s stays within it and 0.2 s more goes past its end. It then leads to
    // Idle, from where Speed, still 1, brings back Walk.
    Loop::Run(0.9f);
    EXPECT_EQ(person.State(), "Take") << "walking must not cut a gesture short";
    Loop::Run(0.2f);
    EXPECT_EQ(person.State(), "Walk");
    person.SetFloat("Speed", 0);
    person.SetTrigger("Take");
    // Withdrawn before a frame has run, so the gesture must not start.
    person.ResetTrigger("Take");
    Loop::Step(0.02f);
    EXPECT_EQ(person.State(), "Idle");
}

TEST_F(AnimationTest, ClipEventsFireOncePerLoopAtAnyFrameRate) {
    struct Case {
        float frame, seconds, pace;
        int passes;  // complete ones; each run ends early in the next
    };
    // Walk lasts 0.5 s, so 2.1 s make four passes and the start of a fifth. At pace 52 a single
    // frame of 0.1 s covers 5.2 s of the clip: ten passes and the start of the next, all of whose
    // events must come in order.
    for (const auto& [frame, seconds, pace, passes] :
         {Case{0.005f, 2.1f, 1, 4}, Case{0.02f, 2.1f, 1, 4}, Case{0.07f, 2.1f, 1, 4}, Case{0.1f, 0.1f, 52, 10}}) {
        auto& person = AddPerson(MakePerson());
        person.SetFloat("Speed", 1);
        person.SetFloat("Pace", pace);
        Loop::Run(seconds, frame);
        std::vector<std::string> expected;
        for (int i = 0; i < passes; ++i) expected.insert(expected.end(), {"left", "right", "end"});
        expected.push_back("left");
        // The exchange also empties the list for the next case.
        EXPECT_EQ(std::exchange(events, {}), expected) << frame;
        // A person left walking would add its events to those of the next case.
        person.Owner().Destroy();
    }
}

TEST_F(AnimationTest, ClipEventListenerCanChangeStateOrDeactivateTheObject) {
    auto& person = AddPerson(MakePerson());
    person.OnClipEvent.Add(nullptr, [&](const std::string& name) {
        // Leaves Take at 0.4 s, so its event at 1 s must not fire although the loop runs for 1.5
        // s.
        if (name == "take") person.Play("Idle");
        // Comes from the first event of Walk, so "right" and "end" must stay out of the list.
        if (name == "left") person.Owner().SetActive(false);
    });
    person.SetTrigger("Take");
    Loop::Run(1.5f);
    EXPECT_EQ(events, std::vector<std::string>{"take"});
    person.SetFloat("Speed", 1);
    Loop::Run(1);
    EXPECT_EQ(events, (std::vector<std::string>{"take", "left"}));

    person.Owner().SetActive(true);
    EXPECT_EQ(person.State(), "Idle") << "a character from the pool starts afresh";
}

TEST_F(AnimationTest, RootMotionIsReportedButDoesNotMoveTheObject) {
    auto& person = AddPerson(MakePerson());
    // Turns the walking direction from z to x, which shows that RootStep is given in world space:
    // 1.2 a second for one second is (1.2, 0, 0).
    person.Owner().SetEuler({0, 90, 0});
    Vec3 told{0};
    person.OnMoved.Add(nullptr, [&] { told += person.RootStep(); });
    person.Play("Walk");
    person.SetFloat("Speed", 1);
    Loop::Run(1);
    ExpectNear(told, {1.2f, 0, 0});
    ExpectNear(person.Owner().Position(), Vec3(0));
}

TEST_F(AnimationTest, OnlyUnscaledAnimatorsRunWhileTheGameIsPaused) {
    auto& shopper = AddPerson(MakePerson());
    auto& panel = AddPerson(MakePerson());
    panel.unscaled = true;
    Time::SetScale(0);
    shopper.SetTrigger("Take");
    panel.SetTrigger("Take");
    Loop::Run(0.5f);
    EXPECT_EQ(shopper.State(), "Idle");
    EXPECT_EQ(panel.State(), "Take");
    // Both animators write to this list, so a single "take" shows that the shopper's clip stood
    // still.
    EXPECT_EQ(events, std::vector<std::string>{"take"});
}

TEST_F(AnimationTest, AnimatorWithoutAModelStillTimesItsStates) {
    // No clip can supply a length here, yet Take has to end between 0.9 and 1.1 s.
    auto& person = AddPerson(nullptr);
    person.SetTrigger("Take");
    Loop::Run(0.9f);
    EXPECT_EQ(person.State(), "Take");
    Loop::Run(0.2f);
    EXPECT_EQ(person.State(), "Idle");
    EXPECT_TRUE(person.Bones().empty());
    // Begins at 0.9, so 0.06 s more reaches 0.96, within the state, and another 0.08 s reaches
    // 1.04, past its end.
    person.Play("Take", 0.9f);
    Loop::Run(0.06f);
    EXPECT_EQ(person.State(), "Take");
    Loop::Run(0.08f);
    EXPECT_EQ(person.State(), "Idle");
    EXPECT_TRUE(logged.empty());
}

TEST_F(AnimationTest, UnknownNamesAreLoggedOnceAndIgnored) {
    auto& person = AddPerson(MakePerson());
    for (int i = 0; i < 3; ++i) {
        person.SetTrigger("Dance");
        person.Play("Dancing");
        person.SetTrigger("Sit");  // its clip isn't there
        person.BoneToWorld("tail");
        Loop::Step(0.02f);
    }
    // A state is entered even if its clip can't be found.
    EXPECT_EQ(person.State(), "Sit");
    // One message each for the trigger, the state, the clip and the bone, despite three rounds.
    EXPECT_EQ(logged.size(), 4u);
}

TEST_F(AnimationTest, AnimatorFadesBetweenPosesAndLayersOnlyTheGivenBones) {
    auto& person = AddPerson(MakePerson());
    // Column 1 of the matrix is the bone's y axis in the world. Its z part is 0 when upright and 1
    // after a quarter turn about x; in between it is the sine of the angle.
    const auto lean = [&](const char* bone) { return Vec3(person.BoneToWorld(bone)[1]).z; };  // of its y axis
    person.SetTrigger("Take");
    Loop::Step(0.02f);
    // The layer reaches handR through its parents, but not thighR, although Carry has a track for
    // that too.
    person.SetLayer("Carry", {"armR"}, 1);
    EXPECT_NEAR(lean("armR"), 1, 1e-4f);
    EXPECT_NEAR(lean("handR"), 1, 1e-4f);
    EXPECT_NEAR(lean("thighR"), 0, 1e-4f);
    person.SetLayer("Carry", {"armR"}, 0);
    EXPECT_NEAR(lean("armR"), 0, 1e-4f);

    auto states = std::make_shared<AnimatorStates>();
    states->Add("Idle", "Idle");
    // As a state of its own, without a bone list, the same clip now moves the leg as well.
    states->Add("Carry", "Carry").On("Carry");
    person.states = states;
    person.Play("Idle");
    person.SetTrigger("Carry");
    Loop::Run(0.1f);
    // At 0.1 s the fade is halfway, at 45 degrees of the quarter turn; the 0.3 s that follow take
    // it past its end.
    EXPECT_NEAR(lean("thighR"), std::sin(glm::radians(45.0f)), 1e-3f);
    Loop::Run(0.3f);
    EXPECT_NEAR(lean("thighR"), 1, 1e-4f);
}

}  // namespace
}  // namespace Engine
