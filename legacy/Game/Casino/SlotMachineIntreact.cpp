#include "legacy/Game/Casino/SlotMachineIntreact.h"

#include "engine/scene/SceneObject.h"
#include "legacy/Utility/OutlinableZumo.h"

namespace Casino {

void SlotMachineIntreact::OnFrame() {
    const bool invites = IsOpen() && !machine->IsMoving();
    if (invites == armOutline->IsShown()) return;
    hint->SetActive(invites);
    if (invites) armOutline->ActiveOutline(false);
    else armOutline->DisableOutline();
}

}  // namespace Casino
