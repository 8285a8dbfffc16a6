#pragma once

#include "engine/scene/Component.h"

namespace Trekmont::WieldableSystem {

class IFirearm;

/// The base of what shows rounds on a firearm. In a reload, the hand brings the new ones a moment after the start.
class FPFirearmAmmoCorrector : public Engine::Component {
public:
    float m_ReloadUpdateDelay = 0.5f;

    void OnWake() override;
    void OnLateFrame() override;

protected:
    virtual void ShowAmmo(int count) = 0;

private:
    int VisibleAmmo() const;

    Engine::Ref<IFirearm> m_Firearm;
    float m_ReloadingFor = 0;
    int m_Shown = -1;
};

}  // namespace Trekmont::WieldableSystem
