#pragma once

#include <string>
#include <vector>

#include "engine/core/Colour.h"
#include "engine/storage/Record.h"

namespace Velmora::Game {

/// The sign and furniture of the player's office in the town, and which designs he has unlocked. Designs are stored by
/// their place in the catalogue's lists.
class PlayerOfficeDesignData : public Engine::Record {
public:
    using Unlocks = std::vector<bool>;  // one for each design; those past the end are locked

    std::string tabelaNameData = "HOLLWICK";
    int officeSignModelID = 0;
    float tabelaTextSpaceValue = 0;
    float tabelatextFontSize = 0;
    Engine::Colour tabelaColor{0, 0, 0, 1};
    Unlocks officeSignModelUnlocks;
    int currentInsideWallMatsID = 0, currentInsideGroundMatsID = 0, currentInsideFurnuriteItemID = 0;
    int currentOutsideWallMatID = 0, currentOutsideGroundMatID = 0, currentOutsideFurnuriteItemID = 0;
    Unlocks insideFurnuriteItems, insideWallTextureItem, insideGroundTextureItem;
    Unlocks outsideWallTextureItem, outsideGroundTextureItem, outsideFurnuriteItems;

    /// The first one of each list is always unlocked.
    static bool IsUnlocked(const Unlocks& list, int item);
    static void Unlock(Unlocks& list, int item);
    /// As in a new game.
    void Reset() { *this = {}; }

    void Visit(Engine::Fields& fields) override;
};

}  // namespace Velmora::Game
