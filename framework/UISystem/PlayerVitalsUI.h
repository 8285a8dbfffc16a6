#pragma once

#include "engine/text/Wording.h"
#include "framework/UISystem/FillBarUI.h"
#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class Graphic;
}
namespace Trekmont {
class IVitalManager;
}

namespace Trekmont::UISystem {

/// How the player is: his health, and what his body needs. A bar that isn't there isn't shown.
class PlayerVitalsUI : public PlayerUIBehaviour {
public:
    struct Bar {
        FillBarUI fill;
        Engine::Ref<Engine::Graphic> icon;  // in the same colour
        Engine::Ref<Engine::Box> glow;      // behind the fill; pulses while this need hurts
        float scarce = 0;                   // how full it then is, 0..1
        Engine::Wording warning;            // shown when it gets scarce, and again when it begins to hurt

        void Show(float amount);
        void Show(const IVitalManager& need);

    private:
        int urgency = 0;  // 1: scarce, 2: hurts
    };
    Bar m_HealthBar, m_EnergyBar, m_ThirstBar, m_HungerBar;

    void OnAttachment() override;
    void OnInterfaceUpdate() override;

private:
    void OnHealthChanged(float health);

    Engine::Ref<IVitalManager> m_EnergyManager, m_ThirstManager, m_HungerManager;  // each may be none
    float m_NextTimeToUpdate = 0;
};

}  // namespace Trekmont::UISystem
