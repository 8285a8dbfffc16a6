/*
 * Shows its single cartridge as loaded while at least one round is visible, otherwise as spent.
 */
#include "framework/Wieldables/Firearms/FPFirearmProjectileCorrector.h"

#include "framework/Wieldables/Firearms/FPFirearmCartridge.h"

namespace Trekmont::WieldableSystem {

void FPFirearmProjectileCorrector::ShowAmmo(int count) {
    if (m_FPCartridge) m_FPCartridge->ChangeState(count > 0);
}

}  // namespace Trekmont::WieldableSystem
