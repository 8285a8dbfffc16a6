#pragma once

#include "framework/Events/TMQEvent.h"
#include "framework/Wieldables/Firearms/FirearmReloaderBehaviour.h"

namespace Trekmont::WieldableSystem {

/// Everything that is missing comes in at once, after a while.
class FirearmBasicReloader : public FirearmReloaderBehaviour {
public:
    float m_ReloadDuration = 0;
    Sounds m_ReloadSounds;
    TMQEventReference m_ReloadEvent = "On Reload";
    TMQEventReference m_ReloadCancelEvent = "On Reload End";

protected:
    Engine::Sequence Reload() override;
    void OnReloadCancelled() override;
};

}  // namespace Trekmont::WieldableSystem
