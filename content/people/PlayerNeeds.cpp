/*
 * Gives the player health, energy, hunger and thirst, in a quiet form where nothing runs down and
 * in a full form with stamina, fall damage, death and sleep. An object gets one form or the other,
 * since both add the same managers. The full form already includes sleep. Parts of it look up the
 * head and the eyes by name, so the player's body must be there first.
 */
#include "content/people/PlayerNeeds.h"

#include <memory>

#include "engine/audio/AudioClip.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"
#include "framework/Audio/HumanSoundsManager.h"
#include "framework/Audio/StandardSound.h"
#include "framework/Movement/CharacterJumpBlocker.h"
#include "framework/Movement/CharacterRunBlocker.h"
#include "framework/Movement/CharacterVelocityHandler.h"
#include "framework/Sleeping/CharacterSleepEffects.h"
#include "framework/Sleeping/CharacterSleepHandler.h"
#include "framework/Sleeping/LerpSleepModule.h"
#include "framework/Vitals/CharacterVitalModule.h"
#include "framework/Vitals/FallDamageHandler.h"
#include "framework/Vitals/HealthManager.h"
#include "framework/Vitals/PlayerDeathHandler.h"
#include "framework/Vitals/RigidbodyDeathModule.h"
#include "framework/Vitals/StaminaController.h"
#include "legacy/Game/Managers/WakeUpNotifier.h"

