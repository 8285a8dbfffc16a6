#include "legacy/Game/Casino/SlotMachineIntreact.h"

#include "legacy/Utility/OutlinableZumo.h"

namespace Casino {

void SlotMachineIntreact::OnFrame() {
    const bool invites = IsOpen() && !machine->IsMoving();
    if (invites == armOutline->IsShown()) return;
    if (invites) armOutline->ActiveOutline(false);
    else armOutline->DisableOutline();
}

}  // namespace Casino
