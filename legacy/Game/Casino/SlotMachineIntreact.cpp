/*
 * Invites the player to pull while the machine is open and at rest, lets the arm react only while
 * he sits there, and settles an unfinished play when he leaves.
 */
#include "legacy/Game/Casino/SlotMachineIntreact.h"

#include "engine/scene/SceneObject.h"
#include "legacy/Game/Casino/MachineArm.h"
#include "legacy/Utility/OutlinableZumo.h"

namespace Casino {

void SlotMachineIntreact::OnFrame() {
    const bool invites = IsOpen() && !machine->IsMoving();
    // The outline's own state serves as memory, so both it and the hint are switched only on a
    // change.
    if (invites == armOutline->IsShown()) return;
    if (hint) hint->SetActive(invites);
    if (invites) armOutline->ActiveOutline(false);
    else armOutline->DisableOutline();
}

void SlotMachineIntreact::OnOpened() { machine->machineArm->isActive = true; }

void SlotMachineIntreact::OnClosed() {
    machine->machineArm->isActive = false;
    machine->Leave();
}

}  // namespace Casino
