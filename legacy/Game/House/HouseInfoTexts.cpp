/*
 * Fills the labels of a card from a house's record: size and number of rooms come from the
 * settings' lists, the rest from text tables.
 */
#include "legacy/Game/House/HouseInfoTexts.h"

#include "engine/text/Wording.h"
#include "engine/ui/Label.h"
#include "legacy/Game/House/HouseInfo.h"
#include "legacy/Game/Managers/GameSettings.h"

namespace Hollwick {

using Engine::Wording;

void HouseInfoTexts::Show(const HouseInfo& house) const {
    const auto& settings = *GameSettings::Instance;
    const auto write = [](const Engine::Ref<Engine::Label>& label, Wording text) {
        if (label) label->SetText(std::move(text));
    };
    // Appends the enum's number, counted from 0, so Mahalle2 gives the entry "Neighborhood1".
    // Reordering an enum would change the texts shown.
    const auto numbered = [](const char* table, const char* entry, auto value) {
        return Wording(table, entry + std::to_string(static_cast<int>(value)));
    };
    const auto answer = [](bool yes) { return yes ? Wording("General", "Yes") : Wording("General", "No"); };
    write(distritText, numbered("NeighborhoodTable", "Neighborhood", house.districtName));
    // The enum's number is the index into the list; at() throws if the settings have fewer entries
    // than that.
    write(grossText, settings.houseSquareMeterStrings.at(static_cast<std::size_t>(house.gross)));
    write(roomNumberText, settings.houseTypeStrings.at(static_cast<std::size_t>(house.roomNumber)));
    write(houseTypeText, numbered("General", "HouseBuildType", house.houseType));
    write(furnishedText, answer(house.furnished == HouseFurnitureStatus::Furnitured));
    write(havePoolText, answer(house.haveGarage == HouseGarageStatus::HasGarage));
    // Both distances share one set of entries, so their enums must keep the same order.
    write(distanceToSchoolText, numbered("General", "DistanceSchoolOrCity", house.distanceToSchool));
    write(distanceToCityText, numbered("General", "DistanceSchoolOrCity", house.distanceToCity));
}

}  // namespace Hollwick
