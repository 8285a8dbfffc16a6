#pragma once

#include "engine/core/Event.h"
#include "framework/Wieldables/Firearms/FirearmAttachmentBehaviour.h"
#include "framework/Wieldables/Firearms/IFirearmAimer.h"

namespace Trekmont::WieldableSystem {

/// For things that are only held up: aiming can't be seen or heard, and makes no shot more accurate.
class FirearmAimerBehaviour : public FirearmAttachmentBehaviour, public IFirearmAimer {
public:
    Engine::Event<bool> onAim;

    bool IsAiming() const override { return m_IsAiming; }
    float HipShootSpread() const override { return 1; }
    float AimShootSpread() const override { return 1; }
    bool TryStartAim() override { return SetIsAiming(true); }
    bool TryEndAim() override { return SetIsAiming(false); }

    void OnEnable() override;
    void OnDisable() override { TryEndAim(); }

protected:
    /// False when it was so already.
    bool SetIsAiming(bool value);

private:
    bool m_IsAiming = false;
};

}  // namespace Trekmont::WieldableSystem