namespace Velmora {
namespace {

using Engine::SceneObject;
using Trekmont::MotionStateType;

// The rate is given per minute and stored per second: 6 becomes 0.1, and hunger that starts at 75
// is used up after 12.5 minutes.
template <class Need>
void AddNeed(SceneObject& object, float start, float lostPerMinute) {
    auto& need = object.Add<Need>();
    need.m_InitialValue = start;
    need.m_DepletionSpeed = lostPerMinute / 60;
    need.m_Damage = 0.8f;
    // Worked out, two needs give back 0.6 while the third takes 0.8, so health still sinks by 0.2.
    // Keep twice this value below the damage.
    need.m_HealthRestore = 0.3f;  // two needs that are well met don't make up for one that isn't
    need.m_HealValueThreshold = 60;
}

// Makes a new sound each time, so the same clip can have its own volume in each place: breath is
// 0.6 when exhausted and 0.4 when asleep.
std::shared_ptr<Trekmont::ISound> Sound(const char* clip, float volume) {
    auto sound = std::make_shared<Trekmont::StandardSound>();
    sound->m_Clips = Engine::AudioClip::LoadTakes(clip);
    sound->m_Volume = volume;
    return sound;
}

void AddSounds(SceneObject& object) {
    using enum MotionStateType;
    auto& sounds = object.Add<Trekmont::HumanSoundsManager>();
    sounds.m_Motions = {{Jump, Sound("leap", 0.5f), nullptr, nullptr}, {Slide, Sound("slide", 0.7f), nullptr, nullptr}};
    auto& damage = sounds.m_Damage;
    // A player who is hurt again hears both: together they stay below what loudspeakers can do.
    damage.GenericDamageAudio = damage.FallDamageAudio = damage.DeathAudio = Sound("hurt", 0.65f);
    damage.HeartbeatAudio = Sound("heartbeat", 0.4f);
    sounds.m_Stamina.BreathingHeavyAudio = Sound("breath", 0.6f);
}

// Prepares a second head with weight and a collider, which can drop and roll when the player dies.
void AddDeath(SceneObject& object) {
    auto& head = object.AddChild("fallen head");
    head.SetLayer(Engine::Layers::Player);
    head.Add<Engine::SphereCollider>().SetRadius(0.18f);
    head.Add<Engine::Rigidbody>().SetMass(4);
    // Asleep until it is needed; an active one would fall out of the living player at once.
    head.SetActive(false);
    auto& effects = object.Add<Trekmont::RigidbodyDeathModule>();
    // The head that AddBody() made. The new one has a name of its own so that the two aren't
    // confused here.
    effects.m_CharacterView = object.Find("head");
    effects.m_HeadRigidbody = head.Get<Engine::Rigidbody>();
    using enum Trekmont::PlayerDeathHandler::ItemDropType;
    object.Add<Trekmont::PlayerDeathHandler>().m_ItemDropType = Equipped;
}

}  // namespace

// With a loss of 0 the needs stay at 100, and health can't run out in any case.
void AddQuietNeeds(SceneObject& object) {
    object.Add<Trekmont::HealthManager>().isImmortal = true;
    AddNeed<Trekmont::EnergyManager>(object, 100, 0);
    AddNeed<Trekmont::HungerManager>(object, 100, 0);
    AddNeed<Trekmont::ThirstManager>(object, 100, 0);
}

void AddNeeds(SceneObject& object) {
    using enum MotionStateType;
    object.Add<Trekmont::HealthManager>();
    AddNeed<Trekmont::EnergyManager>(object, 85, 3);
    AddNeed<Trekmont::HungerManager>(object, 75, 6);
    AddNeed<Trekmont::ThirstManager>(object, 80, 9);

    auto& stamina = object.Add<Trekmont::StaminaController>();
    stamina.m_DefaultState.ChangeRatePerSec = 0.2f;
    // Running costs 0.075 a second against a normal gain of 0.2, so one second of rest pays for
    // about 2.7 seconds of running. Airborne is listed with zeroes because otherwise the player
    // would recover in mid-jump.
    stamina.m_StaminaStates = {{Run, 0, 0, -0.075f}, {Slide, -0.05f, 0, 0}, {Jump, -0.1f, 0, 0}, {Airborne, 0, 0, 0}};
    stamina.m_RegenerationPause = 1.5f;
    object.Add<Trekmont::MovementSystem::CharacterRunBlocker>();
    object.Add<Trekmont::MovementSystem::CharacterJumpBlocker>();
    object.Add<Trekmont::MovementSystem::CharacterVelocityHandler>();

    auto& falls = object.Add<Trekmont::FallDamageHandler>();
    // Under the athletic body's gravity of 18, this speed is reached after a drop of 9 × 9 / 36 =
    // 2.25 metres.
    falls.m_MinFallSpeed = 9;  // from the cabin's eaves
    AddSounds(object);
    AddDeath(object);
    AddSleep(object);
}

void AddSleep(SceneObject& object) {
    auto& sleep = object.Add<Trekmont::CharacterSleepHandler>();
    // Set before the sums below, which read it. It is the length of the night as the player sits
    // through it, not the hours slept.
    sleep.m_SleepDuration = 7;
    auto& effects = object.Add<Trekmont::CharacterSleepEffects>();
    effects.m_HealthIncreasePerHour = 4;
    // Counted by hours slept: eight of them bring back 80 energy and 32 health.
    effects.m_EnergyIncreasePerHour = 10;
    effects.m_SleepMotionState.Headbob = {.PositionAmplitude = {0, 0.01f, 0}};
    // The evening fades while he lies down; the colours are back by the morning.
    const float fallingAsleep = sleep.m_GoToSleepDuration + sleep.m_SleepDelay;
    // The curve runs from 0 to 1 over the whole effect, so its peak is given as a share. If
    // falling asleep took 3, the whole would be 10 and the peak would come at 0.3, just as sleep
    // begins.
    const float whole = fallingAsleep + sleep.m_SleepDuration;
    const Engine::Curve night{{{0, 0}, {fallingAsleep / whole, 4}, {1, 0}}};
    effects.m_SleepEffects = {.Duration = whole,
                              .ExposureEffect = {true, -0.8f, night},
                              .SaturationEffect = {true, -0.45f, night},
                              .VignetteEffect = {true, 0.45f, night},
                              .ChromaticAberationEffect = {}};
    effects.m_SleepingSounds = {Sound("breath", 0.4f)};
    object.Add<Hollwick::WakeUpNotifier>();
    // FindDeep, because the eyes are inside the head and not directly below the object.
    object.AddChild("sleeping view").Add<Trekmont::LerpSleepModule>().m_Camera = object.FindDeep("eyes");
}

}  // namespace Velmora
