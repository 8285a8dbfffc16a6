#pragma once

#include "framework/Inventory/ItemReferences.h"
#include "framework/Wieldables/Blockers.h"
#include "framework/Wieldables/Firearms/IFirearm.h"
#include "framework/Wieldables/IAimHandler.h"
#include "framework/Wieldables/IReloadHandler.h"
#include "framework/Wieldables/IUseHandler.h"
#include "framework/Wieldables/Wieldable.h"

namespace Trekmont::WieldableSystem {

/// A rifle, a bow: whatever is loaded and shoots. How it does each of these is up to the part in that place; the
/// firearm only decides whether it may.
///
/// Its rounds are counted in the item that it stands for. A round is always either there or in the pack, so nothing is
/// lost or won when the player changes weapons, changes parts, or saves in the middle of anything.
class Firearm : public Wieldable, public IFirearm, public IUseHandler, public IAimHandler, public IReloadHandler {
public:
    bool m_CancelAimOnShoot = false;
    bool m_CanAimWhileReloading = false;
    bool m_CanAimWhileDry = true;
    bool m_CancelReloadOnShoot = false;
    bool m_ReloadOnDryFire = false;
    ItemPropertyReference m_AmmoProperty;  // an integer
    std::shared_ptr<ISound> m_DryFireSound;
    /// The firearm's own parts, for places that nothing else fills. Any of them may be none.
    Engine::Ref<IFirearmAimer> m_BaseAimer;
    Engine::Ref<IFirearmTrigger> m_BaseTrigger;
    Engine::Ref<IFirearmShooter> m_BaseShooter;
    Engine::Ref<IFirearmAmmo> m_BaseAmmo;
    Engine::Ref<IFirearmReloader> m_BaseReloader;
    Engine::Ref<IFirearmRecoil> m_BaseRecoil;

    const Engine::Ref<IFirearmAimer>& Aimer() const override { return m_CurrentAimer; }
    const Engine::Ref<IFirearmTrigger>& Trigger() const override { return m_CurrentTrigger; }
    const Engine::Ref<IFirearmShooter>& Shooter() const override { return m_CurrentShooter; }
    const Engine::Ref<IFirearmAmmo>& Ammo() const override { return m_CurrentAmmo; }
    const Engine::Ref<IFirearmReloader>& Reloader() const override { return m_CurrentReloader; }
    const Engine::Ref<IFirearmRecoil>& Recoil() const override { return m_CurrentRecoil; }
    void SetAimer(IFirearmAimer* aimer) override;
    void SetTrigger(IFirearmTrigger* trigger) override;
    void SetShooter(IFirearmShooter* shooter) override;
    void SetAmmo(IFirearmAmmo* ammo) override;
    void SetReloader(IFirearmReloader* reloader) override;
    void SetRecoil(IFirearmRecoil* recoilHandler) override;

    /// For the reloader, which decides how many there may be.
    int KeptAmmo() const;
    void KeepAmmo(int value);

    /// The trigger asks for a shot of that strength.
    void Shoot(float triggerValue);
    Engine::Ray GetShootRay(float spreadMod) const override;
    float GetCrosshairAccuracy() const override;

    void Use(UsePhase usePhase) override;
    void RegisterUseBlocker(const Engine::Object& blocker) override { m_UseBlockers.Register(blocker); }
    void UnregisterUseBlocker(const Engine::Object& blocker) override { m_UseBlockers.Unregister(blocker); }

    bool IsAiming() const override;
    void StartAiming() override;
    void EndAiming() override;
    void RegisterAimBlocker(const Engine::Object& blocker) override;
    void UnregisterAimBlocker(const Engine::Object& blocker) override { m_AimBlockers.Unregister(blocker); }

    bool IsReady() const override;
    bool IsReloading() const override;
    void StartReloading() override;
    void CancelReloading() override;
    void RegisterReloadBlocker(const Engine::Object& blocker) override;
    void UnregisterReloadBlocker(const Engine::Object& blocker) override { m_ReloadBlockers.Unregister(blocker); }

    void OnEquip() override;
    void OnHolster(float holsterSpeed) override;

private:
    float ShootSpread() const;
    InventorySystem::ItemProperty* AmmoProperty() const;
    void ReturnSurplus();

    Engine::Ref<IFirearmAimer> m_CurrentAimer;
    Engine::Ref<IFirearmTrigger> m_CurrentTrigger;
    Engine::Ref<IFirearmShooter> m_CurrentShooter;
    Engine::Ref<IFirearmAmmo> m_CurrentAmmo;
    Engine::Ref<IFirearmReloader> m_CurrentReloader;
    Engine::Ref<IFirearmRecoil> m_CurrentRecoil;
    Blockers m_UseBlockers, m_AimBlockers, m_ReloadBlockers;
    int m_LooseAmmo = 0;  // while it stands for no item
};

}  // namespace Trekmont::WieldableSystem
