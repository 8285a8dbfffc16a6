#include "legacy/Game/People/CarSeller.h"

#include "engine/scene/SceneObject.h"
#include "legacy/Game/Dialogue/DialogueManager.h"
#include "legacy/SDK/GAZumo.h"

namespace Hollwick {

void CarSeller::StartTalk() {
    Talkable::StartTalk();
    Velmora::GAZumo::SendEvent("CarRepairmanTalk");
}

void CarSeller::SetupDialogueEvents() { Offer("OpenShowRoom", this, &CarSeller::OpenShowRoom); }

void CarSeller::SetDialogueVariables() { Dialogue().actors["CarSeller"] = {avatar, {"PlayerNameTable", "CarSeller"}}; }

void CarSeller::OpenShowRoom() {
    StopTalk();
    carStorePanel->SetActive(true);
}

}  // namespace Hollwick
