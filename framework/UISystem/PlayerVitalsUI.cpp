#include "framework/UISystem/PlayerVitalsUI.h"

#include "engine/scene/Time.h"
#include "engine/ui/Graphic.h"
#include "framework/Vitals/IHealthManager.h"
#include "framework/Vitals/IVitalManagers.h"

namespace Trekmont::UISystem {

void PlayerVitalsUI::Bar::Show(float amount) {
    fill.SetFillAmount(amount / 100);
    icon->colour = fill.m_FillBar->style.fill;
}

void PlayerVitalsUI::OnAttachment() {
    auto& health = *GetModule<IHealthManager>();
    health.onHealthChanged.Add(this, &PlayerVitalsUI::OnHealthChanged);
    OnHealthChanged(health.Health());
}

void PlayerVitalsUI::OnHealthChanged(float health) { m_HealthBar.Show(health); }

/// Needs grow without a word.
void PlayerVitalsUI::OnInterfaceUpdate() {
    constexpr float k_UpdateRate = 0.5f;
    if (Engine::Time::Now() < m_NextTimeToUpdate) return;
    m_NextTimeToUpdate = Engine::Time::Now() + k_UpdateRate;
    const auto show = [](Bar& bar, const IVitalManager* need) {
        if (need) bar.Show(need->Value());
    };
    show(m_EnergyBar, GetModule<IEnergyManager>());
    show(m_ThirstBar, GetModule<IThirstManager>());
    show(m_HungerBar, GetModule<IHungerManager>());
}

}  // namespace Trekmont::UISystem
