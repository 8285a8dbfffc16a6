/*
 * Ties an action in the town to the experience it brings.
 */
#pragma once

namespace Hollwick {

/// Actions in the town that bring experience.
enum class SkillPointType {
    None,
    SoldCar,
    BoughtCar,
    SoldHouse,
    BoughtHouse,
    BoughtLand,
    RentHouse,
    CollectedRent,
    OfficeInnerDecoration,
    OfficeOuterDecoration,
    Tuningcar,
    DogDomestication,
    DogPlay,
    DogFeed,
    BlackjackWin,
    JackpotWin,
    RuletWin,
    Trash,
    SellFurniture,
    HiredWorker
};

// SkillTree::AddNewSkillPoint takes the first entry for a type from the settings, and without one
// the action brings nothing.
struct SkillPointValues {
    SkillPointType type;
    int addSkillPointValue;
};

}  // namespace Hollwick
