#pragma once

#include <string>

#include "store/ScriptableObjects/Picture.h"

namespace Hollwick::PlayerWorkers {

/// Somebody of the cleaning company.
struct CleanerSetting {
    int ID = 0;
    std::string localizationEntry_CharacterName;  // of "StaffNames"
    Velmora::Data::Picture avatar;
    int unlockXP = 0;
    int cleanTimeMinutes = 0;
    int priceBase = 0;  // for a house that couldn't be dirtier; the whole price is a multiple of the interval
    int priceInterval = 5;
};

}  // namespace Hollwick::PlayerWorkers
