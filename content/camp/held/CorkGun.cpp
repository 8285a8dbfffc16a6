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

/// Its cork flies as far as the string, and is pushed back in. Whoever keeps pulling gets a second pop.
const Engine::Template CorkGun("Held cork gun", [](Engine::SceneObject& item) {
    constexpr float String = 2.2f;
    item.Add<Trekmont::TMQEventHandler>().Declare({"On Equip", "On Holster", "On Shoot", "On Empty Reload"});
    item.Add<CharacterRayGenerator>().m_SpreadModifiers = {{Trekmont::MotionStateType::Idle, 0.4f}};
    AddFirearm(item, 0.8f, "Fire");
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
    pop.m_RayImpact = {.m_MaxDamage = 1, .m_MaxImpulse = 0.6f};
    pop.m_ShootAudio = Sound("popup", 0.9f);
    auto& barrel = Fit<FirearmStandardReloader>(item);
    barrel.m_MagazineSize = 2;
    barrel.m_EmptyReloadDuration = 0.5f;
    barrel.m_EmptyReloadSounds = {Sound("rifle_click", 0.6f, 0.35f)};

    auto& grip = AddGrip(item, {0.11f, -0.185f, 0.58f}, {-4, -12, 4}, 0.8f);
    AddHeldModel(grip, "cork_gun/cork_gun");
    constexpr Vec3 Muzzle{0, 0.056f, 0.285f};
    auto& cork = AddHeldModel(grip, "cork_gun/cork", Muzzle);
    AddHeldModel(grip, "cork_gun/string", Muzzle).Add<CorkString>().m_Cork = cork;
    AddHeldModel(grip, "hands/trigger", {0, -0.045f, 0}, {16, 0, 0});
    auto& moves = grip.Get<FPWieldablePoses>()->m_Moves;
    moves.push_back({"On Shoot", {{0.07f, {0, 0.03f, 0.85f}}, {0.16f, {0, -0.05f, 0.7f}}, {0.4f}}, cork});
    moves.push_back({"On Shoot", {{0.04f, {0, 0.01f, -0.03f}, {-5, 0, 0}}, {0.25f}}, {}});
});

}  // namespace Velmora::Held
