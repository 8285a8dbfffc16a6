/*
 * Fires once for a press, unless it comes too soon after the last shot.
 */
#include "framework/Wieldables/Firearms/FirearmBasicTrigger.h"

#include "engine/scene/Time.h"

namespace Trekmont::WieldableSystem {

void FirearmBasicTrigger::TapTrigger() {
    // A press at the very moment the cooldown ends is still refused.
    if (Engine::Time::Now() <= m_NextTimeCanPress) return;
    m_NextTimeCanPress = Engine::Time::Now() + m_PressCooldown;
    Shoot();
}

}  // namespace Trekmont::WieldableSystem
