#pragma once

namespace Velmora::Game {

/// Why a customer found no fitting room.
struct CustomerGetFittingRoomInfo {
    bool showPointNotWalkableMessage = false;
    bool hasFittingRoomInScene = false;
    bool hasCustomerInAllFittingRooms = false;  // one is enough
};

}  // namespace Velmora::Game
