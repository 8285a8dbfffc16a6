/*
 * Builds the air rifle as it is held: the shooting parts on the item, and the models with their
 * effects under a grip. Sight and magazine can be swapped; each choice is a pair of parts, of
 * which one belongs to the bare rifle. The parts work together through named events: aiming,
 * shooting and reloading raise them, and the poses, the motion and the camera answer. The order in
 * the template at the end matters, since later steps look up what earlier ones have added.
 */
#include "content/camp/Items.h"
#include "content/camp/held/FirearmParts.h"
#include "content/camp/held/Held.h"
#include "content/data/Palette.h"
#include "content/furniture/Props.h"
#include "content/parts/HeldParts.h"
#include "content/screens/Crosshair.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Rigidbody.h"
#include "engine/render/Material.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Model.h"
#include "framework/Effects/ParticleBurst.h"
#include "framework/Events/TMQEventHandler.h"
#include "framework/Wieldables/CharacterAimBlocker.h"
#include "framework/Wieldables/CharacterRayGenerator.h"
#include "framework/Wieldables/CharacterReloadBlocker.h"
#include "framework/Wieldables/FPWieldableMotion.h"
#include "framework/Wieldables/FPWieldablePoses.h"
#include "framework/Wieldables/Firearms/FPFirearmCartridge.h"
#include "framework/Wieldables/Firearms/FPFirearmCartridgeCorrector.h"
#include "framework/Wieldables/Firearms/FPFirearmPartsCorrector.h"
#include "framework/Wieldables/Firearms/Firearm.h"
#include "framework/Wieldables/Firearms/FirearmAdvancedTrigger.h"
#include "framework/Wieldables/Firearms/FirearmBasicRecoil.h"
#include "framework/Wieldables/Firearms/FirearmBasicTrigger.h"
#include "framework/Wieldables/Firearms/FirearmHitscanShooter.h"
#include "framework/Wieldables/Firearms/FirearmIndexBasedAttachmentsHandler.h"
#include "framework/Wieldables/Firearms/FirearmInventoryAmmo.h"
#include "framework/Wieldables/Firearms/FirearmItemBasedAttachmentsHandler.h"
#include "framework/Wieldables/Firearms/FirearmProgressiveReloader.h"
#include "framework/Wieldables/Firearms/FirearmScopedAimer.h"
#include "framework/Wieldables/Firearms/FirearmStandardReloader.h"
#include "framework/Wieldables/WieldableCameraHeadbob.h"
#include "framework/Wieldables/WieldableCameraRecoil.h"
#include "framework/Wieldables/WieldableObjectSpawnEffect.h"
#include "framework/Wieldables/WieldableRigidbodyEffect.h"

