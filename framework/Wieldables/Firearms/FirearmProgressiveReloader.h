#pragma once

#include "framework/Events/TMQEvent.h"
#include "framework/Wieldables/Firearms/FirearmReloaderBehaviour.h"
#include "framework/Wieldables/WieldableEffectBehaviour.h"

namespace Trekmont::WieldableSystem {

/// Loads round by round. When it stops halfway, the rounds already in stay in.
class FirearmProgressiveReloader : public FirearmReloaderBehaviour {
public:
    /// How an empty one is filled after it has been opened: all at once, or one by one.
    enum class ReloadType : int { Standard = 0, Progressive = 1 };
    float m_ReloadStartDuration = 0;
    float m_ReloadLoopDuration = 0;  // for each round
    Sounds m_ReloadStartSounds, m_ReloadLoopSounds, m_ReloadEndSounds;
    ReloadType m_EmptyReloadType = ReloadType::Standard;
    float m_EmptyReloadDuration = 3;
    Sounds m_EmptyReloadSounds;
    Engine::Ref<WieldableEffectBehaviour> m_EmptyReloadEffect;  // the old magazine falls
    TMQEventReference m_ReloadStartEvent = "On Reload Start";
    TMQEventReference m_ReloadLoopEvent = "On Reload Loop";
    TMQEventReference m_ReloadEndEvent = "On Reload End";
    TMQEventReference m_EmptyReloadEvent = "On Empty Reload";

protected:
    Engine::Sequence Reload() override;
    void OnReloadCancelled() override;

private:
    void EndReload() const;
};

}  // namespace Trekmont::WieldableSystem
