/*
 * Sets one animator parameter to the value times a modifier, in the way its type asks for.
 */
#include "framework/Motion/AnimatorParameterTrigger.h"

#include <cmath>

#include "engine/animation/Animator.h"

namespace Trekmont {

void AnimatorParameterTrigger::TriggerParameter(Engine::Animator& animator, float valueMod) const {
    const float value = m_Value * valueMod;
    switch (m_Type) {
        case AnimatorParameterType::Float: return animator.SetFloat(m_Name, value);
        // Cut toward zero: 2.9 gives 2, -2.9 gives -2.
        case AnimatorParameterType::Int: return animator.SetFloat(m_Name, std::trunc(value));
        // A modifier of 0 makes it false.
        case AnimatorParameterType::Bool: return animator.SetBool(m_Name, value > 0);
        case AnimatorParameterType::Trigger: return animator.SetTrigger(m_Name);
    }
}

}  // namespace Trekmont
