#pragma once

#include "engine/scene/Sequence.h"
#include "framework/Wieldables/Firearms/FirearmAttachmentBehaviour.h"

namespace Trekmont::WieldableSystem {

/// A firearm's magazine and how it is filled. A round stays in the pack until it is loaded: whatever interrupts a
/// reload has nothing to give back.
class FirearmReloaderBehaviour : public FirearmAttachmentBehaviour {
public:
    using Sounds = std::vector<std::shared_ptr<ISound>>;
    int m_MagazineSize = 0;

    bool IsMagazineFull() const;
    bool IsMagazineEmpty() const;
    bool TryUseAmmo(int amount);

    bool IsReloading() const { return m_Reload.IsRunning(); }
    bool TryStartReload();
    void CancelReload();
    /// How many will be in the magazine when the reload is over.
    int AmmoAfterReload() const;
    float ReloadStartTime() const { return m_ReloadStartTime; }

    void OnEnable() override;
    void OnDisable() override { CancelReload(); }

protected:
    /// The whole of it, from the first sound to the last round.
    virtual Engine::Sequence Reload() = 0;
    /// Whether it may begin without a round to load.
    virtual bool LooksFirst() const { return false; }
    virtual void OnReloadCancelled() {}
    /// Tells how many really came; the pack may have changed since.
    int Load(int amount);
    /// As many as it takes.
    void Fill();

private:
    Engine::SequenceHandle m_Reload;
    float m_ReloadStartTime = 0;
};

}  // namespace Trekmont::WieldableSystem
