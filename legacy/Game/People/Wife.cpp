/*
 * Tells the dialogue where the partner is, and passes the player's two requests in it on to the
 * WifeControl on the same object.
 */
#include "legacy/Game/People/Wife.h"

#include "engine/scene/SceneObject.h"
#include "legacy/Game/Dialogue/DialogueManager.h"
#include "legacy/Game/House/HouseEnterExitOpenUI_Trigger.h"
#include "legacy/Game/People/WifeControl.h"

namespace Hollwick {

void Wife::SetDialogueVariables() {
    CityTalkable::SetDialogueVariables();
    const bool isAlong = Owner().Get<WifeControl>()->IsAlong();
    Dialogue().variables.Set("WifeIsAlong", isAlong);
    // False at home too, since a partner who isn't along doesn't count as outside.
    Dialogue().variables.Set("WifeIsOutside", isAlong && !HouseEnterExitOpenUI_Trigger::entered);
}

void Wife::SetupDialogueEvents() {
    auto* control = Owner().Get<WifeControl>();
    Offer("WifeComesAlong", control, &WifeControl::ComeAlong);
    Offer("WifeGoesHome", control, &WifeControl::GoHome);
}

}  // namespace Hollwick
