/*
 * Finds a car by id in a linear search; carList must never be empty.
 */
#include "legacy/Game/Car/CarSettings.h"

#include <algorithm>

namespace Hollwick {

const Car& CarSettings::GetCar(int ID) const {
    const auto found = std::ranges::find(carList, ID, &Car::carID);
    return found == carList.end() ? carList.front() : *found;
}

}  // namespace Hollwick
