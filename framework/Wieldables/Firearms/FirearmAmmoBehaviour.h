/*
 * Gives ammo sources a common base that holds nothing and moves nothing, and lets derived classes
 * tell listeners when their store changes.
 */
#pragma once

#include "framework/Wieldables/Firearms/FirearmAttachmentBehaviour.h"
#include "framework/Wieldables/Firearms/IFirearmAmmo.h"

namespace Trekmont::WieldableSystem {

/// By itself, it has no rounds.
class FirearmAmmoBehaviour : public FirearmAttachmentBehaviour, public IFirearmAmmo {
public:
    int GetAmmoCount() const override { return 0; }
    int RemoveAmmo(int /*amount*/) override { return 0; }
    int AddAmmo(int /*amount*/) override { return 0; }
    Engine::Wording Rounds() const override { return {}; }

    void OnEnable() override;

protected:
    // Takes the new total, not the difference: FirearmInventoryAmmo passes a fresh GetAmmoCount().
    void RaiseAmmoChangedEvent(int ammo) { onAmmoInStorageChanged(ammo); }
};

}  // namespace Trekmont::WieldableSystem
