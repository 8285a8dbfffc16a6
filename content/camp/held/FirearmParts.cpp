/*
 * Holds the setup that held firearms share, so that a gun or bow only states what differs.
 */
#include "content/camp/held/FirearmParts.h"

#include "content/camp/Items.h"
#include "content/parts/HeldParts.h"
#include "content/screens/Crosshair.h"
#include "framework/Wieldables/CharacterUseBlocker.h"
#include "framework/Wieldables/Firearms/Firearm.h"
#include "framework/Wieldables/Firearms/FirearmBasicAimer.h"

namespace Velmora {

// Callers change the returned firearm afterwards, as the bow does with its crosshair; values set
// before the return are defaults.
Trekmont::WieldableSystem::Firearm& HeldParts::AddFirearm(Engine::SceneObject& item, float kilograms,
                                                          const char* useText) {
    auto& firearm = item.Add<Trekmont::WieldableSystem::Firearm>();
    item.Add<Trekmont::WieldableSystem::CharacterUseBlocker>();
    firearm.m_AmmoProperty = Items::Ammo;
    firearm.m_BaseWeight = kilograms;
    firearm.m_BaseCrosshair = Crosshairs::OfGuns;
    firearm.m_UseText = {"KeyboardManagement", useText};
    MakeDrawable(firearm);
    firearm.m_ReloadOnDryFire = true;
    return firearm;
}

// Both sounds use one clip, with a smaller second value for the end of aiming. Call this before
// setting other aimer fields or after, as it touches just these three.
void HeldParts::SetAim(Trekmont::WieldableSystem::FirearmBasicAimer& aimer, float view) {
    aimer.m_AimFOVMod = view;
    aimer.m_AimAudio = Sound("aim", 0.5f);
    aimer.m_AimEndAudio = Sound("aim", 0.3f);
}

}  // namespace Velmora
