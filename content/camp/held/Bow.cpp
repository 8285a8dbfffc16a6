/*
 * Builds the held bow and the arrow it shoots. AddParts sets how it draws, shoots and reloads,
 * AddString hangs the right hand and its arrow on the string, and AddMoves adds the sway of the
 * draw. Using or equipping the bow starts Nock, which asks for a reload until an arrow is in place
 * or none are left. The grip and the bow model must exist before AddString, which takes the poses
 * from one and the renderer from the other.
 */
#include "content/camp/Items.h"
#include "content/camp/held/FirearmParts.h"
#include "content/camp/held/Held.h"
#include "content/camp/held/Shaft.h"
#include "content/furniture/Props.h"
#include "content/parts/HeldParts.h"
#include "content/screens/Crosshair.h"
#include "engine/render/MeshRenderer.h"
#include "framework/Events/TMQEventHandler.h"
#include "framework/Wieldables/CharacterAimBlocker.h"
#include "framework/Wieldables/CharacterRayGenerator.h"
#include "framework/Wieldables/CharacterReloadBlocker.h"
#include "framework/Wieldables/FPWieldablePoses.h"
#include "framework/Wieldables/Firearms/FPFirearmCartridge.h"
#include "framework/Wieldables/Firearms/FPFirearmChargeCorrector.h"
#include "framework/Wieldables/Firearms/FPFirearmProjectileCorrector.h"
#include "framework/Wieldables/Firearms/Firearm.h"
#include "framework/Wieldables/Firearms/FirearmBasicAimer.h"
#include "framework/Wieldables/Firearms/FirearmBasicRecoil.h"
#include "framework/Wieldables/Firearms/FirearmBasicReloader.h"
#include "framework/Wieldables/Firearms/FirearmChargingTrigger.h"
#include "framework/Wieldables/Firearms/FirearmInventoryAmmo.h"
#include "framework/Wieldables/Firearms/FirearmProjectileShooter.h"
#include "framework/Wieldables/ShaftedProjectile.h"
#include "framework/Wieldables/WieldableCameraRecoil.h"

