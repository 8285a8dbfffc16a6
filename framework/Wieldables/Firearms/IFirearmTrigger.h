#pragma once

#include "engine/core/Event.h"
#include "framework/Wieldables/Firearms/IFirearmAttachment.h"

namespace Trekmont::WieldableSystem {

/// A firearm's trigger: what the finger does becomes shots.
class IFirearmTrigger : public virtual IFirearmAttachment {
public:
    /// Raised with the strength of the shot; 1 is full.
    Engine::Event<float> onShoot;

    virtual bool IsTriggerHeld() const = 0;
    /// Once a frame while the finger is on it.
    virtual void HoldTrigger() = 0;
    virtual void ReleaseTrigger() = 0;
    /// Something interrupted it; the player didn't let go on purpose.
    virtual void CancelTrigger() = 0;
};

}  // namespace Trekmont::WieldableSystem
