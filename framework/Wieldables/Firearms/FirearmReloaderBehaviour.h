#pragma once

#include "engine/scene/Sequence.h"
#include "framework/Wieldables/Firearms/FirearmAttachmentBehaviour.h"
#include "framework/Wieldables/Firearms/IFirearmReloader.h"

namespace Trekmont::WieldableSystem {

/// A round stays in the pack until it is loaded: whatever interrupts a reload has nothing to give back.
class FirearmReloaderBehaviour : public FirearmAttachmentBehaviour, public IFirearmReloader {
public:
    using Sounds = std::vector<std::shared_ptr<ISound>>;
    int m_MagazineSize = 0;

    bool IsReloading() const override { return m_IsReloading; }
    int AmmoInMagazine() const override;
    void SetAmmoInMagazine(int value) override;
    int AmmoToLoad() const override;
    int MagazineSize() const override { return m_MagazineSize; }

    bool TryStartReload(IFirearmAmmo& ammoModule) override;
    void CancelReload() override;
    bool TryUseAmmo(int amount) override;

    void OnEnable() override;
    void OnDisable() override { CancelReload(); }

protected:
    /// The whole of it, from the first sound to the last round.
    virtual Engine::Sequence Reload() = 0;
    /// Whether it may begin without a round to load.
    virtual bool LooksFirst() const { return false; }
    virtual void OnReloadCancelled() {}
    /// Returns how many were really loaded; the pack may have changed since.
    int Load(int amount);
    /// As many as it takes.
    void Fill();

private:
    Engine::Sequence ReloadToTheEnd();
    void SetIsReloading(bool value);

    Engine::SequenceHandle m_Reload;
    bool m_IsReloading = false;
    Engine::Ref<IFirearmAmmo> m_AmmoModule;  // of this reload, or the last one
};

}  // namespace Trekmont::WieldableSystem
