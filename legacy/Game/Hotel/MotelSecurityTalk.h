/*
 * Gives a talkable person a translatable name and two fixed identifiers, and leaves all other
 * behaviour to the base class.
 */
#pragma once

#include "legacy/Game/People/CityTalkable.h"

namespace Hollwick {

class MotelSecurityTalk : public CityTalkable {
public:
    MotelSecurityTalk() { characterName = {"PlayerNameTable", "Security"}; }

protected:
    const char* Actor() const override { return "MotelSecurity"; }
    const char* Counted() const override { return "MotelSecurityTalk"; }
};

}  // namespace Hollwick
