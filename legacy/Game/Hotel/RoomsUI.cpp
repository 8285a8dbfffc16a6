/*
 * Lists the motel's rooms, each entry being an index into the saved `motelRooms`, and shows a
 * message in place of an empty list.
 */
#include "legacy/Game/Hotel/RoomsUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Label.h"
#include "engine/ui/LongList.h"
#include "legacy/Game/Hotel/MotelData.h"
#include "legacy/Game/Hotel/RoomUI.h"

namespace Hollwick::Motel {

void RoomsUI::OnWake() {
    roomUiList->fill = [](Engine::SceneObject& object, int entry) {
        object.Get<RoomUI>()->Show(Data().motelRooms[static_cast<std::size_t>(entry)]);
    };
}

void RoomsUI::Refresh() {
    const auto count = Data().motelRooms.size();
    noHaveRoomText->Owner().SetActive(count == 0);
    // The wording depends on whether a room is being built at the moment.
    noHaveRoomText->SetText({"Motel", Data().buildingNewMotelRoom ? "First room" : "No rooms"});
    roomUiList->SetCount(count);
}

}  // namespace Hollwick::Motel
