/*
 * Shows the rounds in the magazine and in storage on one button, with the firemode's name beneath
 * them. Follow subscribes to changes of the reloader and the ammo part, and those handlers in turn
 * subscribe to the counts of whichever part is current. Each count is kept as text, so a change in
 * one rebuilds the whole label through Write without asking for the other. The button is only
 * active while a firearm is followed.
 */
#include "framework/Wieldables/Firearms/AmmoUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Widgets.h"
#include "framework/Wieldables/Firearms/FiremodesUI.h"
#include "framework/Wieldables/Firearms/IFirearm.h"
#include "framework/Wieldables/Firearms/IFirearmAmmo.h"
#include "framework/Wieldables/Firearms/IFirearmReloader.h"

namespace Trekmont::WieldableSystem {

void AmmoUI::OnAttachment() {
    if (m_Firemodes) m_Firemodes->onFiremodeNameChanged.Add(this, &AmmoUI::Write);
    m_Button->Owner().SetActive(false);
    FirearmUI::OnAttachment();
}

void AmmoUI::Follow(IFirearm& firearm) {
    firearm.onReloaderChanged.Add(this, &AmmoUI::OnReloaderChanged);
    firearm.onAmmoChanged.Add(this, &AmmoUI::OnAmmoChanged);
    // The events only tell of later changes, so both handlers are called once by hand to take up
    // the parts already fitted and fill in both texts.
    OnReloaderChanged(*firearm.Reloader());
    OnAmmoChanged(*firearm.Ammo());
    m_Button->Owner().SetActive(true);
}

void AmmoUI::StopFollowing(IFirearm& firearm) {
    firearm.onReloaderChanged.Remove(this, &AmmoUI::OnReloaderChanged);
    firearm.onAmmoChanged.Remove(this, &AmmoUI::OnAmmoChanged);
    m_Button->Owner().SetActive(false);
}

void AmmoUI::OnReloaderChanged(IFirearmReloader& reloader) {
    // Leaves the previous reloader first, so that its count can't overwrite the new one's and
    // following the same reloader again doesn't subscribe twice.
    if (m_Reloader) m_Reloader->onAmmoInMagazineChanged.Remove(this, &AmmoUI::UpdateMagazineText);
    m_Reloader = reloader;
    m_Reloader->onAmmoInMagazineChanged.Add(this, &AmmoUI::UpdateMagazineText);
    // Passing the same count as previous and current writes the text without the icon's punch, as
    // nothing was shot.
    UpdateMagazineText(reloader.AmmoInMagazine(), reloader.AmmoInMagazine());
}

void AmmoUI::OnAmmoChanged(IFirearmAmmo& ammo) {
    if (m_Ammo) m_Ammo->onAmmoInStorageChanged.Remove(this, &AmmoUI::UpdateStorageText);
    m_Ammo = ammo;
    m_Ammo->onAmmoInStorageChanged.Add(this, &AmmoUI::UpdateStorageText);
    UpdateStorageText(ammo.GetAmmoCount());
}

void AmmoUI::UpdateMagazineText(int prevAmmo, int currentAmmo) {
    m_MagazineText = std::to_string(currentAmmo);
    Write();
    auto* icon = m_Button->Owner().Find("icon");
    // Only a falling count punches the icon: 30 to 29 does, a reload from 0 to 30 doesn't.
    if (!icon || currentAmmo >= prevAmmo) return;
    Engine::Tween::KillAll(*icon);  // the next shot of a burst may come before it has its size again
    icon->SetLocalScale(1);
    Engine::Tween::Punch(*icon, {0.25f, 0.25f, 0}, 0.15f, 1);
}

void AmmoUI::UpdateStorageText(int currentAmmo) {
    m_InventoryText = std::to_string(currentAmmo);
    Write();
}

void AmmoUI::Write() {
    const Engine::Wording rounds("<size=26>" + m_MagazineText + "</size> / " + m_InventoryText);
    const auto mode = m_Firemodes ? m_Firemodes->m_FiremodeNameText : Engine::Wording();
    // Put in order separately, or Arabic words would reverse the rounds above them.
    const Engine::Wording below([mode] { return mode.Shaped(); });
    // Without a firemode name the line break is left out too, so the label stays a single line.
    m_Button->SetText(mode.IsEmpty() ? rounds : rounds + "<br><size=15>" + below + "</size>");
}

}  // namespace Trekmont::WieldableSystem
