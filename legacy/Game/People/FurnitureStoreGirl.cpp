#include "legacy/Game/People/FurnitureStoreGirl.h"

#include "legacy/Game/Dialogue/DialogueManager.h"
#include "legacy/Game/FurnitureStore/FurnitureStoreUI.h"
#include "legacy/SDK/GAZumo.h"

namespace Hollwick {

void FurnitureStoreGirl::StartTalk() {
    Talkable::StartTalk();
    Velmora::GAZumo::SendEvent("FurnitureStoreGirlTalk");
}

void FurnitureStoreGirl::SetupDialogueEvents() {
    Offer("OpenFurnitureStoreUI", this, &FurnitureStoreGirl::OpenFurnitureStoreUI);
}

void FurnitureStoreGirl::SetDialogueVariables() {
    Dialogue().actors["FurnitureStoreGirl"] = {"PlayerNameTable", "NPCFemale5"};
}

void FurnitureStoreGirl::OpenFurnitureStoreUI() {
    StopTalk();
    FurnitureStoreUI::Instance->Open();
}

}  // namespace Hollwick
