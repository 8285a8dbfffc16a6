#pragma once

#include <string>
#include <vector>

#include "engine/core/Colour.h"

namespace Velmora::Game {

/// How an earlier game's office was signed and furnished. Of each list, the first design is free.
struct PlayerOfficeDesignData {
    std::string tabelaNameData;
    int officeSignModelID = 0;
    float tabelaTextSpaceValue = 0;
    float tabelatextFontSize = 0;
    Engine::Colour tabelaColor;
    std::vector<bool> officeSignModelUnlocks;
    int currentInsideWallMatsID = 0, currentInsideGroundMatsID = 0, currentInsideFurnuriteItemID = 0;
    int currentOutsideWallMatID = 0, currentOutsideGroundMatID = 0, currentOutsideFurnuriteItemID = 0;
    std::vector<bool> insideFurnuriteItems, insideWallTextureItem, insideGroundTextureItem;
    std::vector<bool> outsideWallTextureItem, outsideGroundTextureItem, outsideFurnuriteItems;

    void Reset();
};

}  // namespace Velmora::Game
