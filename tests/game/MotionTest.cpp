/*
 * Checks how the player's body, view and hands move. The first tests run springs, curves, buttons,
 * clips and smoothing on their own, with time steps given by hand. The others use MotionTest,
 * which puts a person on flat ground, sets values in PlayerMotionInput as a player would, lets
 * frames pass, and reads the result from the motion state, the eyes or the camera. Input stays as
 * it was set, so helpers that run twice let go of the buttons and wait for the body to come to
 * rest before they return.
 */
#include <algorithm>
#include <limits>
#include <utility>

#include "content/people/PlayerBody.h"
#include "engine/animation/AnimatorStates.h"
#include "engine/physics/Collider.h"
#include "engine/render/Camera.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/scene/Time.h"
#include "engine/storage/Preferences.h"
#include "engine/testing/PlayTest.h"
#include "framework/Camera/CameraFOVHandler.h"
#include "framework/Camera/CameraHeightController.h"
#include "framework/Camera/CameraShakeHandler.h"
#include "framework/Camera/CameraShakeInfo.h"
#include "framework/Camera/LookSmoother.h"
#include "framework/Camera/PlayerLookHandler.h"
#include "framework/Motion/AnimationOverrideClips.h"
#include "framework/Motion/Easings.h"
#include "framework/Motion/IMixedMotion.h"
#include "framework/Motion/MotionMixer.h"
#include "framework/Motion/Spring.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/Movement/PlayerMotionController.h"
#include "framework/Movement/PlayerMotionInput.h"
#include "framework/Movement/ToggleDoubleJumpBehaviour.h"
#include "framework/_Core/Character.h"
#include "settings/HeadbobSettingsToggle.h"

