#include "content/camp/held/CorkString.h"
#include "content/camp/held/FirearmParts.h"
#include "content/camp/held/Held.h"
#include "content/parts/HeldParts.h"
#include "content/screens/Crosshair.h"
#include "framework/Events/TMQEventHandler.h"
#include "framework/Wieldables/CharacterRayGenerator.h"
#include "framework/Wieldables/FPWieldablePoses.h"
#include "framework/Wieldables/Firearms/Firearm.h"
#include "framework/Wieldables/Firearms/FirearmBasicAimer.h"
#include "framework/Wieldables/Firearms/FirearmBasicRecoil.h"
#include "framework/Wieldables/Firearms/FirearmHitscanShooter.h"
#include "framework/Wieldables/Firearms/FirearmHoldTrigger.h"
#include "framework/Wieldables/Firearms/FirearmInfiniteAmmo.h"
#include "framework/Wieldables/Firearms/FirearmStandardReloader.h"

namespace Velmora::Held {

using namespace HeldParts;
using Engine::Vec3;
using namespace Trekmont::WieldableSystem;

/// Its cork flies as far as the string, and comes back into the barrel. Holding the trigger gives a second pop.
const Engine::Template CorkGun("Held cork gun", [](Engine::SceneObject& item) {
    constexpr float String = 2.6f, Back = 0.4f;  // metres from the eyes, seconds
    item.Add<Trekmont::TMQEventHandler>().Declare({"On Equip", "On Holster", "On Shoot", "On Empty Reload"});
    item.Add<CharacterRayGenerator>().m_SpreadModifiers = {{Trekmont::MotionStateType::Idle, 0.4f}};
    auto& firearm = AddFirearm(item, 0.8f, "Fire");
    firearm.m_CanAimWhileReloading = true;
    auto& eye = Fit<FirearmBasicAimer>(item);
    SetAim(eye, 0.8f);
    eye.m_AimCrosshairIndex = Crosshairs::OfGuns;
    Fit<FirearmBasicRecoil>(item);
    Fit<FirearmInfiniteAmmo>(item);
    auto& trigger = Fit<FirearmHoldTrigger>(item);
    trigger.m_PressCooldown = 0.45f;
    trigger.m_PressTime = 0.7f;
    auto& pop = Fit<FirearmHitscanShooter>(item);
    pop.m_MaxDistance = String;
    pop.m_RayImpact = {.m_MaxDamage = 1, .m_MaxImpulse = 0.8f};
    pop.m_ShootAudio = Sound("popup", 0.9f);
    auto& barrel = Fit<FirearmStandardReloader>(item);
    barrel.m_MagazineSize = 1;
    barrel.m_EmptyReloadDuration = Back;
    barrel.m_EmptyReloadSounds = {Sound("rifle_click", 0.6f, Back - 0.05f)};
    // The string pulls it back by itself, also while the gun is put away.
    firearm.onUse.Add(&firearm, &Firearm::StartReloading);
    firearm.onEquippingStarted.Add(&barrel, [&barrel] { barrel.SetAmmoInMagazine(barrel.m_MagazineSize); });

    auto& grip = AddGrip(item, {0.11f, -0.185f, 0.58f}, {-5, -6, 4}, 0.8f);
    constexpr Vec3 Muzzle{0, 0.056f, 0.285f};
    auto& cork = AddHeldModel(grip, "cork_gun/cork", Muzzle);
    auto& gun = grip.AddChild("gun");  // kicks, while the cork flies on
    AddHeldModel(gun, "cork_gun/cork_gun");
    AddHeldModel(gun, "cork_gun/string", Muzzle).Add<CorkString>().m_Cork = cork;
    AddHeldModel(gun, "hands/trigger", {0, -0.045f, 0}, {16, 0, 0});
    // Towards what he looks at, which is not quite where the barrel points.
    const Vec3 out = grip.PointToLocal(item.PointToWorld({0, 0, String})) - Muzzle;
    auto& moves = grip.Get<FPWieldablePoses>()->m_Moves;
    moves.push_back({"On Shoot", {{0.07f, out}, {0.13f, out}, {0.2f, out * 0.8f - Vec3(0, 0.06f, 0)}, {Back}}, cork});
    moves.push_back({"On Shoot", {{0.04f, {0, 0.01f, -0.03f}, {-5, 0, 0}}, {0.25f}}, gun});
});

}  // namespace Velmora::Held
