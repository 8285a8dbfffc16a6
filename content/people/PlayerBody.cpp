/*
 * Assembles the player's first-person body out of framework components and sets their numbers. The
 * plain body is built first; the athletic one is that same body with some values replaced and more
 * movement states added, so it depends on the components and list order the plain one leaves
 * behind. Movement acts on the object itself, while the view hangs below it as a head with eyes
 * inside. The references returned point to children of the object, and are good only while these
 * exist.
 */
#include "content/people/PlayerBody.h"

#include "engine/physics/CharacterController.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "framework/Audio/AudioPlayer.h"
#include "framework/Audio/FootstepsManager.h"
#include "framework/Camera/CameraEffectsHandler.h"
#include "framework/Camera/CameraFOVHandler.h"
#include "framework/Camera/CameraHeightController.h"
#include "framework/Camera/CameraMotionHandler.h"
#include "framework/Camera/CameraShakeHandler.h"
#include "framework/Camera/PlayerLookHandler.h"
#include "framework/Camera/PlayerLookInput.h"
#include "framework/Interaction/InteractionHandler.h"
#include "framework/Motion/MotionMixer.h"
#include "framework/Movement/CharacterAirborneState.h"
#include "framework/Movement/CharacterControllerMotor.h"
#include "framework/Movement/CharacterCrouchState.h"
#include "framework/Movement/CharacterIdleState.h"
#include "framework/Movement/CharacterJumpState.h"
#include "framework/Movement/CharacterRunState.h"
#include "framework/Movement/CharacterSlideState.h"
#include "framework/Movement/CharacterWalkState.h"
#include "framework/Movement/PlayerMotionController.h"
#include "framework/Movement/PlayerMotionInput.h"
#include "framework/_Core/CursorLocker.h"
#include "framework/_Core/CustomActionManager.h"
#include "framework/_Core/ObjectDropHandler.h"
#include "framework/_Core/Player.h"
#include "framework/_Core/PlayerPauseHandler.h"
#include "settings/FollowsFeelSettings.h"

