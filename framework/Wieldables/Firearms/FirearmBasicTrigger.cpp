#include "framework/Wieldables/Firearms/FirearmBasicTrigger.h"

#include "engine/scene/Time.h"

namespace Trekmont::WieldableSystem {

void FirearmBasicTrigger::TapTrigger() {
    const float now = Engine::Time::Now();
    if (now <= m_NextTimeCanPress) return;
    m_NextTimeCanPress = now + m_PressCooldown;
    Shoot();
}

}  // namespace Trekmont::WieldableSystem