namespace Trekmont {
namespace {

using Engine::Quat;
using Engine::SceneObject;
using Engine::Time;
using Engine::Vec2;
using Engine::Vec3;
using MovementSystem::PlayerMotionController;
using MovementSystem::PlayerMotionInput;

// Compares by distance, so the tolerance covers all three axes together. A failure is reported at
// this line, so the printed values have to tell which call it was.
void ExpectNear(Vec3 value, Vec3 expected, float tolerance = 1e-3f) {
    EXPECT_LT(glm::distance(value, expected), tolerance)
        << value.x << ' ' << value.y << ' ' << value.z << " instead of " << expected.x << ' ' << expected.y << ' '
        << expected.z;
}

TEST(SpringTest, SpreadsAPushOverStepsAndSettles) {
    // Returns the velocity after a push of 9 spread over some steps, measured as the way covered
    // in one more step. With a distribution of 1 and no steps before, that measured step already
    // brings the whole 9.
    const auto pushed = [](int distribution, int steps) {
        Spring spring({Vec3(0), Vec3(0)}, 0, 30);  // no stiffness or damping: it keeps its velocity
        spring.AddForce({{0, 9, 0}, distribution});
        for (int i = 0; i < steps; ++i) spring.FixedStep(Time::FixedDelta);
        // The comma runs FrameStep(0) before the position is read, because FixedStep alone isn't
        // relied on to bring Position up to date.
        const float before = (spring.FrameStep(0), spring.Position().y);
        spring.FixedStep(Time::FixedDelta);
        spring.FrameStep(0);
        return (spring.Position().y - before) / Time::FixedDelta;  // its velocity
    };
    EXPECT_NEAR(pushed(1, 0), 9, 1e-3f);
    EXPECT_NEAR(pushed(3, 5), 9, 1e-3f);
    EXPECT_NEAR(pushed(40, 50), 9, 1e-3f) << "as long as a push can last";
    EXPECT_GT(pushed(10, 5), pushed(10, 2));

    Spring spring({}, 0);
    spring.AddForce(Vec3(20));
    for (int i = 0; i < 150; ++i) spring.FixedStep(Time::FixedDelta);
    spring.FrameStep(0);
    ExpectNear(spring.Position(), Vec3(0));
    // One NaN in the position would stay there through all later sums, so such a push must be
    // dropped. EXPECT_NEAR fails on NaN as well.
    spring.AddForce(Vec3(std::numeric_limits<float>::quiet_NaN(), 1, 0));
    spring.FrameStep(0);
    EXPECT_NEAR(spring.Position().x, 0, 1e-3f);
}

TEST(EasingsTest, EveryCurveStartsAt0AndEndsAt1) {
    using Function = Easings::Function;
    // Counts through the enum's values, so this covers the curves only as long as they run from 0
    // without gaps and BounceEaseInOut is the last.
    for (int i = 0; i <= static_cast<int>(Function::BounceEaseInOut); ++i) {
        const auto function = static_cast<Function>(i);
        EXPECT_NEAR(Easings::Interpolate(0, function), 0, 1e-3f) << i;
        EXPECT_NEAR(Easings::Interpolate(1, function), 1, 1e-3f) << i;
    }
    // Values from inside the curves, where the ends say nothing about the shape.
    // QuadraticEaseInOut at 0.25 is 2 * 0.25 * 0.25 = 0.125. Results below 0 or above 1 are right
    // for the back and elastic curves, which overshoot.
    const struct {
        float p;
        Function function;
        float value;
    } cases[] = {{0.5f, Function::BounceEaseOut, 0.71875f},   {0.5f, Function::BackEaseIn, -0.375f},
                 {0.5f, Function::BackEaseOut, 1.375f},       {0.25f, Function::QuadraticEaseInOut, 0.125f},
                 {0.25f, Function::BackEaseInOut, -0.1875f},  {0.75f, Function::QuinticEaseInOut, 0.984375f},
                 {0.5f, Function::ElasticEaseOut, 1.0220971f}};
    for (const auto& [p, function, value] : cases) EXPECT_NEAR(Easings::Interpolate(p, function), value, 1e-4f);
}

TEST(MotionButtonTest, ToggleButtonStaysOnAfterReleaseButHoldButtonDoesNot) {
    using InputSystem::PlayerInputType;
    for (const auto type : {PlayerInputType::Hold, PlayerInputType::Toggle}) {
        MovementSystem::MotionButton button(type);
        button.Press(true);
        EXPECT_TRUE(button.IsRequested());
        button.Press(false);
        EXPECT_EQ(button.IsRequested(), type == PlayerInputType::Toggle);
    }
}

TEST(AnimationOverrideClipsTest, OverrideClipsReplaceSharedClipsWithoutChangingThem) {
    auto shared = std::make_shared<Engine::AnimatorStates>();
    shared->Add("Rest", "hold");
    shared->Add("Use", "swing").On("Use").Then("Rest");
    // The pair names clips, not states: "swing" is the clip of the state "Use". Trigger and next
    // state must come through the replacement unchanged.
    const auto own = AnimationOverrideClips{shared, {{"swing", "chop"}}}.Applied();
    EXPECT_EQ(own->Find("Rest")->clip, "hold");
    EXPECT_EQ(own->Find("Use")->clip, "chop");
    EXPECT_EQ(own->Find("Use")->trigger, "Use");
    EXPECT_EQ(own->Find("Use")->next, "Rest");
    EXPECT_EQ(shared->Find("Use")->clip, "swing") << "others still swing";
}

TEST(LookSmootherTest, FollowsAFewFramesBehind) {
    LookSmoother smoother;
    Vec2 seen = smoother.Smooth({6, 0}, 1 / 60.0f);
    // The first frame brings 60 percent of the input, 0.6 * 6 = 3.6, and steady input arrives in
    // full later. With a time step of 0 the new input is left out and the last result returned.
    EXPECT_NEAR(seen.x, 3.6f, 0.01f);
    for (int i = 0; i < 20; ++i) seen = smoother.Smooth({6, 0}, 1 / 60.0f);
    EXPECT_NEAR(seen.x, 6, 0.01f);
    EXPECT_EQ(smoother.Smooth({0, 0}, 0), seen) << "the game stands";
}

/// A body on an empty field.
class MotionTest : public Engine::PlayTest {
protected:
    void SetUp() override {
        PlayTest::SetUp();
        auto& ground = Engine::Scenes::Add("ground");
        // The box is 1 high, so its top lies at y 0. The body starts 0.01 above that and gets half
        // a second to settle.
        ground.SetPosition({0, -0.5f, 0});
        ground.Add<Engine::BoxCollider>().SetSize({200, 1, 200});
        const Engine::Template person("person", [](SceneObject& object) { Velmora::AddAthleticBody(object); });
        body = person.Make({0, 0.01f, 0});
        input = body->Get<PlayerMotionInput>();
        motion = body->Get<PlayerMotionController>();
        eyes = body->FindDeep("eyes");
        Play(0.5f);
    }
    /// How far the eyes move up and down relative to the body, in a second.
    float Bobbing() {
        // Both start far beyond any height reached here, so the first frame replaces them. World
        // height will do, because the ground is flat.
        float lowest = 100, highest = -100;
        for (int i = 0; i < 50; ++i) {
            Frames(1);
            lowest = std::min(lowest, eyes->Position().y);
            highest = std::max(highest, eyes->Position().y);
        }
        return highest - lowest;
    }

