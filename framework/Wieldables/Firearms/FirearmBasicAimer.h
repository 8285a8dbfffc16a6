#pragma once

#include "framework/Events/TMQEvent.h"
#include "framework/Wieldables/Firearms/FirearmAimerBehaviour.h"

namespace Trekmont::WieldableSystem {

/// For looking along the barrel.
class FirearmBasicAimer : public FirearmAimerBehaviour {
public:
    float m_AimThreshold = 0.3f;  // seconds between two aims
    float m_HipShootSpread = 1;   // times the spread of the hands
    float m_AimShootSpread = 1;
    int m_AimCrosshairIndex = 0;
    float m_AimFOVMod = 1;  // how much of the usual view is left
    std::shared_ptr<ISound> m_AimAudio, m_AimEndAudio;
    TMQEventReference m_AimEvent = "On {0} Aim";  // the braces are part of the name
    TMQEventReference m_AimEndEvent = "On Aim End";

    float HipShootSpread() const override { return m_HipShootSpread; }
    float AimShootSpread() const override { return m_AimShootSpread; }
    bool TryStartAim() override;
    bool TryEndAim() override;

private:
    float m_NextPossibleAimTime = 0;
};

}  // namespace Trekmont::WieldableSystem
