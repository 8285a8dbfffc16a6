/*
 * Ties a piece of the screen to the firearm in the hands. Both controller events lead to
 * OnWieldableEquipped, which lets go of the old firearm before it follows the new one.
 */
#include "framework/Wieldables/Firearms/FirearmUI.h"

#include "framework/Wieldables/Firearms/IFirearm.h"
#include "framework/Wieldables/IWieldable.h"
#include "framework/Wieldables/IWieldablesController.h"

namespace Trekmont::WieldableSystem {

void FirearmUI::OnAttachment() {
    auto* controller = GetModule<IWieldablesController>();
    if (!controller) return;
    controller->onWieldableHolsterStart.Add(this, [this](IWieldable*) { OnWieldableEquipped(nullptr); });
    controller->onWieldableEquipped.Add(this, &FirearmUI::OnWieldableEquipped);
    // Something may already be in the hands, and no event would tell of it now.
    OnWieldableEquipped(controller->ActiveWieldable());
}

void FirearmUI::OnWieldableEquipped(IWieldable* wieldable) {
    if (m_Firearm) StopFollowing(*m_Firearm);
    // Null for an item that isn't a firearm, so nothing is followed then.
    m_Firearm = dynamic_cast<IFirearm*>(wieldable);
    if (m_Firearm) Follow(*m_Firearm);
}

}  // namespace Trekmont::WieldableSystem
