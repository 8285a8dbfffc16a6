#pragma once

#include "framework/Wieldables/Firearms/FirearmUI.h"

namespace Engine {
class Button;
}

namespace Trekmont::WieldableSystem {

class FirearmIndexBasedAttachmentsHandler;
class IFirearmAmmo;
class IFirearmReloader;

/// How many rounds are in the magazine, how many in the pack, and how they will be shot. Pressing it changes the
/// latter.
class AmmoUI : public FirearmUI {
public:
    Engine::Ref<Engine::Button> m_Button;
    Engine::Ref<Engine::SceneObject> m_KeyHint;  // there only when there is something to change

    void OnAttachment() override;

protected:
    void Follow(IFirearm& firearm) override;
    void StopFollowing(IFirearm& firearm) override;

private:
    void OnReloaderChanged(IFirearmReloader& reloader);
    void OnAmmoChanged(IFirearmAmmo& ammo);
    void UpdateMagazineText(int prevAmmo, int currentAmmo);
    void SwitchFiremode();
    void Write();

    Engine::Ref<IFirearmReloader> m_Reloader;
    Engine::Ref<IFirearmAmmo> m_Ammo;
    Engine::Ref<FirearmIndexBasedAttachmentsHandler> m_IndexAttachments;  // none for a firearm with one way to shoot
};

}  // namespace Trekmont::WieldableSystem
