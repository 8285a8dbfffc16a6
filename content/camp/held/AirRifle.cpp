#include "content/camp/Items.h"
#include "content/camp/held/FirearmParts.h"
#include "content/camp/held/Held.h"
#include "content/parts/HeldParts.h"
#include "engine/render/Material.h"
#include "engine/render/Model.h"
#include "framework/Effects/FlyingBits.h"
#include "framework/Events/NamedEvents.h"
#include "framework/Wieldables/CharacterAimBlocker.h"
#include "framework/Wieldables/CharacterRayGenerator.h"
#include "framework/Wieldables/CharacterReloadBlocker.h"
#include "framework/Wieldables/CharacterUseBlocker.h"
#include "framework/Wieldables/FPWieldableAnimator.h"
#include "framework/Wieldables/FPWieldableMotion.h"
#include "framework/Wieldables/Firearms/FPFirearmPartsCorrector.h"
#include "framework/Wieldables/Firearms/Firearm.h"
#include "framework/Wieldables/Firearms/FirearmAdvancedTrigger.h"
#include "framework/Wieldables/Firearms/FirearmHitscanShooter.h"
#include "framework/Wieldables/Firearms/FirearmIndexBasedAttachmentsHandler.h"
#include "framework/Wieldables/Firearms/FirearmInventoryAmmo.h"
#include "framework/Wieldables/Firearms/FirearmItemBasedAttachmentsHandler.h"
#include "framework/Wieldables/Firearms/FirearmProgressiveReloader.h"
#include "framework/Wieldables/Firearms/FirearmRecoilBehaviour.h"
#include "framework/Wieldables/Firearms/FirearmScopedAimer.h"
#include "framework/Wieldables/Firearms/FirearmStandardReloader.h"
#include "framework/Wieldables/WieldableCameraHeadbob.h"
#include "framework/Wieldables/WieldableCameraRecoil.h"
#include "framework/Wieldables/WieldableObjectSpawnEffect.h"

