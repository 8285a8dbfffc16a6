#pragma once

#include <string>

namespace Engine {
class Animator;
}

namespace Trekmont {

enum class AnimatorParameterType : int { Float = 1, Int = 3, Bool = 4, Trigger = 9 };

/// A parameter to set on an animator: "Holster", at this speed.
struct AnimatorParameterTrigger {
    AnimatorParameterType m_Type = AnimatorParameterType::Trigger;
    std::string m_Name;
    float m_Value = 0;

    void TriggerParameter(Engine::Animator& animator, float valueMod = 1) const;
};

}  // namespace Trekmont