namespace Velmora {
namespace {

using Engine::SceneObject;
using Engine::Vec3;
using Trekmont::MotionStateType;
using namespace Trekmont::CameraSystem;
using namespace Trekmont::MovementSystem;

// One speed for all directions, so walking backwards or sideways is no slower. Speed and step
// belong together: 3.2 with steps of 1.45 makes about 2.2 steps a second, and 6 with 2.05 about
// 2.9.
void SetPace(CharacterGroundedState& state, float speed, float step) {
    state.m_ForwardSpeed = state.m_SideSpeed = state.m_BackSpeed = speed;
    state.m_StepLength = step;
}

// With an empty shift and turn the state has no bob of its own, but it is still there to carry
// other effects, such as the push on entering a slide.
CameraMotionState Bob(MotionStateType type, Vec3 shift, Vec3 turn) {
    CameraMotionState state;
    state.StateType = type;
    state.Headbob = {.PositionAmplitude = shift, .RotationAmplitude = turn};
    return state;
}

// Two nodes keep two kinds of movement apart: looking around and changes of height act on the
// head, bobbing and jolts on the eyes inside it. On a single node they would overwrite each other,
// and whatever is fixed to the head would sway as well.
PlayerBody AddHead(SceneObject& object) {
    constexpr float EyeHeight = 1.65f;
    auto& head = object.AddChild("head");
    head.SetLocalPosition({0, EyeHeight, 0});
    head.Add<CameraHeightController>();
    auto& eyes = head.AddChild("eyes");
    auto& camera = eyes.Add<Engine::Camera>();

    auto& look = object.Add<Trekmont::PlayerLookHandler>();
    // The look is split: the head takes the X part and the whole object the Y part, so the body
    // faces where the player looks and walking forward follows the view.
    look.m_XTransform = head;
    look.m_YTransform = object;
    look.m_Smoother.m_SmoothSteps = 4;  // a hundredth of a second behind the hand, at any frame rate
    look.m_FOVCamera = camera;
    object.Add<Trekmont::InputSystem::PlayerLookInput>();

    auto& mixer = object.Add<Trekmont::MotionMixer>();
    // Everything that goes through the mixer ends up on the eyes, and so leaves the head's aim
    // alone.
    mixer.m_TargetTransform = eyes;
    auto& motion = object.Add<CameraMotionHandler>();
    motion.m_MotionMixer = mixer;
    // The view is lowest when a foot comes down.
    motion.m_States = {Bob(MotionStateType::Idle, {}, {}),
                       Bob(MotionStateType::Walk, {0.007f, -0.011f, 0}, {0.10f, 0.08f, 0.16f})};
    // Starts at 5, like the threshold of the landing sound in AddBody(). Change both together, or
    // a landing will be seen and not heard.
    motion.m_FallImpact = {
        .FallImpactRange = {5, 14}, .PositionForce = {{0, -0.9f, 0}, 4}, .RotationForce = {{24, 0, 5}, 4}};
    object.Add<CameraFOVHandler>().m_WorldCamera = camera;
    object.Add<Trekmont::CameraEffectsHandler>();
    return {head, eyes};
}

}  // namespace

PlayerBody AddBody(SceneObject& object) {
    constexpr float AtOnce = 1000;
    object.SetLayer(Engine::Layers::Player);
    // AddHead() adds the next child, so this line has to stay above it.
    object.AddChild("feet");  // the first child's place is what is saved
    const auto body = AddHead(object);

    object.Add<Engine::CharacterController>().SetRadius(0.25f);
    auto& motor = object.Add<CharacterControllerMotor>();
    motor.m_Gravity = 9.81f;
    object.Add<PlayerMotionInput>();
    object.Add<PlayerMotionController>();
    object.Add<CharacterIdleState>();
    auto& walk = object.Add<CharacterWalkState>();
    SetPace(walk, 3.2f, 1.45f);
    // So large a rate that the walk gains and loses its full speed with practically no run-up or
    // gliding.
    walk.m_Acceleration = walk.m_Damping = AtOnce;
    object.Add<CharacterAirborneState>();

    auto& player = object.Add<Trekmont::Player>();
    player.m_View = body.eyes;
    player.m_Faction = Trekmont::CharacterFaction::Player;
    object.Add<Trekmont::PlayerPauseHandler>();
    // The eyes sway with every breath: at a thing's edge the hand would be on it one moment and beside it the next.
    auto& hand = object.Add<Trekmont::InteractionHandler>();
    hand.m_View = body.head;
    hand.m_LayerMask &= ~Engine::MaskOf(Engine::Layers::TransparentFx);  // it reaches through what he walks through
    object.Add<Trekmont::CustomActionManager>();
    object.Add<Trekmont::CursorLocker>();
    // Dropped things and the player's sounds start from the head as well, clear of the sway of the
    // eyes.
    object.Add<Trekmont::ObjectDropHandler>().m_DropTransform = body.head;
    object.Add<Trekmont::AudioPlayer>().m_PlayRoot = body.head;
    auto& steps = object.Add<Trekmont::FootstepsManager>();
    steps.m_VolumeMultipliers = {{MotionStateType::Walk, 0.5f}};
    steps.m_FallImpactThreshold = 5;  // sitting down is no fall
    object.Add<Tunewell::FollowsFeelSettings>();
    return body;
}

// Gives the object a whole body itself, so AddBody() must not be called on it before. The pointers
// from Get() are used unchecked because AddBody() has just added those components.
PlayerBody AddAthleticBody(SceneObject& object) {
    using enum MotionStateType;
    const auto body = AddBody(object);
    // Nearly twice the plain body's 9.81, so jumps are shorter and snappier and a fall gains speed
    // faster. The fall speed at which the player gets hurt has to be judged against this value.
    object.Get<CharacterControllerMotor>()->m_Gravity = 18;
    auto& walk = *object.Get<CharacterWalkState>();
    // These replace the immediate start and stop of the plain body: outdoors the walk builds up
    // and runs out.
    walk.m_Acceleration = 11;
    walk.m_Damping = 13;
    auto& run = object.Add<CharacterRunState>();
    SetPace(run, 6, 2.05f);
    run.m_Acceleration = 7;
    auto& crouch = object.Add<CharacterCrouchState>();
    SetPace(crouch, 1.7f, 1.1f);
    crouch.m_Acceleration = 9;
    object.Add<CharacterSlideState>();
    object.Add<CharacterJumpState>();

    auto& motion = *object.Get<CameraMotionHandler>();
    // The front state is Idle because AddBody() lists it first; with another order the slow drift
    // would go to another movement.
    motion.m_States.front().Noise = {.Enabled = true, .NoiseSpeed = 0.4f, .RotationAmplitude = {0.09f, 0.07f, 0.05f}};
    motion.m_States.push_back(Bob(Run, {0.022f, -0.030f, 0}, {0.35f, 0.25f, 0.55f}));
    motion.m_States.push_back(Bob(Crouch, {0.010f, -0.012f, 0}, {0.10f, 0.10f, 0.35f}));
    motion.m_States.push_back(Bob(Slide, {}, {}));
    // Meant for the slide, so it must directly follow the line that appends that state.
    motion.m_States.back().EnterForce = {{-3, 0, 5}, 6};
    motion.m_States.push_back(Bob(Airborne, {}, {}));
    motion.m_Sway.StrafeRotationSway = {0, 0, -0.035f};
    // Lowered together with the footsteps' threshold below, which is 2.5 too, so that small
    // landings are both felt and heard.
    motion.m_FallImpact.FallImpactRange = {2.5f, 12};
    // Factors on the normal field of view: at 70 degrees, running widens it to about 76, and
    // crouching narrows it to about 68.
    object.Get<CameraFOVHandler>()->m_WorldFOVStates = {
        {}, {Run, 1.09f, 6}, {Slide, 1.12f, 8}, {Crouch, 0.97f, 6}, {Airborne, 1.03f, 3}};
    auto& shake = object.Add<Trekmont::CameraShakeHandler>();
    // The same mixer as the bob, so a blow's shake is blended with the movement of the eyes and
    // doesn't replace it.
    shake.m_MotionMixer = object.Get<Trekmont::MotionMixer>();
    shake.m_GetHitShake = {.PositionAmplitude = {0.05f, 0.04f, 0},
                           .RotationAmplitude = {1.2f, 0.8f, 1.5f},
                           .Duration = 0.45f,
                           .Speed = 26};

    auto& steps = *object.Get<Trekmont::FootstepsManager>();
    // Replaces the whole list from AddBody(), which is why walking is named again.
    steps.m_VolumeMultipliers = {{Walk, 0.55f}, {Run, 1}, {Crouch, 0.22f}};
    steps.m_FallImpactThreshold = 2.5f;
    return body;
}

}  // namespace Velmora
