/*
 * Supplies the name, actor and counted event that CityTalkable needs for this man, and refuses
 * further conversations once carTaked is set.
 */
#pragma once

#include "legacy/Game/People/CityTalkable.h"

namespace Hollwick {

class CasinoOwner : public CityTalkable {
public:
    bool carTaked = false;  // then he doesn't talk again

    CasinoOwner() { characterName = {"PlayerNameTable", "CasinoOwner"}; }

protected:
    const char* Actor() const override { return "CasinoOwner"; }
    const char* Counted() const override { return "DayiTalk"; }
    bool TalksAgain() const override { return !carTaked; }
};

}  // namespace Hollwick