    Engine::Ref<SceneObject> body, eyes;
    Engine::Ref<PlayerMotionInput> input;
    Engine::Ref<PlayerMotionController> motion;
};

TEST_F(MotionTest, PlayerEntersOnlyMotionStatesThatAreNotLocked) {
    using enum MotionStateType;
    // Each object holds a lock of its own on Run, so removing one isn't enough. The run button
    // stays pressed throughout, and running must begin without another press once the second lock
    // is gone.
    const Engine::Object tired, loaded;
    input->SetMovement({0.2f, 0.2f});
    Play(0.5f);
    EXPECT_EQ(motion->ActiveStateType(), Idle) << "a thumb rests on the stick";
    input->SetMovement({0, 1});
    motion->AddStateLocker(&tired, Run);
    motion->AddStateLocker(&loaded, Run);
    input->m_RunInputValue.Press(true);
    Play(1);
    EXPECT_EQ(motion->ActiveStateType(), Walk);
    motion->RemoveStateLocker(&tired, Run);
    Play(0.2f);
    EXPECT_EQ(motion->ActiveStateType(), Walk);
    motion->RemoveStateLocker(&loaded, Run);
    Play(1);
    EXPECT_EQ(motion->ActiveStateType(), Run);
    input->SetMovement({0, -1});
    Play(0.1f);
    EXPECT_EQ(motion->ActiveStateType(), Walk) << "nobody runs backwards";

    input->SetMovement({0, 1});
    Play(1);
    int slides = 0;
    motion->AddStateEnterListener(Slide, nullptr, [&] { ++slides; });
    // Pressed and released with no frame in between, yet it must cause exactly one slide. With the
    // run button let go, that slide ends in a crouch.
    input->m_CrouchInputValue.Press(true);
    input->m_CrouchInputValue.Press(false);
    Play(0.1f);
    EXPECT_EQ(slides, 1);
    input->m_RunInputValue.Press(false);
    Play(3);
    EXPECT_EQ(motion->ActiveStateType(), Crouch);
}

TEST_F(MotionTest, ViewBobsWhileWalkingUnlessHeadbobIsOff) {
    EXPECT_LT(Bobbing(), 0.001f);
    input->SetMovement({0, 1});
    Play(3);
    const float walking = Bobbing();
    EXPECT_GT(walking, 0.01f);
    EXPECT_LT(walking, 0.04f);
    Engine::Preferences::SetInt("HeadbobToggle", 1);
    Tunewell::HeadbobSettingsToggle::headBobSettingsToggleOnChanged(false);
    Play(1);
    EXPECT_LT(Bobbing(), 0.001f);
}

TEST_F(MotionTest, SlideTiltsTheViewTheSameWithHeadbobOff) {
    const auto felt = [this] {
        input->SetMovement({0, 1});
        input->m_RunInputValue.Press(true);
        Play(3);
        input->m_CrouchInputValue.Press(true);
        float most = 0;
        for (int i = 0; i < 30; ++i) {
            Frames(1);
            most = std::max(most, Engine::Angle(eyes->LocalRotation(), Engine::NoRotation));
        }
        input->m_CrouchInputValue.Press(false);
        input->m_RunInputValue.Press(false);
        input->SetMovement({0, 0});
        Play(3);
        return most;
    };
    // Must be clearly above 0, as it is the divisor below. Comparing the ratio keeps the tolerance
    // at a tenth of whatever the tilt is.
    const float swaying = felt();
    EXPECT_GT(swaying, 0.5f);
    Engine::Preferences::SetInt("HeadbobToggle", 1);
    Tunewell::HeadbobSettingsToggle::headBobSettingsToggleOnChanged(false);
    EXPECT_NEAR(felt() / swaying, 1, 0.1f);
}

TEST_F(MotionTest, CameraShakeWeakensWithDistance) {
    const auto shaken = [this](float away) {
        const CameraShakeInfo blow{10, {.PositionAmplitude = Vec3(0.2f), .Duration = 0.5f, .Speed = 20}};
        CameraShakeHandler::DoShake(eyes->Position() + Vec3(away, 0, 0), blow);
        float farthest = 0;
        for (int i = 0; i < 50; ++i) {
            Frames(1);
            farthest = std::max(farthest, glm::length(eyes->LocalPosition()));
        }
        Play(2);
        return farthest;
    };
    // The blow reaches 10 far. Halfway there, 1 - (5 / 10)² = 0.75 of its strength is left, where
    // a straight falloff would leave 0.5; at 10 nothing is felt.
    const float near = shaken(0), half = shaken(5);
    EXPECT_GT(near, 0.01f);
    EXPECT_NEAR(half / near, 0.75f, 0.1f);
    EXPECT_LT(shaken(10), 0.001f);
}

TEST_F(MotionTest, LookAngleStaysWithinLimitsAndFollowsRecoil) {
    auto& look = *body->Get<PlayerLookHandler>();
    look.SetLookInput([] { return Vec2(-50, 10); });
    Frames(4);
    EXPECT_EQ(look.LookAngle().x, 90);
    look.SetLookInput([] { return Vec2(0); });
    Frames(5);  // the view comes to rest a little after the mouse
    look.SetLook(200, 10);
    // Saved before the recoil, which takes the angle from 10 to about 8. Loading must also drop
    // what the recoil added, or the angle would come back as 8.
    const auto saved = look.SaveMembers();
    look.AddAdditiveLookOverTime({-2, 0}, 0.1f);
    Play(1);
    EXPECT_LT(look.LookAngle().x, 9);
    look.LoadMembers(saved);
    EXPECT_NEAR(look.LookAngle().x, 10, 0.01f);
    EXPECT_NEAR(look.LookAngle().y, 200, 0.01f);
}

TEST_F(MotionTest, CrouchedPlayerStandsUpAfterLoading) {
    auto& head = *body->GetInChildren<CameraSystem::CameraHeightController>();
    const float standing = eyes->Position().y;
    head.LoadMembers({-0.5f});
    Frames(1);
    EXPECT_LT(eyes->Position().y, standing - 0.3f);
    Play(1);
    EXPECT_NEAR(eyes->Position().y, standing, 0.02f);
}

TEST_F(MotionTest, ViewFollowsLookInputSmoothlyAndCompletely) {
    auto& look = *body->Get<PlayerLookHandler>();
    Vec2 hand(0);
    // Hands each movement over once, like a mouse; without the exchange, the same 10 would turn
    // the view again every frame.
    look.SetLookInput([&hand] { return std::exchange(hand, Vec2(0)); });
    const auto turned = [&look, from = look.LookAngle().y] { return look.LookAngle().y - from; };
    Frames(1);
    hand = {0, 10};
    Frames(1);
    const float atOnce = turned();
    Frames(5);
    const float all = turned();
    EXPECT_GT(atOnce, all * 0.6f);
    EXPECT_LT(atOnce, all * 0.9f);
    EXPECT_NEAR(all, 10 * look.m_Sensitivity * 69 / 90, 0.3f);
    Frames(10);
    EXPECT_EQ(turned(), all) << "it doesn't drift on";
    look.SetStopLookHandler(true);
    // The 40 waits in hand until somebody reads it. The handler must therefore go on reading while
    // it is stopped, or the view would jump as soon as it is released.
    hand = {0, 40};
    Frames(2);
    look.SetStopLookHandler(false);
    Frames(10);
    EXPECT_EQ(turned(), all) << "nothing was saved up for later";
    hand = {0, 10};
    Frames(1);
    // Time stops after one frame, while part of the turn is still to come, and that rest must not
    // arrive before time runs again.
    Engine::Time::SetScale(0);
    const float stopped = look.LookAngle().y;
    Frames(3);
    EXPECT_EQ(look.LookAngle().y, stopped) << "while time stands";
}

TEST_F(MotionTest, ViewTurnsSlowerWhenZoomedIn) {
    auto& look = *body->Get<PlayerLookHandler>();
    auto& view = *body->Get<CameraSystem::CameraFOVHandler>();
    look.SetLookInput([] { return Vec2(0, 1); });
    const auto turned = [&] {
        Play(1);
        const float before = look.LookAngle().y;
        Play(1);
        return look.LookAngle().y - before;
    };
    const float usual = turned();
    view.SetCustomWorldFOV(0.3f, 10);
    EXPECT_NEAR(turned() / usual, 0.3f, 0.02f);
    // The zoom is taken back before the sensitivity is halved; otherwise both would count and give
    // 0.3 * 0.5 = 0.15.
    view.ClearCustomWorldFOV(true);
    look.SetSensitivityMod(0.5f);
    EXPECT_NEAR(turned() / usual, 0.5f, 0.02f);
}

TEST_F(MotionTest, HandsHaveTheirOwnFieldOfView) {
    auto& view = *body->Get<CameraSystem::CameraFOVHandler>();
    const auto& camera = *view.WorldCamera();
    const float usual = camera.handsFieldOfView;
    view.SetCustomOverlayFOV(0.5f, 5);
    Frames(2);
    EXPECT_GT(camera.handsFieldOfView, usual * 0.7f) << "softly";
    Play(2);
    EXPECT_NEAR(camera.handsFieldOfView, usual * 0.5f, 0.1f);
    // With a single argument the value is the angle itself and applies at once, while the call
    // above took a share of the usual angle and moved there softly. The earlier change must not
    // pull it away from 40 afterwards.
    view.SetCustomOverlayFOV(40);
    EXPECT_EQ(camera.handsFieldOfView, 40);
    Play(0.5f);
    EXPECT_NEAR(camera.handsFieldOfView, 40, 0.1f);
    view.ClearCustomOverlayFOV(true);
    EXPECT_EQ(camera.handsFieldOfView, view.BaseOverlayFOV());
}

TEST_F(MotionTest, PlayerCanJumpTwiceOnlyWhileDoubleJumpIsOn) {
    auto& springs = Engine::Scenes::Add("springs").Add<ToggleDoubleJumpBehaviour>();
    const auto highest = [&] {
        float top = 0;
        for (int i = 0; i < 100; ++i) {
            // Each press lasts one frame, so the one on frame 15 is a new press, made in the air.
            // With double jump off it must add nothing to the height.
            if (i == 0 || i == 15) input->m_JumpInputValue.Press(true);
            Frames(1);
            input->m_JumpInputValue.Press(false);
            top = std::max(top, body->Position().y);
        }
        return top;
    };
    const float once = highest();
    EXPECT_GT(once, 0.5f);
    springs.ToggleDoubleJump(*body->Get<Character>());
    EXPECT_GT(highest(), once + 0.4f);
    springs.ToggleDoubleJump(*body->Get<Character>());
    EXPECT_NEAR(highest(), once, 0.05f);
}

TEST_F(MotionTest, ASlideCanBeSteered) {
    const auto slide = [&](float aside) {
        input->ResetAllInputs();
        // Starting from the origin without rotation makes x the sideways direction, so the body's
        // x is how far the slide was steered.
        body->Get<ICharacterMotor>()->Teleport({0, 0.01f, 0}, Engine::NoRotation);
        input->SetMovement({0, 1});
        input->m_RunInputValue.Press(true);
        Play(1.5f);
        input->m_CrouchInputValue.Press(true);
        Frames(2);
        EXPECT_EQ(motion->ActiveStateType(), MotionStateType::Slide);
        input->SetMovement({aside, 0});
        Play(0.4f);
        const float way = body->Position().x;
        input->m_CrouchInputValue.Press(false);
        input->m_RunInputValue.Press(false);
        input->SetMovement({0, 0});
        Play(3);
        return way;
    };
    EXPECT_NEAR(slide(0), 0, 0.02f);
    EXPECT_GT(slide(1), 0.3f);
}

TEST_F(MotionTest, MotionMixerCombinesLayersAroundItsPivot) {
    struct Layer : Engine::Component, IMixedMotion {
        Vec3 shift{0};
        Quat turn = Engine::NoRotation;
        Vec3 Position() const override { return shift; }
        Quat Rotation() const override { return turn; }
        void FixedStepTransform(float) override {}
        void FrameStepTransform(float) override {}
    };
    auto& object = Engine::Scenes::Add("mixed");
    auto& mixer = object.Add<MotionMixer>();
    mixer.m_TargetTransform = object;
    auto& turned = object.Add<Layer>();
    auto& moved = object.Add<Layer>();
    turned.turn = Engine::FromEuler({0, 90, 0});
    moved.shift = {1, 0, 0};
    // Order counts: turned comes first and swings the shift (1, 0, 0) round to (0, 0, -1). Adding
    // it again must neither move it behind the other layer, which would leave (1, 0, 0), nor make
    // it count twice.
    for (auto* layer : {&turned, &moved, &turned}) mixer.AddMixedMotion(*layer);
    Frames(1);
    ExpectNear(object.LocalPosition(), {0, 0, -1});
    mixer.m_PivotPosition = {0, 0, 1};
    mixer.RemoveMixedMotion(moved);
    Frames(1);
    // Only the quarter turn is left. Around the pivot it gives (0, 0, 1) - (1, 0, 0) = (-1, 0, 1);
    // counted twice, it would give (0, 0, 2).
    ExpectNear(object.LocalPosition(), {-1, 0, 1});
}

}  // namespace
}  // namespace Trekmont
