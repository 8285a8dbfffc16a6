/*
 * Passes a click on to the room manager, and marks the button as selected if its table is open
 * when enabled.
 */
#include "casino-kits/roulette/RoomButton.h"

#include "casino-kits/roulette/RoomManager.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Widgets.h"
#include "legacy/Game/Casino/RuletIntreact.h"

namespace Casino {

void RoomButton::OnWake() {
    button->OnClick.Add(this, [this] { manager->GoToScene(SceneID); });
}

void RoomButton::OnEnable() { button->SetSelected(manager->rooms.at(SceneID)->IsOpen()); }

}  // namespace Casino