namespace Velmora::Held {
namespace {

using namespace HeldParts;
using namespace Trekmont::WieldableSystem;
using Engine::SceneObject;
using Engine::Vec3;
using FireMode = FirearmAdvancedTrigger::FireMode;

/// The keys on the right would hide it further aside.
constexpr float Beside = 0.02f, Turned = -7;

constexpr int Nothing = Trekmont::ItemDatabase::NullId;

/// Gone before the next shot.
const Engine::Template MuzzlePuff("muzzle puff", [](SceneObject& object) {
    auto& puff = object.Add<Trekmont::FlyingBits>();
    puff.m_Mesh = Engine::Model::LoadMesh("woodland/rock_0");
    puff.m_Material = std::make_shared<Engine::Material>("puff");
    puff.m_Material->tint = {1, 0.95f, 0.82f, 0.75f};
    puff.m_Material->emission = {1, 0.8f, 0.5f, 0.35f};
    puff.m_Material->flat = 1;
    puff.m_InHands = true;
    puff.m_Size = 0.09f;
    puff.m_Speed = 1.1f;
    puff.m_Gravity = 0;
    puff.m_Duration = 0.16f;
});

void AddPuff(SceneObject& rifle, FirearmHitscanShooter& shot) {
    auto& muzzle = rifle.AddChild("muzzle");
    muzzle.SetLocalPosition({0, 0.075f, 0.53f});
    auto& puff = muzzle.AddChild("puff").Add<WieldableObjectSpawnEffect>();
    puff.m_Template = MuzzlePuff;
    puff.m_SpawnRoot = muzzle;
    puff.m_SpawnDelay = 0;
    puff.m_RecycleDelay = 0.2f;
    puff.m_RootFollowMode = WieldableObjectSpawnEffect::RootFollowMode::Continuously;
    puff.m_RotationMode = WieldableObjectSpawnEffect::RotationMode::Local;
    shot.m_ShootEffects.emplace_back(puff);
}

void AddShot(SceneObject& item) {
    auto& shot = Fit<FirearmHitscanShooter>(item);
    shot.m_MaxDistance = 60;
    shot.m_RayImpact = {.m_MaxDamage = 12, .m_MaxImpulse = 1.2f};
    shot.m_ShootAudio = Sound("air_shot", 0.9f);
    Fit<FirearmInventoryAmmo>(item).m_AmmoItem = Items::IdOf("Pellets");
    Fit<FirearmRecoilBehaviour>(item);
}

void AddTriggers(SceneObject& item) {
    auto& single = Fit<FirearmAdvancedTrigger>(item);
    single.m_Firemode = FireMode::SemiAuto;
    auto& burst = item.Add<FirearmAdvancedTrigger>();
    burst.m_Firemode = FireMode::Burst;
    auto& modes = item.Add<FirearmIndexBasedAttachmentsHandler>();
    modes.m_AttachmentIndexProperty = Items::FireMode;
    modes.m_Configurations = {{{"General1", "Single shot"}, single}, {{"General1", "Three shots"}, burst}};
}

/// Without a magazine, pellet by pellet. Whoever is interrupted keeps those that are in.
FirearmProgressiveReloader& AddLooseLoading(SceneObject& item) {
    auto& loose = Fit<FirearmProgressiveReloader>(item);
    loose.m_MagazineSize = 4;
    loose.m_EmptyReloadType = FirearmProgressiveReloader::ReloadType::Progressive;
    loose.m_EmptyReloadDuration = 0.4f;
    loose.m_ReloadStartDuration = loose.m_ReloadLoopDuration = 0.27f;
    loose.m_EmptyReloadSounds = {Sound("rifle_load", 0.8f, 0.15f)};
    loose.m_ReloadLoopSounds = {Sound("rifle_click", 0.4f)};
    loose.m_ReloadEndSounds = {Sound("rifle_click", 0.8f)};
    return loose;
}

FirearmStandardReloader& AddMagazine(SceneObject& rifle) {
    auto& drum = FitWith<FirearmStandardReloader>(AddHeldModel(rifle, "air_rifle/magazine", {0, 0.02f, 0.125f}));
    drum.m_MagazineSize = 16;
    drum.m_ReloadDuration = 1.1f;
    drum.m_EmptyReloadDuration = 1.5f;
    drum.m_ReloadSounds = {Sound("rifle_load", 0.8f, 0.15f)};
    drum.m_EmptyReloadSounds = {Sound("rifle_load", 0.8f, 0.15f), Sound("rifle_click", 0.8f, 1.25f)};
    return drum;
}

/// What comes out of the pack is fitted where it belongs; without it, the rifle's own has to do.
void AddChanges(SceneObject& item, SceneObject& rifle) {
    auto& barrel = Fit<FirearmAimerBehaviour>(item);
    barrel.m_AimFOVMod = 0.75f;
    barrel.m_AimShootSpread = 0.35f;
    auto& scope = FitWith<FirearmScopedAimer>(AddHeldModel(rifle, "air_rifle/scope", {0, 0.088f, 0.10f}));
    scope.m_AimFOVMod = 0.3f;
    scope.m_AimShootSpread = 0.08f;
    scope.m_ScopeEnableDelay = 0.2f;
    scope.m_ObjectToDisable = rifle;

    auto& loose = AddLooseLoading(item);
    auto& drum = AddMagazine(rifle);
    auto& changes = item.Add<FirearmItemBasedAttachmentsHandler>();
    changes.m_AttachmentSwapSound = Sound("rifle_click", 0.8f);
    changes.m_Configurations = {{Items::Sight, {{Nothing, barrel}, {Items::IdOf("Scope"), scope}}},
                                {Items::Magazine, {{Nothing, loose}, {Items::IdOf("Magazine"), drum}}}};
}

/// Aiming moves the grip, the kick only what is in it.
void AddMoves(SceneObject& grip, SceneObject& rifle) {
    constexpr Vec3 AtEye{-Beside, 0.072f, -0.06f}, Straight{2, -Turned, 0}, Lowered{-0.04f, -0.06f, -0.05f};
    auto& moves = grip.Get<FPWieldableAnimator>()->m_Moves;
    moves.push_back({"On Aim", {{0.2f, AtEye, Straight}}, {}});
    moves.push_back({"On Aim End", {{0.2f}}, {}});
    moves.push_back({"On Shoot", {{0.03f, {0, 0.004f, -0.035f}, {-2.5f, 0, 0}}, {0.2f}}, rifle});
    moves.push_back({"On Reload", {{0.2f, Lowered, {-14, -16, 34}}, {0.85f, Lowered, {-12, -14, 32}}, {1.1f}}, rifle});
    moves.push_back(
        {"On Empty Reload", {{0.2f, Lowered, {-14, -16, 34}}, {1.2f, Lowered, {-12, -14, 32}}, {1.5f}}, rifle});
    moves.push_back({"On Reload Start", {{0.2f, Lowered, {-14, -16, 34}}}, rifle});
    moves.push_back({"On Reload End", {{0.3f}}, rifle});
}

/// At the eye it is held still, whichever way the body moves; only the breath goes on. A shot throws the view up a
/// little.
void AddFeel(SceneObject& item) {
    auto& motion = *item.Get<FPWieldableMotion>();
    auto atEye = motion.m_States.front();
    atEye.OutsideForcesStrength = 0.3f;
    motion.m_MotionStateSettings = {{{"On Aim"}, atEye}};
    motion.m_MotionStateResetSettings = {"On Aim End"};

    auto& breath = item.Add<WieldableCameraHeadbob>();
    breath.m_HeadbobSettings = {{{"On Aim"}, {.BobSpeed = 1.6f, .RotationAmplitude = {0.04f, 0.03f, 0}}}};
    breath.m_ResetSettings = {"On Aim End"};

    auto& kick = item.Add<WieldableCameraRecoil>();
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
    item.Add<Trekmont::NamedEvents>().Declare({"On Equip", "On Holster", "On Aim", "On Aim End", "On Shoot",
                                               "On Reload", "On Empty Reload", "On Reload Start", "On Reload End"});
    item.Add<CharacterRayGenerator>().m_SpreadModifiers = {{Trekmont::MotionStateType::Idle, 0.7f},
                                                           {Trekmont::MotionStateType::Crouch, 0.5f}};
    auto& firearm = item.Add<Firearm>();
    item.Add<CharacterUseBlocker>();
    item.Add<CharacterAimBlocker>();
    item.Add<CharacterReloadBlocker>();
    firearm.m_AmmoProperty = Items::Ammo;
    firearm.m_BaseWeight = 3;
    firearm.m_Holstering.Duration = 0.3f;
    firearm.m_DryFireSound = Sound("rifle_click", 0.8f);
    AddShot(item);
    AddTriggers(item);

    auto& grip = AddGrip(item, {Beside, -0.165f, 0.42f}, {-2, Turned, 0}, 3);
    auto& rifle = grip.AddChild("rifle");
    AddHeldModel(rifle, "air_rifle/air_rifle");
    auto& bolt = AddHeldModel(rifle, "air_rifle/bolt", {-0.03f, 0.072f, 0.02f});
    AddHand(rifle, Hand::Right, Forearm::Low, {0, -0.045f, 0}, {16, 0, 0});
    AddHand(rifle, Hand::Left, Forearm::Low, {0, 0.012f, 0.30f}, {0, 0, 70});
    AddPuff(rifle, *item.Get<FirearmHitscanShooter>());
    AddChanges(item, rifle);
    AddMoves(grip, rifle);
    AddFeel(item);
    auto& open = item.Add<FPFirearmPartsCorrector>();
    open.m_MovingParts = {{.Transform = bolt, .PositionOffset = {0, 0, -0.05f}}};
});

}  // namespace Velmora::Held
