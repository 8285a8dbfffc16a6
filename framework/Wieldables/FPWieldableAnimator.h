#pragma once

#include <string>
#include <vector>

#include "framework/Motion/AnimationOverrideClips.h"
#include "framework/Motion/AnimatorParameterTrigger.h"
#include "framework/Wieldables/TMQWieldableEventsListener.h"

namespace Trekmont::WieldableSystem {

/// For held items with clips of their own: tells the animator what happens to them. Items without clips are moved by
/// FPWieldablePoses.
class FPWieldableAnimator : public TMQWieldableEventsListener<FPWieldableAnimator> {
public:
    using Parameters = std::vector<AnimatorParameterTrigger>;
    struct AnimatorParamaterEventSettings {
        std::vector<std::string> m_EventNames;
        Parameters m_Parameters;
    };
    Engine::Ref<Engine::Animator> m_Animator;
    AnimationOverrideClips m_Clips;  // without a controller, the animator keeps its own, and hears of no events
    Parameters m_EquipParams = {{AnimatorParameterType::Float, "EquipSpeed", 1},
                                {AnimatorParameterType::Trigger, "Equip", 1}};
    Parameters m_HolsterParams = {{AnimatorParameterType::Float, "HolsterSpeed", 1},
                                  {AnimatorParameterType::Trigger, "Holster", 1}};
    std::vector<AnimatorParamaterEventSettings> m_AnimationSettings;

    void OnWake() override;

protected:
    void OnWieldableEquipped() override;
    void OnWieldableHolstered(float holsterSpeed) override;

private:
    void Tell(const Parameters& parameters, float speed = 1) const;
};

}  // namespace Trekmont::WieldableSystem
