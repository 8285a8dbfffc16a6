#include "legacy/Game/People/FurnitureStoreGirl.h"

#include "engine/scene/SceneObject.h"
#include "legacy/Game/Dialogue/DialogueManager.h"
#include "legacy/Game/UI/ScreenHold.h"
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
    Dialogue().actors["FurnitureStoreGirl"] = {avatar, {"PlayerNameTable", "NPCFemale5"}};
}

/// The player stays where he is until the store has opened and closed again.
void FurnitureStoreGirl::StopTalk() {
    Talkable::StopTalk();
    if (openedUI) ScreenHold::Begin();
}

void FurnitureStoreGirl::OpenFurnitureStoreUI() {
    constexpr float Moment = 0.5f;
    openedUI = true;
    DisableInteract();
    AfterReal(Moment, [this] { furnitureStoreUI->SetActive(true); });
}

void FurnitureStoreGirl::OnStoreClosed() {
    openedUI = false;
    SetInteractionEnabled(true);
    ScreenHold::End();
}

}  // namespace Hollwick
