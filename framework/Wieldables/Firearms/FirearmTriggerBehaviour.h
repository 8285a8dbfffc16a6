/*
 * Remembers whether the trigger is held, and leaves it to derived classes when to shoot. They call
 * Shoot, which only raises onShoot with the strength; taking rounds and shooting is up to whoever
 * listens.
 */
#pragma once

#include "framework/Wieldables/Firearms/FirearmAttachmentBehaviour.h"
#include "framework/Wieldables/Firearms/IFirearmTrigger.h"

namespace Trekmont::WieldableSystem {

class FirearmTriggerBehaviour : public FirearmAttachmentBehaviour, public IFirearmTrigger {
public:
    bool IsTriggerHeld() const override { return m_IsTriggerHeld; }
    void HoldTrigger() override;
    void ReleaseTrigger() override { m_IsTriggerHeld = false; }
    // The same as a release here; a derived trigger that shoots on release must override the two
    // differently.
    void CancelTrigger() override { m_IsTriggerHeld = false; }

    void OnEnable() override;
    void OnDisable() override { CancelTrigger(); }

protected:
    /// The first frame of a press.
    virtual void TapTrigger() {}
    void Shoot(float value = 1) { onShoot(value); }
    /// Nothing to shoot with at the moment.
    bool IsUnloaded() const;

private:
    bool m_IsTriggerHeld = false;
};

}  // namespace Trekmont::WieldableSystem
