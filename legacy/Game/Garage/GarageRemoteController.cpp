/*
 * Works the nearest garage door that the player may use and shows by two lights whether it is
 * open. The door is chosen when the remote is taken in hand and again at each press; the lights
 * follow the door chosen last.
 */
#include "legacy/Game/Garage/GarageRemoteController.h"

#include <algorithm>

#include "engine/scene/Scenes.h"
#include "legacy/Game/Garage/GarageDoorController.h"
#include "store/UI/Refusal.h"

namespace Hollwick {

GarageDoorController* GarageRemoteController::NearestDoor() const {
    auto doors = Engine::Scenes::FindAll<GarageDoorController>();
    // Doors he may not use go first, so a locked one 5 away doesn't hide his own 20 away.
    std::erase_if(doors, [](const auto* each) { return !each->IsHis(); });
    const auto away = [here = Owner().Position()](const auto* each) {
        return glm::distance(each->Owner().Position(), here);
    };
    constexpr float Reach = 25;
    const auto nearest = std::ranges::min_element(doors, {}, away);
    // The test for an empty list must come first, since there is then no door to measure.
    return nearest == doors.end() || away(*nearest) > Reach ? nullptr : *nearest;
}

void GarageRemoteController::OnEquip() {
    door = NearestDoor();
    ToolHand::OnEquip();
}

void GarageRemoteController::BeginWork() {
    Announce("On Press");
    // He may have walked to another garage since the last choice.
    door = NearestDoor();
    if (!door) return Velmora::UI::Refusal::Say("NoGarageNear");
    door->ClickedRomoteControllButton();
}

/// The door also opens by itself if something is below it.
void GarageRemoteController::OnFrame() {
    const bool isOpen = door && door->IsOpened();
    activeLight->SetActive(isOpen);
    closedLight->SetActive(!isOpen);
}

}  // namespace Hollwick
