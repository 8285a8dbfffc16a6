/*
 * Lets the player talk to the car seller and reach the showroom through the "OpenShowRoom"
 * dialogue event, which is bound to the method of the same name.
 */
#include "legacy/Game/People/CarSeller.h"

#include "legacy/Game/Car/CarStoreUI.h"
#include "legacy/Game/Dialogue/DialogueManager.h"
#include "legacy/SDK/GAZumo.h"

namespace Hollwick {

void CarSeller::OnWake() {
    Talkable::OnWake();
    SetDescriptionText({"PlayerNameTable", "CarSeller"});
}

void CarSeller::StartTalk() {
    Talkable::StartTalk();
    Velmora::GAZumo::SendEvent("CarRepairmanTalk");
}

void CarSeller::SetupDialogueEvents() { Offer("OpenShowRoom", this, &CarSeller::OpenShowRoom); }

void CarSeller::SetDialogueVariables() { Dialogue().actors["CarSeller"] = DescriptionText(); }

void CarSeller::OpenShowRoom() {
    // The conversation is ended first, so it isn't still running when the showroom opens.
    StopTalk();
    CarStoreUI::Instance->Open();
}

}  // namespace Hollwick
