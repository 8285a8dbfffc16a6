#pragma once

#include <string>

#include "engine/text/Wording.h"
#include "store/ScriptableObjects/Picture.h"

namespace Hollwick::PlayerWorkers {

/// An employee of the cleaning company.
struct CleanerSetting {
    int ID = 0;
    std::string localizationTable_CharacterName = "StaffNames", localizationEntry_CharacterName;
    Velmora::Data::Picture avatar;
    int unlockXP = 0;
    int cleanTimeMinutes = 0;
    int priceBase = 0;  // for the dirtiest possible house; the whole price is a multiple of the interval
    int priceInterval = 5;

    Engine::Wording Name() const { return {localizationTable_CharacterName, localizationEntry_CharacterName}; }
};

}  // namespace Hollwick::PlayerWorkers
