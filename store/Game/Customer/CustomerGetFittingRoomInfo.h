#pragma once

namespace Velmora::Game {

/// Why the search for a fitting room found none.
struct CustomerGetFittingRoomInfo {
    bool showPointNotWalkableMessage = false;
    bool hasFittingRoomInScene = false;
    bool hasCustomerInAllFittingRooms = false;
};

}  // namespace Velmora::Game
