#include "legacy/Game/People/Wife.h"

#include "engine/scene/SceneObject.h"
#include "legacy/Game/Dialogue/DialogueManager.h"
#include "legacy/Game/People/WifeControl.h"

namespace Hollwick {

void Wife::SetDialogueVariables() {
    CityTalkable::SetDialogueVariables();
    Dialogue().variables.Set("WifeIsAlong", Owner().Get<WifeControl>()->IsAlong());
}

void Wife::SetupDialogueEvents() {
    auto* control = Owner().Get<WifeControl>();
    Offer("WifeComesAlong", control, &WifeControl::ComeAlong);
    Offer("WifeGoesHome", control, &WifeControl::GoHome);
}

}  // namespace Hollwick
