#pragma once

#include "engine/scene/Sequence.h"
#include "framework/Wieldables/Firearms/FirearmAimerBehaviour.h"

namespace Trekmont::WieldableSystem {

/// Once it is at the eye, the player sees through the glass instead of seeing the firearm.
class FirearmScopedAimer : public FirearmAimerBehaviour {
public:
    float m_ScopeEnableDelay = 0.3f;
    int m_ScopeIndex = 0;                                // which of the screen's scopes
    Engine::Ref<Engine::SceneObject> m_ObjectToDisable;  // the firearm's model

    bool LooksThrough() const { return m_LooksThrough; }

protected:
    void OnAim(bool aims) override;

private:
    Engine::Sequence RaiseToEye();
    void LookThrough(bool looks);

    Engine::SequenceHandle m_Raise;
    bool m_LooksThrough = false;
};

}  // namespace Trekmont::WieldableSystem
