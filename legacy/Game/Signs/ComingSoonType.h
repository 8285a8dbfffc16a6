/*
 * The numbers choose the row in the table of signs.
 */
#pragma once

namespace Hollwick {

enum class ComingSoonType : int {
    weapon = 0,
    deer = 1,
    huntPoster = 2,
    weaponPoster = 3,
    CasinoCar = 4,
    Accountant = 5,
    BoxSand = 6
};

}  // namespace Hollwick
