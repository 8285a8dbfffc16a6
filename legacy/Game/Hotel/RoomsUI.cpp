#include "legacy/Game/Hotel/RoomsUI.h"

#include <algorithm>
#include <cmath>

#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Label.h"
#include "engine/ui/LongList.h"
#include "framework/UISystem/CardRow.h"
#include "legacy/Game/Hotel/MotelData.h"

namespace Hollwick::Motel {

using Engine::Wording;
using Trekmont::UISystem::CardRow;

void RoomsUI::OnWake() {
    roomUiList->fill = [](Engine::SceneObject& object, int entry) {
        const auto& room = Data().motelRooms[static_cast<std::size_t>(entry)];
        auto& row = *object.Get<CardRow>();
        row.name->SetText(Wording("Motel", "Room") + " " + std::to_string(room.motelNo));
        const int dirt = std::max(0, static_cast<int>(std::ceil(room.dirtyValue * 100)));
        row.note->SetText(Wording("Motel", room.hasCustomer ? "RoomIsFull" : "RoomIsEmpty") + "  ·  " +
                          Wording("Motel", "Dirt") + " " + Engine::FormatPercent(dirt));
    };
}

void RoomsUI::Refresh() {
    const auto count = Data().motelRooms.size();
    noHaveRoomText->SetActive(count == 0);
    roomUiList->SetCount(count);
}

}  // namespace Hollwick::Motel
