#pragma once

#include "legacy/Game/People/CityTalkable.h"

namespace Hollwick {

class CasinoOwner : public CityTalkable {
public:
    CasinoOwner() { characterName = {"PlayerNameTable", "CasinoOwner"}; }

protected:
    const char* Actor() const override { return "CasinoOwner"; }
    const char* Counted() const override { return "DayiTalk"; }
};

}  // namespace Hollwick
