/*
 * Wears down the durability of a wieldable while it is out and visible. The equip and holster
 * events switch the wear on and off, OnFrame() saves up the loss, and Deplete() takes it from the
 * item and reports when it runs out or has been refilled.
 */
#include "framework/Wieldables/WieldableDurabilityDepleter.h"

#include <utility>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Audio/IAudioPlayer.h"
#include "framework/Inventory/Items/ItemProperty.h"
#include "framework/Wieldables/IWieldable.h"

namespace Trekmont::WieldableSystem {

void WieldableDurabilityDepleter::OnWake() {
    m_Wieldable = Owner().Get<IWieldable>();
    m_Wieldable->onEquippingStarted.Add(this, [this] { m_DepleteDurability = true; });
    m_Wieldable->onHolsteringStarted.Add(this, [this](float) { m_DepleteDurability = false; });
}

/// Only about once a second, to spare the listeners every little change.
void WieldableDurabilityDepleter::OnFrame() {
    if (!m_DepleteDurability || !m_Wieldable->IsVisible() || !m_Wieldable->ItemDurability()) return;
    m_DurabilityToDeplete += m_DurabilityPerSecond * Engine::Time::Delta();
    if (m_DurabilityToDeplete >= m_DurabilityPerSecond) Deplete();
}

// At 1 per second, 0.4 left and 1.02 saved up give -0.62, which is stored as 0 and raises the
// depleted event once. After a refill to 50, the next call raises the restored event first and
// then takes its share.
void WieldableDurabilityDepleter::Deplete() {
    constexpr float Nothing = 0.001f;
    auto& durability = *m_Wieldable->ItemDurability();
    if (m_DurabilityDepleted && durability.Float() > m_LastDurability) {
        m_DurabilityDepleted = false;
        m_OnDurabilityRestored();
    }
    if (durability.Float() <= Nothing) m_DurabilityDepleted = true;  // it was so when it came into the hands
    const float rest = durability.Float() - std::exchange(m_DurabilityToDeplete, 0.0f);
    durability.SetFloat(rest > Nothing ? rest : 0);
    m_LastDurability = durability.Float();
    // The exchange sets the flag and returns its old value, so later calls at zero stop here.
    if (m_LastDurability > 0 || std::exchange(m_DurabilityDepleted, true)) return;
    m_OnDurabilityDepleted();
    if (m_Wieldable->AudioPlayer) m_Wieldable->AudioPlayer->PlaySound(m_DurabilityDepletedSound);
}

}  // namespace Trekmont::WieldableSystem
