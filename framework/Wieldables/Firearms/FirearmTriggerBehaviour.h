#pragma once

#include "framework/Wieldables/Firearms/FirearmAttachmentBehaviour.h"

namespace Trekmont::WieldableSystem {

/// A firearm's trigger: what the finger does becomes shots.
class FirearmTriggerBehaviour : public FirearmAttachmentBehaviour {
public:
    bool IsTriggerHeld() const { return m_IsTriggerHeld; }
    /// Once a frame while the finger is on it.
    virtual void HoldTrigger();
    virtual void ReleaseTrigger() { m_IsTriggerHeld = false; }
    /// Something came between; nobody let go on purpose.
    virtual void CancelTrigger() { m_IsTriggerHeld = false; }

    void OnEnable() override;
    void OnDisable() override { CancelTrigger(); }

protected:
    /// The first frame of a press.
    virtual void TapTrigger() {}
    void Shoot(float value = 1);
    /// Nothing to shoot with at the moment.
    bool IsUnloaded() const;

private:
    bool m_IsTriggerHeld = false;
};

}  // namespace Trekmont::WieldableSystem
