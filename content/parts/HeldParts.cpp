/*
 * Assembles what the player holds: a swaying pivot below the item, a grip below that, and hands
 * and models below the grip. AddGrip comes first, since its result is the parent for the rest.
 * Motion acts on the pivot, while the moves for taking up and putting away belong to the grip, so
 * the two add up. All arms share one material, which DressArms rewrites in place.
 */
#include "content/parts/HeldParts.h"

#include <algorithm>
#include <cmath>
#include <string>

#include "content/data/Palette.h"
#include "content/furniture/Props.h"
#include "engine/audio/AudioClip.h"
#include "engine/render/Material.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "framework/Audio/DelayedSoundRandom.h"
#include "framework/Motion/MotionMixer.h"
#include "framework/Wieldables/FPWieldableMotion.h"
#include "framework/Wieldables/FPWieldablePoses.h"
#include "framework/Wieldables/FPWieldableRecoil.h"
#include "framework/Wieldables/Wieldable.h"
#include "framework/Wieldables/WieldableCameraFOV.h"

namespace Velmora::HeldParts {

using Engine::SceneObject;
using Engine::Vec3;
using Trekmont::MotionStateType;
using namespace Trekmont::WieldableSystem;

namespace {

// The first pair is the steady pose of a state, the second how far it bobs about that pose.
FPWieldableMotionState Way(MotionStateType type, Vec3 shift, Vec3 turn, Vec3 bobShift, Vec3 bobTurn) {
    FPWieldableMotionState state;
    state.StateType = type;
    state.Offset = {shift, turn};
    state.Bob = {bobShift, bobTurn};
    return state;
}

/// Only the held item moves, never the view itself, which is calmer for the eye.
void AddWeight(SceneObject& item, float kilograms) {
    using enum MotionStateType;
    auto& motion = item.Add<FPWieldableMotion>();
    motion.m_States = {
        Way(Idle, {}, {}, {}, {}),
        Way(Walk, {0, -1, -1}, {}, {1.6f, 1.2f, 0.4f}, {2.5f, 3, 4}),
        Way(Run, {-3, -8, -4}, {9, -5, 7}, {4, 3.5f, 1}, {8, 9, 10}),
        Way(Crouch, {-2, 2, -3}, {0, 0, 4}, {1.6f, 1, 0}, {2, 2, 5}),
        Way(Slide, {-5, -3, -4}, {4, -6, 14}, {}, {}),
        Way(Airborne, {0, 2, -1}, {-3, 0, 2}, {}, {}),
    };
    // Heavier items get softer springs. One kilogram gives 90 and 10; four kilograms would give 2,
    // are held at 1.6, and get 56.25 and 6.25. Below 0.49 and above 2.56 kilograms the weight
    // changes nothing more.
    const float slowness = std::clamp(std::sqrt(kilograms), 0.7f, 1.6f);
    // The springs and noise are written into the states just listed, so this has to come after the
    // assignment.
    for (auto& state : motion.m_States) {
        state.PositionSpring = state.RotationSpring = {Vec3(90 / slowness), Vec3(10 / slowness)};
        state.Noise = {.Enabled = true,
                       .NoiseSpeed = 0.5f,
                       .PositionAmplitude = {0.9f, 1.2f, 0.4f},
                       .RotationAmplitude = {0.7f, 0.6f, 0.5f}};
    }
    motion.m_Sway = {.LookPositionSway = {0.9f, 0.9f, 0.2f},
                     .LookRotationSway = {1.8f, -1.8f, -1.2f},
                     .StrafePositionSway = {-0.8f, 0.2f, 0.35f},
                     .StrafeRotationSway = {0.4f, 0.8f, -2.5f},
                     .FallSway = {0.35f, 0}};
    motion.m_ViewOffset.PositionForce.Force = {0, -3, -4};
    motion.m_RetractionOffset.PositionForce.Force = {2, -5, -14};
    motion.m_RetractionOffset.RotationForce.Force = {-9, 0, 0};
    motion.m_FallImpactForce = {{{0, -12, 0}, 4}, {{7, 0, 2}, 4}};
    motion.m_Steps = {{{{{0, -0.25f, 0}, 3}, {{4, 0, 1}, 3}}, Walk}, {{{{0, -0.6f, 0}, 3}, {{9, 0, 3}, 3}}, Run}};
}

/// One for all arms.
const std::shared_ptr<Engine::Material>& ArmCloth() {
    // A copy, because DressArms writes into its slots while held models use the same colours from
    // Cloth and must keep theirs.
    static const auto cloth = Cloth("coral", "cream")->Copy();
    return cloth;
}

}  // namespace

SceneObject& AddGrip(SceneObject& item, Vec3 place, Vec3 turn, float kilograms) {
    constexpr Vec3 Down{0.06f, -0.55f, -0.10f}, Tilted{48, 0, 14};
    auto& swaying = item.AddChild("swaying");
    auto& mixer = item.Add<Trekmont::MotionMixer>();
    mixer.m_TargetTransform = swaying;
    // Turning about the hand's place and not about the eyes keeps the grip from swinging through a
    // wide arc. It has to match the grip's local position below.
    mixer.m_PivotPosition = place;
    AddWeight(item, kilograms);
    item.Add<FPWieldableRecoil>();
    item.Add<WieldableCameraFOV>().m_OverlayFOV = 69;  // running opens the view, but doesn't shrink the hands

    auto& grip = swaying.AddChild("grip");
    grip.SetLocalPosition(place);
    grip.SetLocalEuler(turn);
    // Equipping starts low and tilted, goes slightly past the resting pose at 0.26 and settles by
    // 0.42. Holstering ends at 0.3, the duration that MakeDrawable sets, so change the two
    // together.
    grip.Add<FPWieldablePoses>().m_Moves = {
        {"On Equip", {{0, Down, Tilted}, {0.26f, {0, 0.012f, 0}, {-4, 0, 0}}, {0.42f}}, {}},
        {"On Holster", {{0.3f, Down, Tilted}}, {}},
    };
    return grip;
}

void DressArms(std::string_view sleeves, std::string_view cuffs) { DressArms(*Cloth(sleeves, cuffs)); }

// Changes the one shared material, so arms that are already built take the new colours, too.
void DressArms(const Engine::Material& top) { ArmCloth()->slots = top.slots; }

SceneObject& AddHeldModel(SceneObject& parent, std::string_view model, Vec3 place, Vec3 turn) {
    // The folder in the model's name decides: hands get the shared arm material, everything else
    // the fixed colours.
    const bool isHand = model.starts_with("hands/");
    auto& object = AddModel(parent, model, place, 0, isHand ? ArmCloth() : Cloth("coral", "cream"));
    // AddModel knows only a yaw, so the full turn replaces it here.
    object.SetLocalEuler(turn);
    object.Get<Engine::MeshRenderer>()->inHands = true;
    return object;
}

SceneObject& AddHand(SceneObject& grip, Hand hand, Forearm forearm, Vec3 place, Vec3 turn) {
    const std::string side = hand == Hand::Right ? "hands/right" : "hands/left";
    // The low forearm is a mesh of its own: a left hand with it loads "hands/left_low".
    return AddHeldModel(grip, forearm == Forearm::Low ? side + "_low" : side, place, turn);
}

void MakeDrawable(Wieldable& weapon) {
    weapon.m_Equipping.Sounds = {Sound("weapon_up", 0.6f)};
    weapon.m_Holstering.Sounds = {Sound("weapon_away", 0.6f)};
    weapon.m_Holstering.Duration = 0.3f;
}

std::shared_ptr<Trekmont::ISound> Sound(const char* clip, float volume, float delay) {
    auto sound = std::make_shared<Trekmont::DelayedSoundRandom>();
    sound->m_Clips = Engine::AudioClip::LoadTakes(clip);
    sound->m_Volume = volume;
    sound->m_PitchJitter = 0.08f;
    sound->m_Delay = delay;
    return sound;
}

}  // namespace Velmora::HeldParts
