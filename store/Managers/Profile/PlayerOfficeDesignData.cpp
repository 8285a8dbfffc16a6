/*
 * Keeps the unlock lists of the office designs and passes the whole record, field by field, to a
 * save's fields. The colour and the lists have no direct stored form, so Visit copies them into
 * temporaries, offers those to the fields and copies the result back into the members. Lists that
 * hold item numbers go through Unlock, so both stored forms end up as flags.
 */
#include "store/Managers/Profile/PlayerOfficeDesignData.h"

#include <algorithm>
#include <string_view>
#include <utility>

namespace Velmora::Game {

bool PlayerOfficeDesignData::IsUnlocked(const Unlocks& list, int item) {
    // The range checks must come before the index. In a list of 3, item 3 is locked, and item 0 is
    // unlocked even if the list is empty.
    return item == 0 || (item > 0 && item < static_cast<int>(list.size()) && list[static_cast<std::size_t>(item)]);
}

void PlayerOfficeDesignData::Unlock(Unlocks& list, int item) {
    if (item < 0) return;
    const auto index = static_cast<std::size_t>(item);
    // Grows the list but never shrinks it: unlocking 4 in a list of 2 gives 5 entries, with 2 and
    // 3 locked.
    list.resize(std::max(list.size(), index + 1));
    list[index] = true;
}

void PlayerOfficeDesignData::Visit(Engine::Fields& fields) {
    Engine::Vec4 colour(tabelaColor.r, tabelaColor.g, tabelaColor.b, tabelaColor.a);
    fields("tabelaNameData", tabelaNameData)("officeSignModelID", officeSignModelID)("tabelaColor", colour);
    fields("tabelaTextSpaceValue", tabelaTextSpaceValue)("tabelatextFontSize", tabelatextFontSize);
    tabelaColor = {colour.x, colour.y, colour.z, colour.w};
    fields("currentInsideWallMatsID", currentInsideWallMatsID);
    fields("currentInsideGroundMatsID", currentInsideGroundMatsID);
    fields("currentInsideFurnuriteItemID", currentInsideFurnuriteItemID);
    fields("currentOutsideWallMatID", currentOutsideWallMatID);
    fields("currentOutsideGroundMatID", currentOutsideGroundMatID);
    fields("currentOutsideFurnuriteItemID", currentOutsideFurnuriteItemID);

    const std::pair<std::string_view, Unlocks&> lists[] = {
        {"officeSignModelUnlocks", officeSignModelUnlocks}, {"insideFurnuriteItems", insideFurnuriteItems},
        {"insideWallTextureItem", insideWallTextureItem},   {"insideGroundTextureItem", insideGroundTextureItem},
        {"outsideWallTextureItem", outsideWallTextureItem}, {"outsideGroundTextureItem", outsideGroundTextureItem},
        {"outsideFurnuriteItems", outsideFurnuriteItems},
    };
    for (const auto& [name, list] : lists) {
        Engine::ValueList values;
        for (const bool isUnlocked : list) values.push_back(isUnlocked);
        fields(name, values);
        list.clear();
        // A bool is appended at its own position, while a number sets the entry it names: 0 and 3
        // become unlocked, locked, locked, unlocked.
        for (const auto& value : values) {
            if (value.Is<bool>()) list.push_back(value.As<bool>());
            else if (value.Is<int>())
                Unlock(list, value.As<int>());  // older saves list the numbers of purchased designs
        }
    }
}

}  // namespace Velmora::Game
