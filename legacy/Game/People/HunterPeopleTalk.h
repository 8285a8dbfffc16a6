/*
 * Adapts CityTalkable to the hunter by supplying his name and the strings that Actor and Counted
 * return.
 */
#pragma once

#include "legacy/Game/People/CityTalkable.h"

namespace Hollwick {

class HunterPeopleTalk : public CityTalkable {
public:
    HunterPeopleTalk() { characterName = {"PlayerNameTable", "Hunter"}; }

protected:
    const char* Actor() const override { return "Hunter"; }
    const char* Counted() const override { return "HunterPeopleTalk"; }
};

}  // namespace Hollwick
