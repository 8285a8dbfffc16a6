/*
 * When the player enters or leaves a room's trigger, it switches the lamp, updates the shared
 * `entered` and raises the matching event of Room.
 */
#include "legacy/Game/Hotel/RoomTrigger.h"

#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "framework/_Core/Player.h"
#include "legacy/Game/Hotel/Room.h"

namespace Hollwick::Motel {

void RoomTrigger::OnWake() {
    if (!room) room = Owner().GetInParents<Room>();
}

void RoomTrigger::OnTriggerEnter(Engine::Collider& other) {
    if (!other.Owner().Get<Trekmont::Player>()) return;
    entered = room;
    lamp->SetActive(true);
    Room::OnPlayerEnterRoom(room->roomNo);
}

void RoomTrigger::OnTriggerExit(Engine::Collider& other) {
    if (!other.Owner().Get<Trekmont::Player>()) return;
    // If the player has entered another room's trigger before leaving this one, `entered` already
    // names that room and must stay.
    if (entered == room) entered = nullptr;
    lamp->SetActive(false);
    Room::OnPlayerExitRoom();
}

}  // namespace Hollwick::Motel
