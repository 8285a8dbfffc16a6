/*
 * Lets the conversation call OpenFurnitureStoreUI, which ends the talk, takes the focus in Pause
 * mode and opens the store half a second later.
 */
#include "legacy/Game/People/FurnitureStoreGirl.h"

#include <utility>

#include "engine/scene/Tween.h"
#include "legacy/Game/Dialogue/DialogueManager.h"
#include "legacy/Game/FurnitureStore/FurnitureStoreUI.h"
#include "legacy/SDK/GAZumo.h"

namespace Hollwick {

using Trekmont::Focus;

void FurnitureStoreGirl::OnWake() {
    Talkable::OnWake();
    SetDescriptionText(Name());
}

void FurnitureStoreGirl::StartTalk() {
    Talkable::StartTalk();
    Velmora::GAZumo::SendEvent("FurnitureStoreGirlTalk");
}

void FurnitureStoreGirl::SetupDialogueEvents() {
    Offer("OpenFurnitureStoreUI", this, &FurnitureStoreGirl::OpenFurnitureStoreUI);
}

void FurnitureStoreGirl::SetDialogueVariables() { Dialogue().actors["FurnitureStoreGirl"] = DescriptionText(); }

void FurnitureStoreGirl::OpenFurnitureStoreUI() {
    constexpr float Moment = 0.5f;
    StopTalk();
    focus = Focus::Take(Focus::Mode::Pause, Trekmont::ViewParts::All());
    Engine::Tween::After(*this, Moment, [this] {
        // The hold moves into a local, so it lasts until Open has returned and is then given up;
        // the member is left free for the next visit.
        const auto untilOpen = std::move(focus);
        FurnitureStoreUI::Instance->Open();
    }).Unscaled();
}

}  // namespace Hollwick
