/*
 * Turns equipping, holstering and named events into animator parameters, all through Tell, which
 * does nothing without an animator.
 */
#include "framework/Wieldables/FPWieldableAnimator.h"

#include "engine/animation/Animator.h"

namespace Trekmont::WieldableSystem {

void FPWieldableAnimator::OnWake() {
    Base::OnWake();
    if (!m_Animator || !m_Clips.m_Controller) return;
    m_Animator->states = m_Clips.Applied();
    for (const auto& settings : m_AnimationSettings) {
        for (const auto& name : settings.m_EventNames) {
            // Holds a reference into m_AnimationSettings, so that list mustn't be resized after
            // waking.
            TMQEventHandler::Listen(*this, name, [this, &settings](float) { Tell(settings.m_Parameters); });
        }
    }
}

void FPWieldableAnimator::OnWieldableEquipped() {
    // A holster trigger still pending could put the item away again as it comes up.
    if (m_Animator) m_Animator->ResetTrigger("Holster");
    Tell(m_EquipParams);
}

void FPWieldableAnimator::OnWieldableHolstered(float holsterSpeed) { Tell(m_HolsterParams, holsterSpeed); }

void FPWieldableAnimator::Tell(const Parameters& parameters, float speed) const {
    if (!m_Animator) return;
    for (const auto& parameter : parameters) {
        // Only float parameters get the speed; the others get 1.
        const bool isSpeed = parameter.m_Type == AnimatorParameterType::Float;
        parameter.TriggerParameter(*m_Animator, isSpeed ? speed : 1);
    }
}

}  // namespace Trekmont::WieldableSystem
