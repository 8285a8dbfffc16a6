/*
 * Lets one button open the inventory in its default state and another ask to close it; a refused
 * close isn't tried again here.
 */
#include "framework/UISystem/Gameplay/Inventory/InventoryKeys.h"

#include "engine/ui/Widgets.h"
#include "framework/Inventory/IInventoryInspectManager.h"

namespace Trekmont::UISystem {

void InventoryKeys::OnAttachment() {
    auto& bags = *GetModule<IInventoryInspectManager>();
    open->OnClick.Add(this, [&bags] { bags.TryInspect(InventoryInspectState::Default); });
    close->OnClick.Add(this, [&bags] { bags.TryStopInspecting(false); });
}

}  // namespace Trekmont::UISystem
