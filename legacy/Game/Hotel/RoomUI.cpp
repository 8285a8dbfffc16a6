/*
 * Fills a room's card with its number, whether it has a guest, and its dirt as a percentage and a
 * bar.
 */
#include "legacy/Game/Hotel/RoomUI.h"

#include <cmath>
#include <string>

#include "engine/core/Math.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "engine/ui/Theme.h"
#include "legacy/Game/Hotel/MotelData.h"

namespace Hollwick::Motel {

void RoomUI::Show(const MotelRoomData& room) const {
    constexpr float Dirty = 0.5f, Pale = 0.4f;
    roomNoText->SetText(Engine::Wording("Motel", "Room") + " " + std::to_string(room.motelNo));
    full->SetActive(room.hasCustomer);
    empty->SetActive(!room.hasCustomer);
    bed->colour.a = room.hasCustomer ? 1 : Pale;
    const float share = Engine::Clamp01(room.dirtyValue);
    // Rounded up, so that a little dirt doesn't read as zero: 1/12 shows as 9 percent.
    dirtvalueText->SetText(Engine::FormatPercent(std::ceil(share * 100)));
    dirt->fillAmount = share;
    // Exactly half is still drawn in the normal colour.
    dirt->style.fill = Engine::Theme::GetColour(share > Dirty ? "danger" : "lineStrong");
}

}  // namespace Hollwick::Motel
