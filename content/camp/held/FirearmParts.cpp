#include "content/camp/held/FirearmParts.h"

#include "content/camp/Items.h"
#include "content/screens/Crosshair.h"
#include "framework/Wieldables/CharacterUseBlocker.h"
#include "framework/Wieldables/Firearms/Firearm.h"

namespace Velmora {

Trekmont::WieldableSystem::Firearm& HeldParts::AddFirearm(Engine::SceneObject& item, float kilograms,
                                                          const char* useText) {
    auto& firearm = item.Add<Trekmont::WieldableSystem::Firearm>();
    item.Add<Trekmont::WieldableSystem::CharacterUseBlocker>();
    firearm.m_AmmoProperty = Items::Ammo;
    firearm.m_BaseWeight = kilograms;
    firearm.m_BaseCrosshair = Crosshairs::OfGuns;
    firearm.m_UseText = {"KeyboardManagement", useText};
    firearm.m_Holstering.Duration = 0.3f;
    firearm.m_ReloadOnDryFire = true;
    return firearm;
}

}  // namespace Velmora
