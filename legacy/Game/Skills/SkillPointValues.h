#pragma once

namespace Hollwick {

/// What brings experience in the town.
enum class SkillPointType {
    BoughtCar,
    SoldHouse,
    BoughtHouse,
    BoughtLand,
    RentHouse,
    CollectedRent,
    OfficeInnerDecoration,
    OfficeOuterDecoration,
    DogDomestication,
    BlackjackWin,
    JackpotWin,
    RuletWin,
    Trash,
    HiredWorker
};

struct SkillPointValues {
    SkillPointType type;
    int addSkillPointValue;
};

}  // namespace Hollwick
