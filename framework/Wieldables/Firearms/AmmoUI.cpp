#include "framework/Wieldables/Firearms/AmmoUI.h"

#include <string>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Widgets.h"
#include "framework/Wieldables/Firearms/FirearmIndexBasedAttachmentsHandler.h"
#include "framework/Wieldables/Firearms/IFirearm.h"
#include "framework/Wieldables/Firearms/IFirearmAmmo.h"
#include "framework/Wieldables/Firearms/IFirearmReloader.h"

namespace Trekmont::WieldableSystem {

void AmmoUI::OnAttachment() {
    m_Button->OnClick.Add(this, &AmmoUI::SwitchFiremode);
    m_Button->Owner().SetActive(false);
    FirearmUI::OnAttachment();
}

void AmmoUI::Follow(IFirearm& firearm) {
    m_IndexAttachments = dynamic_cast<Engine::Component&>(firearm).Owner().Get<FirearmIndexBasedAttachmentsHandler>();
    if (m_IndexAttachments) m_IndexAttachments->onModeChanged.Add(this, &AmmoUI::Write);
    m_KeyHint->SetActive(m_IndexAttachments != nullptr);
    firearm.onReloaderChanged.Add(this, &AmmoUI::OnReloaderChanged);
    firearm.onAmmoChanged.Add(this, &AmmoUI::OnAmmoChanged);
    OnReloaderChanged(*firearm.Reloader());
    OnAmmoChanged(*firearm.Ammo());
    m_Button->Owner().SetActive(true);
}

void AmmoUI::StopFollowing(IFirearm& firearm) {
    firearm.onReloaderChanged.Remove(this, &AmmoUI::OnReloaderChanged);
    firearm.onAmmoChanged.Remove(this, &AmmoUI::OnAmmoChanged);
    if (m_IndexAttachments) m_IndexAttachments->onModeChanged.Remove(this, &AmmoUI::Write);
    m_Button->Owner().SetActive(false);
}

void AmmoUI::OnReloaderChanged(IFirearmReloader& reloader) {
    if (m_Reloader) m_Reloader->onAmmoInMagazineChanged.Remove(this, &AmmoUI::UpdateMagazineText);
    m_Reloader = reloader;
    m_Reloader->onAmmoInMagazineChanged.Add(this, &AmmoUI::UpdateMagazineText);
    Write();
}

void AmmoUI::OnAmmoChanged(IFirearmAmmo& ammo) {
    if (m_Ammo) m_Ammo->onAmmoInStorageChanged.Remove(this, &AmmoUI::Write);
    m_Ammo = ammo;
    m_Ammo->onAmmoInStorageChanged.Add(this, &AmmoUI::Write);
    Write();
}

void AmmoUI::UpdateMagazineText(int prevAmmo, int currentAmmo) {
    Write();
    if (currentAmmo < prevAmmo) Engine::Tween::Punch(*m_Button->Owner().Find("icon"), {0.25f, 0.25f, 0}, 0.15f, 1);
}

void AmmoUI::SwitchFiremode() {
    if (m_IndexAttachments) m_IndexAttachments->SwitchMode();
}

void AmmoUI::Write() {
    if (!m_Reloader || !m_Ammo) return;
    const Engine::Wording rounds("<size=26>" + std::to_string(m_Reloader->AmmoInMagazine()) + "</size> / " +
                                 std::to_string(m_Ammo->GetAmmoCount()));
    m_Button->SetText(m_IndexAttachments ? rounds + "<br><size=15>" + m_IndexAttachments->CurrentModeName() + "</size>"
                                         : rounds);
}

}  // namespace Trekmont::WieldableSystem