namespace Velmora::Held {
namespace {

using namespace HeldParts;
using namespace Trekmont::WieldableSystem;
using Engine::SceneObject;
using Engine::Vec3;

// Serves as launch speed and as the arrow's speed for full damage, so the two cannot drift apart.
constexpr float Speed = 34;  // of an arrow from the fully drawn bow
constexpr float Length = 0.72f;

// The model is set back by its whole length, so the object's own origin lies at the front of the
// arrow.
const Engine::Template Arrow("Shot arrow", [](SceneObject& object) {
    AddModel(object, "tools/arrow", {0, 0, -Length});
    auto& arrow = AddShaft(object, Length, 0.1f);
    arrow.m_MaxDamageSpeed = Speed;
    arrow.m_MaxDamage = 45;
    arrow.m_ImpactForce = 1.5f;
    arrow.m_PenetrationOffset = 0.08f;
    arrow.m_TwangSettings = {
        .Enabled = true, .Duration = 0.6f, .Range = 5, .RandomRotation = {3, 3}, .Audio = {"arrow_hit"}};
});

void AddParts(SceneObject& item) {
    auto& string = Fit<FirearmChargingTrigger>(item);
    string.m_MinChargeTime = 0.25f;
    string.m_MaxChargeTime = 0.9f;
    string.m_PressCooldown = 0.15f;
    // The curve begins at 0.75, not 0, so even the shortest draw keeps three quarters of the full
    // value.
    string.m_ChargeCurve = {{{0, 0.75f}, {1, 1}}};
    string.BlockAimWhenUncharged = false;
    string.m_ChargeStartSound = Sound("bow_draw", 0.7f);
    string.m_ChargeEndSound = Sound("bow_string", 0.6f);

    auto& shot = Fit<FirearmProjectileShooter>(item);
    shot.m_Projectile = Arrow;
    // Keep this the same item as m_AmmoItem below, so that the arrow shot and the arrow counted
    // are one kind.
    shot.m_ProjectileItem = Items::RoundsOf("Bow");
    shot.m_SpawnVelocity = Speed;
    shot.m_SpawnPositionOffset = {0.03f, -0.05f, 0.7f};
    shot.m_ShootSpread = 0.5f;
    shot.m_DurabilityRemove = 0.5f;
    shot.m_ShootAudio = Sound("bow_shot", 0.9f);

    Fit<FirearmInventoryAmmo>(item).m_AmmoItem = Items::RoundsOf("Bow");
    auto& hand = Fit<FirearmBasicReloader>(item);
    // With room for one arrow, each shot leaves the magazine empty, which is what Nock checks for.
    hand.m_MagazineSize = 1;
    // Matches the last key of the "On Reload" move, so the hand is back just as the reload ends.
    hand.m_ReloadDuration = 0.5f;
    auto& eye = Fit<FirearmBasicAimer>(item);
    SetAim(eye, 0.72f);
    eye.m_AimShootSpread = 0.3f;
    eye.m_AimCrosshairIndex = Crosshairs::OfThrows;
    Fit<FirearmBasicRecoil>(item);
}

/// The hand with the arrow goes where the string goes, and back over the shoulder for the next one.
void AddString(SceneObject& grip, SceneObject& bow) {
    // The nesting matters: string holds hand, hand holds arrow. Drawing moves the string and takes
    // both along, while reloading moves the hand and arrow and leaves the string where it is.
    auto& string = grip.AddChild("string");
    string.SetLocalPosition({0, 0, -0.15f});
    auto& hand = string.AddChild("hand");
    AddHand(hand, Hand::Right, Forearm::Low, {0.012f, -0.045f, -0.03f}, {0, 0, 30});
    auto& arrow = AddHeldModel(hand, "tools/arrow");

    auto& nocked = arrow.Add<FPFirearmCartridge>();
    nocked.m_RendererToDisable = arrow.Get<Engine::MeshRenderer>();
    auto& onString = grip.Add<FPFirearmProjectileCorrector>();
    onString.m_FPCartridge = nocked;
    // Falls between the keys at 0.2 and 0.27, while the hand rests at the quiver, so the arrow
    // changes there and not in front of the eyes.
    onString.m_ReloadUpdateDelay = 0.22f;
    // Bends the bow's mesh and pulls the string object back from the same charge, so the hand
    // stays with the string.
    auto& drawn = grip.Add<FPFirearmChargeCorrector>();
    drawn.m_Renderer = bow.Get<Engine::MeshRenderer>();
    drawn.m_BlendShape = "drawn";
    drawn.m_Hand = string;
    drawn.m_FullyDrawn = {0, 0, -0.30f};

    constexpr Vec3 Quiver{0.25f, -0.30f, -0.25f}, Tipped{-50, 20, 0};
    auto& moves = grip.Get<FPWieldablePoses>()->m_Moves;
    // Two keys with the same pose hold the hand still for 0.07 seconds. Naming the hand keeps the
    // rest of the grip out of this move.
    moves.push_back({"On Reload", {{0.2f, Quiver, Tipped}, {0.27f, Quiver, Tipped}, {0.5f}}, hand});
}

void AddMoves(SceneObject& grip) {
    auto& moves = grip.Get<FPWieldablePoses>()->m_Moves;
    // There is no bare last key here, so this move does not lead back to rest; the one for the end
    // of the charge does, at 0.35.
    moves.push_back({"On Trigger Charge Start", {{0.4f, {-0.05f, 0.06f, 0.18f}, {0, 0, 8}}}, {}});
    moves.push_back({"On Trigger Charge End", {{0.04f, {-0.05f, 0.07f, 0.21f}, {4, 0, 8}}, {0.35f}}, {}});
}

/// Tries until it is there: a player who runs has no hand free for it.
Engine::Sequence Nock(Firearm& bow, float delay) {
    constexpr float Moment = 0.2f;
    co_await Engine::Seconds(delay);
    // With no arrows left the loop ends, and the next use or equip starts a new one.
    // StartReloading may be asked again every 0.2 seconds, even while a reload of 0.5 is under
    // way.
    while (bow.Reloader()->IsMagazineEmpty() && bow.Ammo()->GetAmmoCount() > 0) {
        bow.StartReloading();
        co_await Engine::Seconds(Moment);
    }
}

}  // namespace

const Engine::Template Bow("Held bow", [](SceneObject& item) {
    item.Add<Trekmont::TMQEventHandler>().Declare(
        {"On Equip", "On Holster", "On Trigger Charge Start", "On Trigger Charge End", "On Reload"});
    item.Add<CharacterRayGenerator>().m_SpreadModifiers = {{Trekmont::MotionStateType::Idle, 0.4f}};
    auto& bow = AddFirearm(item, 1.1f, "Draw");
    bow.m_BaseCrosshair = Crosshairs::OfThrows;
    item.Add<CharacterAimBlocker>();
    item.Add<CharacterReloadBlocker>();
    // An arrow comes by itself, the first one as soon as he has the bow in hand.
    const auto nockIn = [&bow](float seconds) { bow.StartSequence(Nock(bow, seconds)); };
    // The handler copies nockIn, because the local is gone once this function returns; the copy
    // still refers to the bow itself.
    bow.onUse.Add(&bow, [nockIn] { nockIn(0.3f); });
    // The holster time is read when equipping starts, not while the bow is being built.
    bow.onEquippingStarted.Add(&bow, [&bow, nockIn] { nockIn(bow.HolsterDuration() + 0.2f); });
    AddParts(item);

    auto& grip = AddGrip(item, {0.05f, -0.17f, 0.80f}, {0, -2, -32}, 1.1f);
    auto& model = AddHeldModel(grip, "tools/bow");
    AddHand(grip, Hand::Left, Forearm::Low, {0, -0.06f, 0});
    AddString(grip, model);
    auto& kick = item.Add<WieldableCameraRecoil>();
    kick.m_RecoilSettings = {{.m_EventNames = {"On Trigger Charge End"},
                              .Type = WieldableCameraRecoil::Shake,
                              .Force = {},
                              .Shake = {.RotationAmplitude = {0.1f, 0.1f, 0.2f}, .Duration = 0.25f, .Speed = 40}}};
    AddMoves(grip);
});

}  // namespace Velmora::Held
