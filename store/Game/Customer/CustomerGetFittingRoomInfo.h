#pragma once

namespace Velmora::Game {

/// The reasons why a customer found no fitting room.
struct CustomerGetFittingRoomInfo {
    bool showPointNotWalkableMessage = false;
    bool hasFittingRoomInScene = false;
    bool hasCustomerInAllFittingRooms = false;  // set if at least one is occupied
};

}  // namespace Velmora::Game
