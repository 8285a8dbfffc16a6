#include "framework/UISystem/Gameplay/Inventory/PlayerUIInventoryInput.h"

#include "engine/ui/Widgets.h"
#include "framework/Inventory/IInventoryInspectManager.h"

namespace Trekmont::UISystem {

void PlayerUIInventoryInput::OnAttachment() {
    open->OnClick.Add(this, &PlayerUIInventoryInput::ActiveInventorySystem);
    close->OnClick.Add(this, &PlayerUIInventoryInput::CloseInventorySystem);
}

void PlayerUIInventoryInput::ActiveInventorySystem() {
    GetModule<IInventoryInspectManager>()->TryInspect(InventoryInspectState::Default);
}
void PlayerUIInventoryInput::CloseInventorySystem() { GetModule<IInventoryInspectManager>()->TryStopInspecting(false); }

}  // namespace Trekmont::UISystem
