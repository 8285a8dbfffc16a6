#include "framework/Wieldables/Firearms/FirearmUI.h"

#include "framework/Wieldables/Firearms/Firearm.h"
#include "framework/Wieldables/IWieldablesController.h"

namespace Trekmont::WieldableSystem {

void FirearmUI::OnAttachment() { m_WieldableController = GetModule<IWieldablesController>(); }

Firearm* FirearmUI::HeldFirearm() const {
    if (m_WieldableController->IsEquipping()) return nullptr;
    return dynamic_cast<Firearm*>(m_WieldableController->ActiveWieldable());
}

}  // namespace Trekmont::WieldableSystem
