#pragma once

#include "engine/render/Camera.h"
#include "framework/Inventory/ItemReferences.h"
#include "framework/Wieldables/Blockers.h"
#include "framework/Wieldables/Firearms/FirearmSlot.h"
#include "framework/Wieldables/IAimHandler.h"
#include "framework/Wieldables/IReloadHandler.h"
#include "framework/Wieldables/IUseHandler.h"
#include "framework/Wieldables/Wieldable.h"

namespace Trekmont::WieldableSystem {

class FirearmAimerBehaviour;
class FirearmAmmoBehaviour;
class FirearmRecoilBehaviour;
class FirearmReloaderBehaviour;
class FirearmShooterBehaviour;
class FirearmTriggerBehaviour;

/// A rifle, a bow: whatever is loaded and shoots. How it does each of these is up to the part in that place; the
/// firearm only decides whether it may.
///
/// Its rounds are counted in the item that it stands for. A round is always either there or in the pack, so nothing is
/// lost or won when the player changes weapons, changes parts, or saves in the middle of anything.
class Firearm : public Wieldable, public IUseHandler, public IAimHandler, public IReloadHandler {
public:
    bool m_CancelAimOnShoot = false;
    bool m_CanAimWhileReloading = false;
    bool m_CanAimWhileDry = true;
    bool m_CancelReloadOnShoot = false;
    bool m_ReloadOnDryFire = false;
    ItemPropertyReference m_AmmoProperty;  // an integer
    std::shared_ptr<ISound> m_DryFireSound;

    /// Each is filled while the firearm can be used.
    FirearmSlot<FirearmAimerBehaviour> Aimer;
    FirearmSlot<FirearmTriggerBehaviour> Trigger;
    FirearmSlot<FirearmShooterBehaviour> Shooter;
    FirearmSlot<FirearmAmmoBehaviour> Ammo;
    FirearmSlot<FirearmReloaderBehaviour> Reloader;
    FirearmSlot<FirearmRecoilBehaviour> Recoil;

    int AmmoInMagazine() const;
    void SetAmmoInMagazine(int value);

    /// The trigger asks for a shot of that strength.
    void Shoot(float triggerValue);
    Engine::Ray GetShootRay(float spreadMod) const;
    float GetCrosshairAccuracy() const override;

    void Use(UsePhase usePhase) override;
    void RegisterUseBlocker(const Engine::Object& blocker) override { m_UseBlockers.Register(blocker); }
    void UnregisterUseBlocker(const Engine::Object& blocker) override { m_UseBlockers.Unregister(blocker); }

    bool IsAiming() const override;
    void StartAiming() override;
    void EndAiming() override;
    void RegisterAimBlocker(const Engine::Object& blocker) override;
    void UnregisterAimBlocker(const Engine::Object& blocker) override { m_AimBlockers.Unregister(blocker); }

    bool IsReloading() const override;
    void StartReloading() override;
    void CancelReloading() override;
    void RegisterReloadBlocker(const Engine::Object& blocker) override;
    void UnregisterReloadBlocker(const Engine::Object& blocker) override { m_ReloadBlockers.Unregister(blocker); }

    void AttachItem(InventorySystem::Item* item) override;
    void OnEquip() override;
    void OnHolster(float holsterSpeed) override;
    void OnWake() override;

private:
    /// In the hands, and neither coming up nor going down.
    bool IsReady() const;
    bool IsWornOut() const;
    InventorySystem::ItemProperty* KeptAmmo() const;
    void ReturnSurplus();

    Blockers m_UseBlockers, m_AimBlockers, m_ReloadBlockers;
    Engine::Ref<InventorySystem::Item> m_CountedIn;  // also while it is on its way down
    int m_LooseAmmo = 0;                             // while it stands for no item
};

}  // namespace Trekmont::WieldableSystem
