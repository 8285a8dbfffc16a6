#pragma once

#include <string>

#include "store/ScriptableObjects/Picture.h"

namespace Velmora::Data::ProductPaint {

/// A slot for one product designed by the player, sold under a brand of its own.
struct SlotData {
    std::string name;  // also its special id, and the design's name in the catalogue
    int unlockLevel = 0;
    int unlockPrice = 0;
    Picture brandLogo;
    std::string brandName;
};

}  // namespace Velmora::Data::ProductPaint