namespace Velmora::Held {
namespace {

using namespace HeldParts;
using namespace Trekmont::WieldableSystem;
using Engine::SceneObject;
using Engine::Vec3;
using FireMode = FirearmAdvancedTrigger::FireMode;

/// The keys on the right would hide it further aside.
constexpr float Beside = 0.055f;

// Stands for an attachment slot with no item in it; AddChanges pairs it with the rifle's own
// parts.
constexpr int Nothing = Trekmont::ItemDatabase::NullId;

/// Gone before the next shot.
const Engine::Template MuzzlePuff("muzzle puff", [](SceneObject& object) {
    auto& puff = object.Add<Trekmont::ParticleBurst>();
    puff.m_Mesh = Engine::Model::LoadMesh("woodland/rock_0");
    puff.m_Material = std::make_shared<Engine::Material>("puff");
    puff.m_Material->tint = {1, 0.95f, 0.82f, 0.75f};
    puff.m_Material->emission = {1, 0.8f, 0.5f, 0.35f};
    puff.m_Material->flat = 1;
    puff.m_InHands = true;
    puff.m_Size = 0.09f;
    puff.m_Speed = 1.1f;
    puff.m_Gravity = 0;
    // Shorter than the 0.2 seconds after which AddShotEffects takes the puff back, so it is not
    // cut off while it can be seen.
    puff.m_Duration = 0.16f;
});

/// A streak of light, or nobody would see the pellet fly.
const Engine::Template Tracer("flying pellet", [](SceneObject& object) {
    auto& pellet = object.Add<Trekmont::ParticleBurst>();
    pellet.m_Mesh = Engine::Model::LoadMesh("woodland/rock_0");
    pellet.m_Material = std::make_shared<Engine::Material>("tracer");
    pellet.m_Material->tint = {1, 0.93f, 0.66f, 1};
    pellet.m_Material->emission = {1, 0.75f, 0.35f};
    pellet.m_Material->flat = 1;
    // One piece without any spread: it flies straight along the direction it is spawned in.
    pellet.m_Count = 1;
    pellet.m_Size = 0.035f;
    pellet.m_Stretch = 30;
    pellet.m_Speed = 110;
    pellet.m_Spread = 0;
    pellet.m_Gravity = 0;
    // At 110 metres a second it gets about 44 metres far, and it is over before its recycling at
    // 0.5 seconds.
    pellet.m_Duration = 0.4f;
});

// Makes a template for something small that drops out of the rifle with a body of its own. `model`
// is kept as a bare pointer until the template is used, so pass a string literal.
Engine::Template Falling(const char* name, const char* model, Vec3 size, float kilograms) {
    return {name, [=](SceneObject& object) {
                AddModel(object, model, {}, 0, Cloth("coral", "cream"));
                object.Add<Engine::BoxCollider>().SetSize(size);
                object.Add<Engine::Rigidbody>().SetMass(kilograms);
            }};
}
const Engine::Template Cap = Falling("spent cap", "air_rifle/cap", {0.02f, 0.02f, 0.02f}, 0.01f);
const Engine::Template EmptyDrum = Falling("empty magazine", "air_rifle/magazine_lying", {0.08f, 0.07f, 0.08f}, 0.2f);

void AddShotEffects(SceneObject& rifle, FirearmHitscanShooter& shot) {
    using Effect = WieldableObjectSpawnEffect;
    auto& muzzle = rifle.AddChild("muzzle");
    muzzle.SetLocalPosition({0, 0.075f, 0.53f});
    // Shared by the puff and the tracer. `lasts` has to be longer than the duration of the burst
    // itself.
    const auto add = [&muzzle](const char* name, const Engine::Template& what, float lasts) -> Effect& {
        auto& effect = muzzle.AddChild(name).Add<Effect>();
        effect.m_Template = what;
        effect.m_SpawnRoot = muzzle;
        effect.m_SpawnDelay = 0;
        effect.m_RecycleDelay = lasts;
        return effect;
    };
    auto& puff = add("puff", MuzzlePuff, 0.2f);
    // The puff stays with the muzzle while the rifle moves, as it would otherwise hang in the air
    // beside it. The tracer is left without this setting.
    puff.m_RootFollowMode = Effect::RootFollowMode::Continuously;
    puff.m_RotationMode = Effect::RotationMode::Local;
    shot.m_MuzzleFlashEffect = puff;
    shot.m_TracerEffect = add("tracer", Tracer, 0.5f);

    auto& cap = rifle.AddChild("cap").Add<WieldableRigidbodyEffect>();
    cap.m_Template = Cap;
    cap.m_SpawnRoot = rifle;
    // A moment after the shot.
    cap.m_SpawnDelay = 0.05f;
    cap.m_PositionOffset = {-0.05f, 0.09f, 0.04f};
    cap.m_RotationOffset = {-35, -80, 0};  // up and to the left, past the bolt
    cap.m_Speed = 1.8f;
    cap.m_Spin = 20;
    cap.m_RecycleDelay = 4;
    cap.m_MaxPoolSize = 12;
    shot.m_CasingEffect = cap;
}

/// The left hand lets go of the empty one, out of sight.
WieldableRigidbodyEffect& AddDroppedMagazine(SceneObject& rifle) {
    auto& drop = rifle.AddChild("dropped magazine").Add<WieldableRigidbodyEffect>();
    drop.m_Template = EmptyDrum;
    drop.m_SpawnRoot = rifle;
    drop.m_SpawnDelay = 0;
    // Close to where AddReloadMoves takes the left hand: it rests at {0, 0.026, 0.285}, and Away
    // brings it to {-0.06, -0.394, 0.085}. Change both together.
    drop.m_PositionOffset = {-0.06f, -0.35f, 0.1f};
    drop.m_Speed = 0.4f;
    drop.m_Spin = 4;
    drop.m_RecycleDelay = 8;
    return drop;
}

// Has to run before AddShotEffects, which is given the shooter that is added here.
void AddShot(SceneObject& item) {
    auto& shot = Fit<FirearmHitscanShooter>(item);
    shot.m_MaxDistance = 60;
    shot.m_RayImpact = {.m_MaxDamage = 12, .m_MaxImpulse = 1.2f};
    shot.m_ShootAudio = Sound("air_shot", 0.9f);
    Fit<FirearmInventoryAmmo>(item).m_AmmoItem = Items::RoundsOf("Air rifle");
    Fit<FirearmBasicRecoil>(item);
}

void AddTriggers(SceneObject& item) {
    auto& single = Fit<FirearmBasicTrigger>(item);
    // Allows about four and a half single shots a second. The kick in AddMoves is over after 0.2
    // seconds, just before the next one can come.
    single.m_PressCooldown = 0.22f;
    auto& modes = item.Add<FirearmIndexBasedAttachmentsHandler>();
    modes.m_AttachmentIndexProperty = Items::FireMode;
    modes.m_AttachmentSwapSound = Sound("rifle_click", 0.5f);
    // The mode is stored as an index into this list: 0 is the single shot, then come 1 for three
    // shots, 2 for many and 3 for none. Reordering the list changes what a stored index means.
    modes.m_Configurations = {{{"General1", "Single shot"}, single}};
    for (const auto& [name, mode] : {std::pair{"Three shots", FireMode::Burst},
                                     {"Many shots", FireMode::FullAuto},
                                     {"No shots", FireMode::Safety}}) {
        // One trigger for each mode, all on the same item; the handler is what chooses between
        // them.
        auto& trigger = item.Add<FirearmAdvancedTrigger>();
        trigger.m_Firemode = mode;
        modes.m_Configurations.push_back({{"General1", name}, trigger});
    }
}

/// Without a magazine, pellet by pellet. After an interruption, those that are in stay in.
FirearmProgressiveReloader& AddLooseLoading(SceneObject& item) {
    auto& loose = Fit<FirearmProgressiveReloader>(item);
    // As many as AddLastRounds has places for on the stock, so a full loose load can be shown
    // there completely.
    loose.m_MagazineSize = 4;
    // The first pellet into an empty rifle is loaded like the others, with a longer time of its
    // own.
    loose.m_EmptyReloadType = FirearmProgressiveReloader::ReloadType::Progressive;
    loose.m_EmptyReloadDuration = 0.4f;
    loose.m_ReloadStartDuration = loose.m_ReloadLoopDuration = 0.27f;
    loose.m_EmptyReloadSounds = {Sound("rifle_load", 0.8f, 0.15f)};
    loose.m_ReloadLoopSounds = {Sound("rifle_click", 0.4f)};
    loose.m_ReloadEndSounds = {Sound("rifle_click", 0.8f)};
    return loose;
}

FirearmStandardReloader& AddMagazine(SceneObject& rifle) {
    // AddReloadMoves looks this model up as the rifle's child "magazine", so AddChanges has to
    // come before AddMoves.
    auto& drum = FitWith<FirearmStandardReloader>(AddHeldModel(rifle, "air_rifle/magazine", {0, 0.02f, 0.125f}));
    drum.m_MagazineSize = 16;
    // Only a reload from empty drops the old drum; otherwise the hand takes it along.
    drum.m_EmptyReloadEffect = AddDroppedMagazine(rifle);
    // These two durations are repeated as numbers in AddReloadMoves. If they drift apart, the
    // hands finish before or after the rifle is loaded.
    drum.m_ReloadDuration = 1.1f;
    drum.m_EmptyReloadDuration = 1.5f;
    drum.m_ReloadSounds = {Sound("rifle_load", 0.8f, 0.15f)};
    drum.m_EmptyReloadSounds = {Sound("rifle_load", 0.8f, 0.15f), Sound("rifle_click", 0.8f, 1.25f)};
    return drum;
}

/// Parts from the pack are fitted where they belong; without them, the rifle uses its own.
void AddChanges(SceneObject& item, SceneObject& rifle) {
    // The rifle's own sight, and the aimer it starts with. The scope sits at the very same place,
    // so the two replace each other.
    auto& barrel = FitWith<FirearmBasicAimer>(AddHeldModel(rifle, "air_rifle/rear_sight", {0, 0.088f, 0.10f}));
    barrel.m_AttachOnStart = true;
    // Both aimers raise the same event, so the moves and the camera need not know which sight is
    // fitted.
    barrel.m_AimEvent = "On Aim";
    SetAim(barrel, 0.75f);
    barrel.m_AimShootSpread = 0.35f;
    barrel.m_AimCrosshairIndex = Crosshairs::OfGuns;
    auto& scope = FitWith<FirearmScopedAimer>(AddHeldModel(rifle, "air_rifle/scope", {0, 0.088f, 0.10f}));
    scope.m_AimEvent = "On Aim";
    SetAim(scope, 0.3f);
    scope.m_AimShootSpread = 0.08f;
    scope.m_AimCrosshairIndex = Crosshairs::None;  // it has its own
    // As long as the rifle takes to reach the eye in AddMoves, so the round view opens when the
    // move is done.
    scope.m_ScopeEnableDelay = 0.2f;
    // The whole rifle goes, not just the scope's model, as it would otherwise stand in the
    // magnified picture.
    scope.m_ObjectToDisable = rifle;

    auto& loose = AddLooseLoading(item);
    auto& drum = AddMagazine(rifle);
    auto& changes = item.Add<FirearmItemBasedAttachmentsHandler>();
    changes.m_AttachmentSwapSound = Sound("rifle_click", 0.8f);
    // From the item property that names the slot, to the item in it, to the part that works then.
    // A further sight or magazine needs its own pair here.
    changes.m_Configurations = {{Items::Sight, {{Nothing, barrel}, {Items::IdOf("Scope"), scope}}},
                                {Items::Magazine, {{Nothing, loose}, {Items::IdOf("Magazine"), drum}}}};
}

/// The drum goes away with the left hand, and comes back full.
void AddReloadMoves(FPWieldablePoses& poses, SceneObject& rifle, SceneObject& left) {
    constexpr Vec3 Tilted{-14, -16, -34}, Shown{-0.02f, 0.09f, 0.02f};
    // Offsets of the left hand from its resting place, in the rifle's space. AtDrum brings it from
    // z 0.285 to 0.119, next to the drum at 0.125.
    constexpr Vec3 AtDrum{0, -0.046f, -0.166f}, Away{-0.06f, -0.42f, -0.20f}, Below{0, -0.108f, -0.172f};
    auto& drum = *rifle.Find("magazine");
    auto& moves = poses.m_Moves;
    for (const auto& [event, lasts] : {std::pair{"On Reload", 1.1f}, {"On Empty Reload", 1.5f}}) {
        // Zero for a plain reload and 0.4 for one from empty. The hand is back below the rifle at
        // 0.56 or at 0.96 seconds; everything before that runs alike.
        const float pause = lasts - 1.1f;  // an empty one is looked into first
        // A key with nothing but a time leads back to rest, here right at the end of the reload.
        moves.push_back({event, {{0.2f, Shown, Tilted}, {lasts - 0.25f, Shown, Tilted}, {lasts}}, rifle});
        moves.push_back({event,
                         {{0.16f, AtDrum},
                          {0.34f, Away},
                          {0.56f + pause, Below, {8, 0, 0}},
                          {0.70f + pause, Below, {8, 0, 0}},
                          {0.80f + pause, AtDrum},
                          {1.05f + pause}},
                         left});
        // The drum takes the hand's path less AtDrum, at the same times, so the grip on it does
        // not slip. At 0.34 seconds that is {-0.06, -0.374, -0.034}. A new key for the hand needs
        // its twin here.
        moves.push_back({event,
                         {{0.16f},
                          {0.34f, Away - AtDrum},
                          {0.56f + pause, Below - AtDrum, {8, 0, 0}},
                          {0.70f + pause, Below - AtDrum, {8, 0, 0}},
                          {0.80f + pause}},
                         drum});
    }
    // For loading pellet by pellet, whose length is not known beforehand: the rifle stays tilted
    // until the end event brings it back.
    moves.push_back({"On Reload Start", {{0.2f, Shown, Tilted}}, rifle});
    // All three parts are listed, so each comes to rest whichever of the moves it was in.
    for (auto* part : {&rifle, &left, &drum}) moves.push_back({"On Reload End", {{0.3f}}, *part});
}

// The cartridge part gets the renderer and not the object, so a spent round only stops being drawn
// and keeps its place.
const Engine::Template LoadedCap("loaded cap", [](SceneObject& object) {
    auto& cap = AddHeldModel(object, "air_rifle/cap");
    object.Add<FPFirearmCartridge>().m_RendererToDisable = cap.Get<Engine::MeshRenderer>();
});

/// On the side of the stock, to show the last rounds without a number.
void AddLastRounds(SceneObject& rifle) {
    constexpr int Shown = 4;
    auto& row = rifle.Add<FPFirearmCartridgeCorrector>();
    row.m_CartridgeTemplate = LoadedCap;
    for (int i = 0; i < Shown; ++i) {
        auto& place = rifle.AddChild("round");
        // A row towards the butt, at z -0.03, -0.05, -0.07 and -0.09.
        place.SetLocalPosition({-0.032f, 0.045f, -0.03f - 0.02f * static_cast<float>(i)});
        row.m_SpawnTransforms.emplace_back(place);
    }
}

/// Aiming moves the grip, the kick only what is in it.
void AddMoves(SceneObject& grip, SceneObject& rifle, SceneObject& left) {
    // Undoes the pose given to AddGrip: -Beside cancels the step aside, and Straight turns back
    // {-3, -10, 5}. Its numbers are not simply the opposite, because turns about several axes do
    // not add up. Both have to be found anew when the grip's pose changes.
    constexpr Vec3 AtEye{-Beside, 0.087f, -0.01f}, Straight{3.812f, 9.722f, -4.413f};
    auto& poses = *grip.Get<FPWieldablePoses>();
    poses.m_Moves.push_back({"On Aim", {{0.2f, AtEye, Straight}}, {}});
    poses.m_Moves.push_back({"On Aim End", {{0.2f}}, {}});
    // Back by 3.5 centimetres within 0.03 seconds, then slowly to rest. It moves the rifle inside
    // the grip, so it adds to the aiming pose and does not replace it.
    poses.m_Moves.push_back({"On Shoot", {{0.03f, {0, 0.004f, -0.035f}, {-2.5f, 0, 0}}, {0.2f}}, rifle});
    AddReloadMoves(poses, rifle, left);
}

/// At the eye it is held still, whichever way the body moves; only the breath goes on. A shot throws the view up a
/// little.
void AddFeel(SceneObject& item) {
    auto& motion = *item.Get<FPWieldableMotion>();
    // A copy of the first state, which has to exist already. Only the forces are weakened in it;
    // the rest stays as it is for the hip.
    auto atEye = motion.m_States.front();
    atEye.OutsideForcesStrength = 0.3f;
    motion.m_MotionStateSettings = {{{"On Aim"}, atEye}};
    motion.m_MotionStateResetSettings = {"On Aim End"};

    auto& breath = item.Add<WieldableCameraHeadbob>();
    // Aiming has an entry and walking has none, so this bob runs at the eye only, until the reset
    // event.
    breath.m_HeadbobSettings = {{{"On Aim"}, {.BobSpeed = 1.6f, .RotationAmplitude = {0.04f, 0.03f, 0}}}};
    breath.m_ResetSettings = {"On Aim End"};

    auto& kick = item.Add<WieldableCameraRecoil>();
    // Two kinds are switched on, the controllable push and the shake; Force is not among them and
    // stays empty.
    kick.m_RecoilSettings = {{.m_EventNames = {"On Shoot"},
                              .Type = WieldableCameraRecoil::Controllable | WieldableCameraRecoil::Shake,
                              .ControllableRecoil = {0.25f, 0.1f},
                              .RecoilDuration = 0.08f,
                              .Force = {},
                              .Shake = {.PositionAmplitude = {0.002f, 0.004f, 0},
                                        .RotationAmplitude = {0.12f, 0.08f, 0.35f},
                                        .Duration = 0.22f,
                                        .Speed = 45}}};
}

}  // namespace

const Engine::Template AirRifle("Held air rifle", [](SceneObject& item) {
    // Comes first and names the events that the aimers, poses and camera parts above refer to by
    // text. The spelling has to match exactly, as the compiler cannot check it.
    item.Add<Trekmont::TMQEventHandler>().Declare({"On Equip", "On Holster", "On Aim", "On Aim End", "On Shoot",
                                                   "On Reload", "On Empty Reload", "On Reload Start", "On Reload End"});
    // Factors on the spread: standing still leaves 0.7 of it and crouching half.
    item.Add<CharacterRayGenerator>().m_SpreadModifiers = {{Trekmont::MotionStateType::Idle, 0.7f},
                                                           {Trekmont::MotionStateType::Crouch, 0.5f}};
    auto& firearm = AddFirearm(item, 3, "Fire");
    item.Add<CharacterAimBlocker>();
    item.Add<CharacterReloadBlocker>();
    firearm.m_DryFireSound = Sound("rifle_click", 0.8f);
    AddShot(item);
    AddTriggers(item);

    // The grip holds the whole rifle, hands included. Its position and turn are what AddMoves
    // takes back for aiming.
    auto& grip = AddGrip(item, {Beside, -0.205f, 0.56f}, {-3, -10, 5}, 3);
    auto& rifle = grip.AddChild("rifle");
    AddHeldModel(rifle, "air_rifle/air_rifle");
    // A model of its own, so that it can slide while the rifle around it stays.
    auto& bolt = AddHeldModel(rifle, "air_rifle/bolt", {-0.03f, 0.072f, 0.02f});
    AddHeldModel(rifle, "hands/trigger", {0, -0.045f, 0}, {16, 0, 0});
    auto& left = AddHeldModel(rifle, "hands/under", {0, 0.026f, 0.285f});
    AddLastRounds(rifle);
    AddShotEffects(rifle, *item.Get<FirearmHitscanShooter>());
    // Adds the drum, which AddMoves then looks for.
    AddChanges(item, rifle);
    AddMoves(grip, rifle, left);
    AddFeel(item);
    auto& open = item.Add<FPFirearmPartsCorrector>();
    // Back by 5 centimetres from where the bolt was placed above.
    open.m_MovingParts = {{.Transform = bolt, .PositionOffset = {0, 0, -0.05f}}};
});

}  // namespace Velmora::Held
