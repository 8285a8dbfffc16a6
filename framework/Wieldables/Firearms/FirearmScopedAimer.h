#pragma once

#include "engine/core/Math.h"
#include "framework/Wieldables/Firearms/FirearmBasicAimer.h"

namespace Trekmont::WieldableSystem {

/// Once it is at the eye, the player sees through the glass instead of seeing the firearm.
class FirearmScopedAimer : public FirearmBasicAimer {
public:
    float m_ScopeEnableDelay = 0.3f;
    int m_ScopeIndex = 0;                                // which of the screen's scopes
    Engine::Ref<Engine::SceneObject> m_ObjectToDisable;  // the firearm's model; may be none

    bool TryStartAim() override;
    bool TryEndAim() override;

    void OnWake() override;
    void OnFrame() override;
    void OnDisable() override;

private:
    void ShowGun(bool show);

    bool m_HideGun = false;  // else show it again, as soon as it is time
    float m_HideTime = 0;
    bool isShown = true;
    Engine::Vec3 m_DefaultGunModelScale{1};
};

}  // namespace Trekmont::WieldableSystem
