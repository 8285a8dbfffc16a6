/*
 * Fills the bars for health and the body's needs, and warns when a need gets worse. Health follows
 * its event, after a first reading on attachment; the needs are polled every half second. How bad
 * a need is stays in urgency as a rank, and a message comes only when the rank rises.
 */
#include "framework/UISystem/PlayerVitalsUI.h"

#include <utility>

#include "engine/scene/Time.h"
#include "engine/ui/Graphic.h"
#include "framework/Sleeping/ISleepHandler.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/Vitals/IHealthManager.h"
#include "framework/Vitals/IVitalManagers.h"

namespace Trekmont::UISystem {

void PlayerVitalsUI::Bar::Show(float amount) {
    if (!fill.m_FillBar) return;
    fill.SetFillAmount(amount / 100);
    if (icon) icon->colour = fill.m_FillBar->style.fill;
}

void PlayerVitalsUI::Bar::Show(const IVitalManager& need) {
    Show(need.Value());
    const bool hurts = need.Hurts();
    // With scarce at 0.2, a value of 18 is within 20 and gives 1; once the need hurts it is 2 and
    // warns again, while getting better is silent.
    const int before = std::exchange(urgency, hurts ? 2 : need.Value() <= scarce * 100 ? 1 : 0);
    if (urgency > before && !warning.IsEmpty()) MessageDisplayerUI::PushMessageByStringMessage(warning, true);
    // Swaps between 0.6 and 0 on each call while it hurts, which makes the pulse.
    if (glow) glow->style.fill.a = hurts && glow->style.fill.a == 0 ? 0.6f : 0;
}

void PlayerVitalsUI::OnAttachment() {
    auto& health = Module<IHealthManager>();
    health.onHealthChanged.Add(this, &PlayerVitalsUI::OnHealthChanged);
    OnHealthChanged(health.Health());
    m_EnergyManager = GetModule<IEnergyManager>();
    m_ThirstManager = GetModule<IThirstManager>();
    m_HungerManager = GetModule<IHungerManager>();
}

void PlayerVitalsUI::OnHealthChanged(float health) { m_HealthBar.Show(health); }

/// Needs grow without raising an event.
void PlayerVitalsUI::OnInterfaceUpdate() {
    constexpr float k_UpdateRate = 0.5f;
    if (Engine::Time::Now() < m_NextTimeToUpdate) return;
    m_NextTimeToUpdate = Engine::Time::Now() + k_UpdateRate;
    const auto* sleep = GetModule<ISleepHandler>();
    // Leaves urgency as it was, so a need that got scarce in sleep still counts as a rise
    // afterwards.
    if (sleep && sleep->SleepActive()) return;  // he is told when he wakes
    for (auto [bar, need] : {std::pair{&m_EnergyBar, &m_EnergyManager},
                             {&m_ThirstBar, &m_ThirstManager},
                             {&m_HungerBar, &m_HungerManager}}) {
        if (*need) bar->Show(**need);
    }
}

}  // namespace Trekmont::UISystem
