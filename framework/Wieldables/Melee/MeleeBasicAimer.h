#pragma once

#include <memory>

#include "framework/Events/TMQEvent.h"
#include "framework/Wieldables/Melee/MeleeAimerBehaviour.h"

namespace Trekmont {

class ISound;

namespace WieldableSystem {

/// Raises the weapon for all to see and hear.
class MeleeBasicAimer : public MeleeAimerBehaviour {
public:
    float m_AimThreshold = 0;  // seconds from one aim to the next
    std::shared_ptr<ISound> m_AimSounds;
    int m_AimCrosshairIndex = 0;
    TMQEventReference m_AimStartEvent = "On Aim Start";
    TMQEventReference m_AimEndEvent = "On Aim End";

    bool TryStartAim() override;
    bool TryEndAim() override;

private:
    float m_NextPossibleAimTime = 0;
};

}  // namespace WieldableSystem
}  // namespace Trekmont
