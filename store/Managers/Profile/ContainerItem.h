/*
 * Groups one container ID with two separate lists of item IDs.
 */
#pragma once

#include <vector>

namespace Velmora::Game {

struct ContainerItem {
    int idContainer = 0;
    std::vector<int> itemStaticID, itemMoveID;
};

}  // namespace Velmora::Game
