/*
 * Times shots by firemode: a tap fires a single shot or starts a burst, and holding gives
 * continuous fire. Both paths share one time before which nothing more is shot.
 */
#include "framework/Wieldables/Firearms/FirearmAdvancedTrigger.h"

#include "engine/scene/Time.h"

namespace Trekmont::WieldableSystem {

using Engine::Time;

float FirearmAdvancedTrigger::ShootThreshold() const {
    switch (m_Firemode) {
        case FireMode::SemiAuto: return m_PressCooldown;
        // Counted from the start of the burst: 0.3 s of shots and 0.35 s of pause allow the next
        // after 0.65 s.
        case FireMode::Burst: return m_BurstDuration + m_BurstPause;
        // At 450 rounds per minute this is about 0.133 s.
        default: return 60 / static_cast<float>(m_RoundsPerMinute);
    }
}

void FirearmAdvancedTrigger::TapTrigger() {
    if (Time::Now() < m_NextTimeCanShoot) return;
    m_NextTimeCanShoot = Time::Now() + ShootThreshold();
    // An unloaded weapon asks for a shot in any mode, which lets the firearm start a reload on dry
    // fire if it is set to.
    if (IsUnloaded() || m_Firemode == FireMode::SemiAuto) Shoot();
    else if (m_Firemode == FireMode::Burst) StartSequence(ShootBurst());
}

void FirearmAdvancedTrigger::HoldTrigger() {
    FirearmTriggerBehaviour::HoldTrigger();
    if (Time::Now() < m_NextTimeCanShoot) return;
    m_NextTimeCanShoot = Time::Now() + ShootThreshold();
    if (m_Firemode == FireMode::FullAuto) Shoot();
}

Engine::Sequence FirearmAdvancedTrigger::ShootBurst() {
    for (int i = 0; i < m_BurstLength; ++i) {
        Shoot();
        // Three shots over 0.3 s come 0.1 s apart, with a wait after the last one too.
        co_await Engine::Seconds(m_BurstDuration / static_cast<float>(m_BurstLength));
    }
}

}  // namespace Trekmont::WieldableSystem
