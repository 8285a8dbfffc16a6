#pragma once

#include "engine/scene/Component.h"

namespace Trekmont::WieldableSystem {

class Wieldable;

/// How a melee weapon is raised. This one only knows whether it is; it sits on the weapon's object.
class MeleeAimerBehaviour : public Engine::Component {
public:
    bool IsAiming() const { return m_IsAiming; }
    /// Both return whether anything changed.
    virtual bool TryStartAim();
    virtual bool TryEndAim();

    void OnWake() override;

protected:
    Engine::Ref<WieldableSystem::Wieldable> m_Wieldable;

private:
    bool m_IsAiming = false;
};

}  // namespace Trekmont::WieldableSystem
