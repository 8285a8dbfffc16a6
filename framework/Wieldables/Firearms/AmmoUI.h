#pragma once

#include <string>

#include "framework/Wieldables/Firearms/FirearmUI.h"

namespace Engine {
class Button;
}

namespace Trekmont::WieldableSystem {

class FiremodesUI;
class IFirearmAmmo;
class IFirearmReloader;

/// How many rounds are in the magazine, and how many in the pack.
class AmmoUI : public FirearmUI {
public:
    Engine::Ref<Engine::Button> m_Button;
    Engine::Ref<FiremodesUI> m_Firemodes;  // whose text is the second line; may be none

    void OnAttachment() override;

protected:
    void Follow(IFirearm& firearm) override;
    void StopFollowing(IFirearm& firearm) override;

private:
    void OnReloaderChanged(IFirearmReloader& reloader);
    void OnAmmoChanged(IFirearmAmmo& ammo);
    void UpdateMagazineText(int prevAmmo, int currentAmmo);
    void UpdateStorageText(int currentAmmo);
    void Write();

    Engine::Ref<IFirearmReloader> m_Reloader;
    Engine::Ref<IFirearmAmmo> m_Ammo;
    std::string m_MagazineText, m_InventoryText;
};

}  // namespace Trekmont::WieldableSystem
