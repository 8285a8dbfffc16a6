#include "framework/Wieldables/Firearms/FirearmScopedAimer.h"

#include "engine/scene/SceneObject.h"

namespace Trekmont::WieldableSystem {

void FirearmScopedAimer::OnAim(bool aims) {
    StopSequence(m_Raise);
    if (aims) m_Raise = StartSequence(RaiseToEye());
    else LookThrough(false);
}

Engine::Sequence FirearmScopedAimer::RaiseToEye() {
    co_await Engine::Seconds(m_ScopeEnableDelay);
    LookThrough(true);
}

/// The model is only made small: switched off, its parts would leave their places.
void FirearmScopedAimer::LookThrough(bool looks) {
    m_LooksThrough = looks;
    if (m_ObjectToDisable) m_ObjectToDisable->SetLocalScale(looks ? 0.0f : 1.0f);
}

}  // namespace Trekmont::WieldableSystem
