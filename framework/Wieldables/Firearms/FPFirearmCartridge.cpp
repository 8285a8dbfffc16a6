/*
 * Switches a cartridge between its loaded and spent looks by enabling one renderer and disabling
 * the other.
 */
#include "framework/Wieldables/Firearms/FPFirearmCartridge.h"

#include "engine/render/MeshRenderer.h"

namespace Trekmont::WieldableSystem {

void FPFirearmCartridge::ChangeState(bool enable) const {
    if (m_RendererToDisable) m_RendererToDisable->SetEnabled(enable);
    if (m_RendererToEnable) m_RendererToEnable->SetEnabled(!enable);
}

}  // namespace Trekmont::WieldableSystem
